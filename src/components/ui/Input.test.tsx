import { fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Platform, type TextInput, type TextInputProps } from 'react-native';

import '@/core/i18n';

import { Input, InputField } from './Input';

test('the box shows the focus of its field, and callers still hear of it', () => {
  const [onFocus, onBlur] = [jest.fn(), jest.fn()];
  render(
    <Input>
      <InputField placeholder="Name" onFocus={onFocus} onBlur={onBlur} />
    </Input>,
  );
  const field = screen.getByPlaceholderText('Name');
  const box = () => screen.root.props['data-focus'];

  fireEvent(field, 'focus');
  expect([box(), onFocus.mock.calls.length]).toEqual([true, 1]);
  fireEvent(field, 'blur');
  expect([box(), onBlur.mock.calls.length]).toEqual([false, 1]);
});

test.each([
  ['nothing', {}, {}, true],
  ['a disabled box', { isDisabled: true }, {}, false],
  ['a read-only box', { isReadOnly: true }, {}, false],
  ['a field that is not editable', {}, { editable: false }, false],
])('%s decides whether text can be entered, and the box shows it', (_, box, field, isEditable) => {
  render(
    <Input {...box}>
      <InputField placeholder="Name" {...field} />
    </Input>,
  );
  expect(screen.getByPlaceholderText('Name').props.editable).toBe(isEditable);
  expect(screen.root.props.className.includes('bg-background-100')).toBe(!isEditable);
});

test.each<[string, TextInputProps, string | undefined, number]>([
  ['a number pad only closes it', { keyboardType: 'decimal-pad' }, 'Confirm', 0],
  [
    'a pad leads on where the form says so',
    { inputMode: 'tel', returnKeyType: 'next' },
    'Confirm',
    1,
  ],
  ['other keyboards is their own, and submits', { keyboardType: 'email-address' }, undefined, 1],
])('iPhones: the key of %s', (_, keyboard, key, submissions) => {
  const platform = jest.replaceProperty(Platform, 'OS', 'ios');
  const submit = jest.fn();
  render(<InputField placeholder="Amount" {...keyboard} onSubmitEditing={submit} />);
  const field = screen.getByPlaceholderText('Amount');
  expect(field.props.inputAccessoryViewButtonLabel).toBe(key);
  field.props.onSubmitEditing?.();
  expect(submit).toHaveBeenCalledTimes(submissions);
  platform.restore();
});

test('Android: the name that TalkBack reads takes no touch from what it covers', () => {
  const platform = jest.replaceProperty(Platform, 'OS', 'android');
  render(<InputField aria-label="Lots" value="0.01" />);
  // Of a text, phones heed no `pointerEvents`.
  expect(screen.getByText('Lots')).toHaveStyle({ position: 'absolute', height: 0 });
  platform.restore();
});

test('the reference leads to the field', () => {
  const ref = createRef<TextInput>();
  render(<InputField ref={ref} />);
  expect(ref.current).toHaveProperty('focus');
});
