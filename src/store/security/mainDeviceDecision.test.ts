import { request } from '@/core/http/client';

import { pollDecision } from './mainDeviceDecision';

test('the next question waits for the answer to the last, and the first decision ends them', async () => {
  jest.useFakeTimers();
  const answers: ((data: object) => void)[] = [];
  request.defaults.adapter = (config) =>
    new Promise((resolve) => {
      answers.push((data) =>
        resolve({ data: { code: 200, data }, config, status: 200, statusText: '', headers: {} }),
      );
    });

  const decision = pollDecision(
    { security_code: 'new_device_login', passage_key: 'key' },
    (promise) => promise,
  );
  await jest.advanceTimersByTimeAsync(10_000);
  expect(answers).toHaveLength(1);
  answers[0]?.({ status: 0 });
  await jest.advanceTimersByTimeAsync(1000);
  expect(answers).toHaveLength(2);
  answers[1]?.({ status: 1, can_verify: '1' });
  await expect(decision).resolves.toBe(true);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(answers).toHaveLength(2);
});
