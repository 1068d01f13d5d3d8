import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createRef, useState, type ComponentProps } from 'react';

import '@/core/i18n';

import { filterPassword } from './passwordFilter';
import { PasswordInput, type PasswordInputRef } from './PasswordInput';

test.each([
  ['Chinese and its punctuation', 'a中文。b', 'ab', 'a中文。b'],
  ['full-width forms', 'Ａ１！～', 'A1!~', 'Ａ１！～'],
  ['no signs that merely resemble others', 'Casa12º½™', 'Casa12º½™', 'Casa12º½™'],
  ['the end of a line that was copied with it', 'Casa 12 \r\n', 'Casa 12 ', 'Casa 12 '],
  ['a flag and a hand with a skin tone', 'a🇨🇳👍🏽b', 'ab', 'ab'],
  ['a keycap', '1\uFE0F\u20E3', '1', '1'],
  ['accents and symbols', 'é€~ ', 'é€~ ', 'é€~ '],
])('filters %s', (_, text, plain, withChinese) => {
  expect(filterPassword(text, true)).toBe(plain);
  expect(filterPassword(text, false)).toBe(withChinese);
});

const ref = createRef<PasswordInputRef>();

function Form(props: ComponentProps<typeof PasswordInput>) {
  const [password, setPassword] = useState('');
  return (
    <PasswordInput
      ref={ref}
      placeholder="Password"
      value={password}
      onChangeText={setPassword}
      showRules
      {...props}
    />
  );
}

const field = () => screen.getByPlaceholderText('Password');
const keptRules = () => screen.queryAllByRole('checkbox', { checked: true }).length;

test.each([
  ['Abcdefg1', 3],
  ['Abcdef1~', 3],
  ['Abcdef1]', 4],
  ['Abcdefghijklmn1!', 3],
  ['ABC', 0],
])('%s keeps %d of the rules', (password, kept) => {
  render(<Form />);
  fireEvent.changeText(field(), password);
  expect(keptRules()).toBe(kept);
});

test('marks the rules once something was typed, until the form starts over', () => {
  render(<Form />);
  const color = () => screen.getByText('At least one number').props.className as string;
  expect(color()).toContain('text-text-500');
  fireEvent.changeText(field(), 'a');
  expect(color()).toContain('text-error-500');
  fireEvent.press(screen.getByRole('switch'));
  expect(field().props.secureTextEntry).toBe(false);
  // The one that leaves quotes and dashes as they are typed.
  expect(field().props.keyboardType).toBe('ascii-capable');
  act(() => ref.current?.resetValidation());
  expect(color()).toContain('text-text-500');
  expect(field().props.secureTextEntry).toBe(true);
});

test('the caret stays in place when a character is refused', async () => {
  render(<Form />);
  fireEvent.changeText(field(), 'abcd');
  const moveTo = (position: number) =>
    fireEvent(field(), 'selectionChange', {
      nativeEvent: { selection: { start: position, end: position } },
    });
  moveTo(2);
  fireEvent.changeText(field(), 'ab😀xcd');
  await waitFor(() => expect(field().props.selection).toEqual({ start: 3, end: 3 }));
  expect(field().props.value).toBe('abxcd');
  moveTo(3);
  expect(field().props.selection).toBeFalsy();
});
