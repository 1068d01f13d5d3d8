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

test('iPhones empty a hidden code at the first key, and only the last digit changes', () => {
  const platform = jest.replaceProperty(Platform, 'OS', 'ios');
  render(<CodeInput title="Fund password" maskValue />);
  const field = screen.getByLabelText('Fund password');
  const enter = (...texts: string[]) => {
    fireEvent(field, 'focus');
    return texts.map((text) => {
      fireEvent.changeText(field, text);
      return field.props.value;
    });
  };
  expect(enter('1', '12', '123')).toEqual(['1', '12', '123']);
  expect(enter('4', '12345')).toEqual(['1234', '12345']);
  expect(enter('', '12346')).toEqual(['1234', '12346']);
  // Pasted, or filled in by the phone.
  expect(enter('654321')).toEqual(['654321']);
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

  test('sends nothing unless the check before it says true', async () => {
    render(<VerificationCodeInput onSendCode={onSendCode} onValidateBeforeSend={() => false} />);
    await press('Send Code');
    expect(onSendCode).not.toHaveBeenCalled();
  });
});
