import { act, renderHook } from '@testing-library/react-native';

import { changeLanguage } from '@/core/i18n';
import { infos, runSandbox, signIn, toasts } from '@/testing/sandbox';

import { useRecordChange, type RecordChange } from './useRecordChange';

runSandbox('perFile');
beforeAll(() => changeLanguage('en'));
beforeEach(() => signIn('trader'));

/** A change whose answer the test gives. */
function hold(change: Partial<RecordChange<string>> = {}) {
  let settle = { resolve: (_: string) => {}, reject: (_: unknown) => {} };
  const send = jest.fn(
    () => new Promise<string>((resolve, reject) => (settle = { resolve, reject })),
  );
  return {
    send,
    change: {
      about: ['Pay', 'Calm Water'] as const,
      send,
      doneText: (reply: string | undefined) => `Sent ${reply}`,
      ...change,
    },
    answer: (reply: string) => act(async () => settle.resolve(reply)),
    lose: () => act(async () => settle.reject(new Error('Network error'))),
  };
}

const open = () => renderHook(() => useRecordChange('payment'));

test('a record changes once at a time, also from a form that was opened since', async () => {
  const first = open();
  const payment = hold();
  act(() => void first.result.current.change(7, payment.change));
  first.unmount();

  const { result } = open();
  expect([result.current.isChanging(7), result.current.isChanging(8)]).toEqual([true, false]);
  const again = hold();
  await act(async () => expect(await result.current.change(7, again.change)).toBe(false));
  expect(again.send).not.toHaveBeenCalled();

  const outcome = result.current.outcomeOf(7);
  await payment.answer('300');
  await expect(outcome).resolves.toBe(true);
  expect(toasts).toEqual(['Sent 300']);
  expect(result.current.isChanging(7)).toBe(false);
});

test('what the form would have said is said to whoever has left it', async () => {
  const texts = { doneText: undefined, missedText: 'It was paid' };
  for (const hasGone of [false, true]) {
    const { result, unmount } = open();
    const payment = hold(texts);
    act(() => void result.current.change(7, payment.change));
    if (hasGone) unmount();
    await payment.answer('300');
    expect(toasts).toEqual(hasGone ? ['It was paid'] : []);
  }
});

test.each([
  ['in the server’s words', { message: 'Not today' }, 'Not today'],
  ['also when it comes without any', { message: '' }, 'System busy, please try again later'],
])('a refusal is told %s', async (_, refusal, told) => {
  const { result } = open();
  const send = () => Promise.reject({ code: 403, ...refusal });
  await act(async () => expect(await result.current.change(7, { send })).toBe(false));
  expect(toasts).toEqual([told]);
});

test('a lost answer is no failure: it is looked up, or the member is sent to look', async () => {
  const { result } = open();
  const known = hold({ isMade: async () => true, doneText: 'Saved' });
  act(() => void result.current.change(7, known.change));
  await known.lose();
  expect([toasts, infos]).toEqual([['Saved'], []]);

  const missing = hold({ isMade: async () => false, notMadeText: 'Not signed' });
  act(() => void result.current.change(7, missing.change));
  await missing.lose();
  expect([toasts, infos]).toEqual([['Saved', 'Not signed'], []]);

  const onUnanswered = jest.fn();
  const unknown = hold({ place: 'My Copy', onUnanswered });
  act(() => void result.current.change(8, unknown.change));
  await unknown.lose();
  expect(infos).toMatchObject([
    { title: 'Pay: Calm Water', content: expect.stringContaining('“My Copy”') },
  ]);
  expect(onUnanswered).toHaveBeenCalled();
});

test('nothing that follows keeps the member from hearing that it is done', async () => {
  const { result } = open();
  const endless = () => new Promise(() => {});
  const broken = () => {
    throw new Error('Not loaded');
  };
  for (const onDone of [endless, broken]) {
    const payment = hold({ onDone });
    let outcome: unknown;
    act(() => void (outcome = result.current.change(7, payment.change)));
    await payment.answer('300');
    await expect(outcome).resolves.toBe(true);
  }
  expect(toasts).toEqual(['Sent 300', 'Sent 300']);
});

test.each(['answered', 'lost'])(
  'whoever signs in before it is %s hears nothing, and can change their own',
  async (end) => {
    const { result, rerender } = open();
    const [onDone, onUnanswered, isMade] = [jest.fn(), jest.fn(), jest.fn()];
    const payment = hold({ onDone, onUnanswered, isMade });
    act(() => void result.current.change(7, payment.change));
    await signIn('partner');
    rerender({});
    expect(result.current.isChanging(7)).toBe(false);
    await (end === 'lost' ? payment.lose() : payment.answer('300'));
    expect([toasts, infos]).toEqual([[], []]);
    for (const step of [onDone, onUnanswered, isMade]) expect(step).not.toHaveBeenCalled();
  },
);
