import { act, renderHook, waitFor } from '@testing-library/react-native';

import { runSandbox, signIn, toasts } from '@/testing/sandbox';

import { useSubmission } from './useSubmission';

runSandbox('perFile');
beforeEach(() => signIn('trader'));

const goBack = jest.fn();
beforeEach(() => goBack.mockClear());
const open = (subject?: string) =>
  renderHook(() => useSubmission('signature', { subject, goBack })).result;

test.each([
  ['about the same record goes back too', 'a', 2],
  ['that is about no record stays', undefined, 1],
])('a screen opened since, and %s', async (_, subject, times) => {
  let answer = (_: unknown) => {};
  const send = () => new Promise((resolve) => (answer = resolve));
  const first = open(subject);
  act(() => void first.current.send('a', { send, doneText: 'Signed' }));
  const second = open(subject);
  expect([first.current.isBusy, second.current.isBusy]).toEqual([true, subject !== undefined]);
  await act(async () => answer({}));
  expect(toasts).toEqual(['Signed']);
  expect(goBack).not.toHaveBeenCalled();
  await waitFor(() => expect(goBack).toHaveBeenCalledTimes(times), { timeout: 2000 });
  expect(second.current.isBusy).toBe(subject !== undefined);
});

test('what was not done leaves the screen free for another try', async () => {
  const screen = open();
  const refuse = jest.fn(async () => false as const);
  for (let tries = 0; tries < 2; tries++) {
    await act(async () => {
      expect(await screen.current.send('a', { send: refuse, doneText: 'Signed' })).toBe(false);
    });
  }
  expect(refuse).toHaveBeenCalledTimes(2);
  expect([toasts, screen.current.isBusy]).toEqual([[], false]);
});
