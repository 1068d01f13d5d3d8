import { act, renderHook, waitFor } from '@testing-library/react-native';

import { post } from '../http/client';

import { useRequest } from './useRequest';

jest.mock('../http/client', () => ({ post: jest.fn() }));
const server = jest.mocked(post);
const refusal = { code: 10010, message: 'Too small', data: { minimum: 5 } };

test('keeps the newest reply, while every run settles', async () => {
  const replies: ((name: string) => void)[] = [];
  server.mockImplementation(
    () =>
      new Promise((resolve) => replies.push((data) => resolve({ code: 200, message: '', data }))),
  );
  const onSuccess = jest.fn();
  const { result } = renderHook(() =>
    useRequest<string>('/list', { page: 1 }, 'POST', { onSuccess }),
  );

  let first: Promise<string> | undefined;
  act(() => void (first = result.current.run({ page: 7 })));
  act(() => void result.current.run());
  await act(async () => replies[0]?.('old'));
  expect(result.current).toMatchObject({ data: null, loading: true });
  await expect(first).resolves.toBe('old');

  await act(async () => replies[1]?.('new'));
  expect(result.current).toMatchObject({ data: 'new', loading: false, error: null });
  expect(server.mock.calls.map(([, body]) => body)).toEqual([{ page: 7 }, { page: 1 }]);
  expect(onSuccess.mock.calls).toEqual([['new']]);
});

test.each([
  ['the message', {}, undefined, 'Too small'],
  ['the whole reply when the run asks', {}, { throwFullError: true }, refusal],
  ['the whole reply with fullResponse', { fullResponse: true }, undefined, refusal],
  ['the message when the run asks', { fullResponse: true }, { throwFullError: false }, 'Too small'],
] as const)('a refusal gives %s', async (_, options, config, expected) => {
  server.mockRejectedValue(refusal);
  const { result } = renderHook(() => useRequest('/x', undefined, 'POST', options));
  await act(() => expect(result.current.run({}, config)).rejects.toEqual(expected));
  expect(result.current).toMatchObject({ loading: false, error: expected });
});

test('sends by itself each time immediate turns true', async () => {
  server.mockReset().mockResolvedValue({ code: 200, message: '', data: 'rows' });
  const { result, rerender } = renderHook(
    ({ immediate }: { immediate: boolean }) => useRequest('/x', {}, 'POST', { immediate }),
    { initialProps: { immediate: true } },
  );
  await waitFor(() => expect(result.current.data).toBe('rows'));
  rerender({ immediate: false });
  rerender({ immediate: true });
  await waitFor(() => expect(server).toHaveBeenCalledTimes(2));
  await waitFor(() => expect(result.current.loading).toBe(false));
});
