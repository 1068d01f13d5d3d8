import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Platform } from 'react-native';

import '@/core/i18n';

import { CodeInput, type VerificationCodeInputRef } from './CodeInput';
import { VerificationCodeInput } from './VerificationCodeInput';

describe('CodeInput', () => {
  const calls: string[] = [];
  const ref = createRef<VerificationCodeInputRef>();
  const field = () => screen.getByLabelText('Email code');
  const enter = (text: string) => fireEvent.changeText(field(), text);

  beforeEach(() => {
    calls.length = 0;
    render(
      <CodeInput
        ref={ref}
        title="Email code"
        onCodeChange={(code) => calls.push(`changed to "${code}"`)}
        onCodeComplete={(code) => {
          calls.push(`complete with ${ref.current?.getValue()}`);
          if (code === '000000') ref.current?.setError('Wrong code');
        }}
      />,
    );
  });

  test('keeps the digits of what is typed or pasted and tells of every change', () => {
    enter('12a3');
    enter('123 ');
    enter('12 34 56');
    expect(calls).toEqual(['changed to "123"', 'changed to "123456"', 'complete with 123456']);
    act(() => ref.current?.clearCode());
    act(() => ref.current?.clearCode());
    expect(calls.slice(3)).toEqual(['changed to ""']);
  });

  test('a press on a digit takes it back with all that follow', () => {
    enter('4567');
    fireEvent.press(screen.getByText('6', { includeHiddenElements: true }));
    expect(field().props.value).toBe('45');
  });

  test('an accepted code is locked until an error unlocks it', () => {
    enter('123456');
    act(() => ref.current?.setSuccess(true));
    act(() => ref.current?.setError(''));
    expect(field().props.editable).toBe(false);
    act(() => ref.current?.setError('Expired'));
    expect(field().props.editable).toBe(true);
    screen.getByText('Expired');
  });

  test('a code that could not be checked is sent again as it is, once', () => {
    enter('123456');
    act(() => ref.current?.setError('No network', true));
    calls.length = 0;
    fireEvent.press(screen.getByText('Retry'));
    expect(calls).toEqual(['complete with 123456']);
    expect(screen.queryByText('Retry')).toBeNull();
    act(() => ref.current?.setError('Wrong code'));
    expect(screen.queryByText('Retry')).toBeNull();
  });

  test('an error that the complete code gets at once stays until the next change', () => {
    enter('000000');
    screen.getByText('Wrong code');
    enter('00000');
    expect(screen.queryByText('Wrong code')).toBeNull();
  });
});

test('on iPhones, which empty a hidden field at the first key, only the last digits of a code change', () => {
  const platform = jest.replaceProperty(Platform, 'OS', 'ios');
  const ref = createRef<VerificationCodeInputRef>();
  render(<CodeInput ref={ref} title="Fund password" maskValue />);
  const field = screen.getByLabelText('Fund password');
  /** Presses keys faster than the app answers, "<" for the one that deletes. */
  const type = (keys: string) => {
    fireEvent(field, 'focus');
    let text = '';
    for (const key of keys) {
      if (key === '<') fireEvent(field, 'keyPress', { nativeEvent: { key: 'Backspace' } });
      if (key === '<' && !text) continue;
      text = key === '<' ? text.slice(0, -1) : text + key;
      fireEvent.changeText(field, text);
    }
    fireEvent(field, 'blur');
    return ref.current?.getValue();
  };
  expect(type('123')).toBe('123');
  expect(type('45')).toBe('12345');
  expect(type('<<6<<7')).toBe('127');
  fireEvent.press(screen.getAllByText('*', { includeHiddenElements: true })[1]!);
  expect(type('11')).toBe('111');
  fireEvent(field, 'focus');
  fireEvent.changeText(field, '654321');
  expect(ref.current?.getValue()).toBe('654321');
  expect(type('98')).toBe('98');
  platform.restore();
});

describe('VerificationCodeInput', () => {
  const onSendCode = jest.fn<Promise<unknown>, []>();
  const press = (label: string) => act(async () => void fireEvent.press(screen.getByText(label)));

  beforeEach(() => {
    jest.useFakeTimers();
    onSendCode.mockReset();
  });
  afterEach(() => jest.useRealTimers());

  test('counts down after a code was sent, not after a failure', async () => {
    onSendCode.mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce(undefined);
    render(<VerificationCodeInput onSendCode={onSendCode} resendTemplate="Again in {{count}} s" />);
    await press('Send Code');
    await press('Send Code');
    act(() => jest.advanceTimersByTime(1000));
    await press('Again in 59 s');
    expect(onSendCode).toHaveBeenCalledTimes(2);
  });

  test('another recipient need not wait, those who have a code on its way do', async () => {
    const field = (recipient: string) => (
      <VerificationCodeInput
        recipient={recipient}
        onSendCode={onSendCode}
        resendTemplate="Again in {{count}} s"
      />
    );
    onSendCode.mockResolvedValue(undefined);
    render(field('an@a.example'));
    await press('Send Code');
    screen.rerender(field('ann@a.example'));
    onSendCode.mockRejectedValueOnce(new Error('offline'));
    await press('Send Code');
    await press('Send Code');
    screen.getByText('Again in 60 s');
    screen.rerender(field('an@a.example'));
    screen.getByText('Again in 60 s');
    screen.rerender(field('anna@a.example'));
    screen.getByText('Send Code');
  });

  test('takes a code as it was copied, with blanks around its digits', () => {
    const onChangeText = jest.fn();
    render(<VerificationCodeInput aria-label="Code" onChangeText={onChangeText} />);
    fireEvent.changeText(screen.getByLabelText('Code'), ' 123 4567');
    expect(screen.getByLabelText('Code')).not.toHaveProp('maxLength');
    expect(onChangeText).toHaveBeenLastCalledWith('123456');
    screen.rerender(<VerificationCodeInput value="123456" onChangeText={onChangeText} />);
    fireEvent.changeText(screen.getByDisplayValue('123456'), '1923456');
    expect(onChangeText).toHaveBeenLastCalledWith('123456');
  });

  test('sends nothing unless the check before it says true', async () => {
    render(<VerificationCodeInput onSendCode={onSendCode} onValidateBeforeSend={() => false} />);
    await press('Send Code');
    expect(onSendCode).not.toHaveBeenCalled();
  });
});
