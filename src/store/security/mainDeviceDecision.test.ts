import { AxiosError, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';

import { request } from '@/core/http/client';
import { setToastTarget } from '@/core/toast';

import { pollDecision } from './mainDeviceDecision';

type Answer = (config: InternalAxiosRequestConfig) => AxiosResponse;

const reply =
  (data: unknown, status = 200): Answer =>
  (config) => ({ data, config, status, statusText: '', headers: {} });
const fail =
  (answer?: Answer): Answer =>
  (config) => {
    throw new AxiosError('', AxiosError.ERR_NETWORK, config, {}, answer?.(config));
  };
const decide = (data: object) => reply({ code: 200, data });

const poll = () =>
  pollDecision({ security_code: 'new_device_login', passage_key: 'key' }, (promise) => promise);

beforeEach(() => void jest.useFakeTimers());

test('the next question waits for the answer to the last, and the first decision ends them', async () => {
  const answers: ((answer: Answer) => void)[] = [];
  request.defaults.adapter = (config) =>
    new Promise((resolve) => void answers.push((answer) => resolve(answer(config))));

  const decision = poll();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(answers).toHaveLength(1);
  answers[0]?.(decide({ status: 0 }));
  await jest.advanceTimersByTimeAsync(1000);
  expect(answers).toHaveLength(2);
  answers[1]?.(decide({ status: 1, can_verify: '1' }));
  await expect(decision).resolves.toBe(true);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(answers).toHaveLength(2);
});

test.each([
  ['the main device agreed', decide({ status: 1, can_verify: 1 }), true, []],
  ['it did not', decide({ status: -1 }), false, []],
  ['it will not say', reply({ code: 20020, message: 'Too late' }), false, ['Too late']],
])('a lost question counts for nothing, until the server says that %s', async (...row) => {
  const [, last, expected, told] = row;
  const toasts: string[] = [];
  setToastTarget({ add: ({ message }) => void toasts.push(message), remove() {} });
  const answers = [fail(), fail(reply({}, 502)), last];
  request.defaults.adapter = async (config) => (answers.shift() ?? fail())(config);

  const decision = poll();
  await jest.advanceTimersByTimeAsync(10_000);
  await expect(decision).resolves.toBe(expected);
  expect(toasts).toEqual(told);
});
