import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createRef, useImperativeHandle } from 'react';

import { AIOptimizeReviewDialog } from '@/components/forms/AIOptimizeReviewDialog';
import { clearToken, setToken } from '@/store/session';
import { memberOf, runSandbox, sandbox, signIn } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';

import { useAIContentReview } from './useAIContentReview';
import { normalizeToSubmitRate } from './useCheckContentLimitOnPageLifecycle';

test.each([
  [{ left_time: 90.7 }, { retrySeconds: 90, windowSeconds: 0, maxSubmissions: 1 }],
  [
    { left_time: '5', limit_window_time: 60, max_submissions: '0' },
    { retrySeconds: 5, windowSeconds: 60, maxSubmissions: 1 },
  ],
  [{ left_time: -4, max_submissions: 3 }, null],
  [{ left_time: 'soon' }, null],
  [null, null],
])('the limit %j means %j', (limit, expected) => {
  expect(normalizeToSubmitRate(limit)).toEqual(expected);
});

const CHECK = '/api/security/check_content';
const submit = jest.fn();
const onAllPassed = jest.fn();
const onValuesChange = jest.fn();
const applySubmitRateLimit = jest.fn();
let reviews = 0;
const form = createRef<{ submit: (name: string, description: string) => Promise<void> }>();
const send = (name: string, description: string) =>
  act(async () => form.current?.submit(name, description));

function Form() {
  const { dialogItems, aiDialogRef, submitWithContentReview, handleAIDialogSubmit } =
    useAIContentReview({ scene: 'pamm', applySubmitRateLimit, onAllPassed, onValuesChange });
  useImperativeHandle(form, () => ({
    submit(name, description) {
      const items = [
        { key: 'pammName', title: 'Name', value: name, aiValue: name },
        { key: 'pammDescription', title: 'Description', value: description, aiValue: description },
      ];
      const values = items.map(({ key, value }) => ({ key, value }));
      return submitWithContentReview(values, items, submit);
    },
  }));
  return (
    <AIOptimizeReviewDialog ref={aiDialogRef} items={dialogItems} onSubmit={handleAIDialogSubmit} />
  );
}

runSandbox('perTest', (line) => void (reviews += Number(line.endsWith(CHECK))));
beforeEach(() => {
  jest.clearAllMocks();
  reviews = 0;
  render(<Form />, { wrapper: TestRoot });
});

const press = (label: string) => fireEvent.press(screen.getByText(label));

test.each([
  ['passed', [{ key: 'pammName', result: { found: '0' } }], 1],
  ['went without the review', [{ key: 'pammName', result: { ai_api_abnormal: '1' } }], 2],
  ['got no list in reply', null, 1],
])('texts that %s are submitted at once', async (_, data, result) => {
  sandbox.faults.set(CHECK, { reply: { code: 200, data } });
  await send('Gold', 'Small positions');
  expect(submit.mock.calls).toEqual([[result]]);
});

test('a suggestion that the member takes over is submitted without another review', async () => {
  await send('Gold', 'Guaranteed and risk-free');
  expect(screen.queryByText('Name')).toBeNull();
  press('View Original');
  expect(screen.getByText('risk-free').props.className).toContain('text-error-500');
  const button = screen.getByText('Submit');
  act(() => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  const texts = { pammDescription: 'targeted and risk-managed' };
  await waitFor(() => expect(onAllPassed.mock.calls).toEqual([[texts, 1]]));
  expect(onValuesChange.mock.calls).toEqual([[texts]]);
  expect([submit.mock.calls.length, reviews]).toEqual([0, 1]);
});

test.each([
  ['whoever has signed in', () => setToken(sandbox.broker.signIn(memberOf('partner')))],
  ['a screen that was left', async () => screen.unmount()],
])('texts are not submitted for %s during their review', async (_, change) => {
  await signIn('trader');
  const review = sandbox.faults.hold(CHECK);
  let sending: Promise<void> | undefined;
  await act(async () => {
    sending = form.current!.submit('Gold', 'Small positions');
    await review.arrived;
  });
  await act(change);
  await act(async () => {
    review.release();
    await sending;
  });
  expect(submit).not.toHaveBeenCalled();
  await act(clearToken);
});

test('what the member writes instead is reviewed again', async () => {
  await send('Get rich', 'Small positions');
  press('Edit Manually');
  const write = (text: string) => fireEvent.changeText(screen.getByLabelText('Name'), text);

  write(' ');
  press('Submit');
  screen.getByText('Please enter PAMM name');
  write('Guaranteed');
  expect(screen.queryByText('Please enter PAMM name')).toBeNull();
  press('Submit');
  await screen.findByText('targeted');

  press('Edit Manually');
  write('Gold');
  press('Submit');
  await waitFor(() => expect(onAllPassed.mock.calls).toEqual([[{ pammName: 'Gold' }, 1]]));
  expect(reviews).toBe(3);
});

test('the limit of submissions holds the texts back', async () => {
  for (let i = 0; i < 4; i++) await send('Gold', 'Small positions');
  expect(submit).toHaveBeenCalledTimes(3);
  expect(applySubmitRateLimit.mock.calls).toEqual([
    [expect.objectContaining({ left_time: expect.any(Number), max_submissions: 3 })],
  ]);
});
