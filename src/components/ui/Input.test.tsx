import { fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import type { TextInput } from 'react-native';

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

test('the reference leads to the field', () => {
  const ref = createRef<TextInput>();
  render(<InputField ref={ref} />);
  expect(ref.current).toHaveProperty('focus');
});
