/*
 * Checks the send control through the section that holds it: the labels it goes through, the
 * presses it ignores and the errors it reports. Fake timers are installed before the render, so
 * the countdown runs on a clock that the tests move by hand.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import '@/core/i18n';
import { Toast } from '@/core/toast';

import { VerificationSection } from './VerificationSection';

const showError = jest.spyOn(Toast, 'error').mockImplementation(() => {});
const onSendCode = jest.fn<Promise<unknown>, []>();

beforeEach(() => {
  jest.useFakeTimers();
  // Clears the recorded calls but keeps the implementations, so the error toast stays silenced.
  jest.clearAllMocks();
  render(<VerificationSection iconName="mail" title="Email" onSendCode={onSendCode} />);
});
afterEach(() => jest.useRealTimers());

/**
 * The async act lets the promise of `onSendCode` settle and its state updates land before the next
 * line.
 */
const press = (label: string) => act(async () => void fireEvent.press(screen.getByText(label)));
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('counts down by the clock after a code was sent, and takes no press meanwhile', async () => {
  // Holds the promise's resolver, so the test decides when the server answers and can press while
  // sending.
  let answer = (_: boolean) => {};
  onSendCode.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  await press('Send Code');
  await press('Sending...');
  await act(async () => answer(true));
  await press('01:00');
  expect(onSendCode).toHaveBeenCalledTimes(1);

  wait(1000);
  screen.getByText('00:59');
  // The app slept: no tick ran, the clock did.
  jest.setSystemTime(Date.now() + 30_000);
  // 60 seconds less 1, the 30 slept and 1 more leave 28.
  wait(1000);
  screen.getByText('00:28');
  wait(28_000);
  screen.getByText('Send Code');
});

// Each row gives the answer, the label that follows and the number of error toasts. The same code
// 20014 starts a countdown when it brings a time, 90 seconds being "01:30", and counts as a
// failure when it brings none.
test.each([
  ['nothing was sent', () => Promise.resolve(false), 'Send Code', 0],
  [
    'the server wants to wait',
    () => Promise.reject({ code: 20014, data: { sy_get_code_time: 90 } }),
    '01:30',
    0,
  ],
  ['it does not say how long', () => Promise.reject({ code: 20014, data: null }), 'Send Code', 1],
  ['the request failed', () => Promise.reject(new Error('offline')), 'Send Code', 1],
  ['the login has ended', () => Promise.reject({ url: '/api/any' }), 'Send Code', 0],
])('when %s', async (_, request, label, errors) => {
  onSendCode.mockImplementation(request);
  await press('Send Code');
  screen.getByText(label);
  expect(showError.mock.calls).toEqual(Array(errors).fill(['Failed to send verification code']));
});
