import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import type { UserInfo } from '@/core/types';
import auth, { setUserInfo } from '@/store/slice/AuthSlice';

import { isAwaited, useLoaded } from './useLoaded';

interface Props {
  account: number | null;
  keepsData?: boolean;
}

/** The report of an account, whose requests the test answers one by one. */
function setUp(initialProps: Props) {
  const store = configureStore({ reducer: { auth } });
  const signIn = (id: string) => act(() => void store.dispatch(setUserInfo({ id } as UserInfo)));
  const requests: {
    account: number | null;
    answer: (data: string | null) => Promise<void>;
    fail: () => Promise<void>;
  }[] = [];
  const { result, rerender } = renderHook(
    ({ account, keepsData }: Props) =>
      useLoaded(
        account === null ? null : [account],
        () =>
          new Promise<{ data: string | null }>((resolve, reject) =>
            requests.push({
              account,
              answer: (data) => act(async () => resolve({ data })),
              fail: () => act(async () => reject(new Error())),
            }),
          ),
        { keepsData },
      ),
    {
      initialProps,
      wrapper: ({ children }: { children: ReactNode }) => (
        <Provider store={store}>{children}</Provider>
      ),
    },
  );
  const shown = () => [result.current.data, result.current.status];
  return { loaded: () => result.current, shown, requests, rerender, signIn };
}

test('drops what other keys, another member or a newer request have overtaken', async () => {
  const { loaded, shown, requests, rerender, signIn } = setUp({ account: 1 });
  expect(shown()).toEqual([undefined, 'loading']);
  rerender({ account: 2 });
  await requests[0]!.answer('of 1');
  expect(shown()).toEqual([undefined, 'loading']);
  await requests[1]!.answer('of 2');
  expect(shown()).toEqual(['of 2', 'idle']);

  act(() => loaded().reload());
  act(() => void loaded().refresh());
  expect(shown()).toEqual(['of 2', 'refreshing']);
  await requests[3]!.answer('of 2, newest');
  await requests[2]!.fail();
  expect(shown()).toEqual(['of 2, newest', 'idle']);

  signIn('another member');
  expect(shown()).toEqual([undefined, 'loading']);
  await requests[4]!.answer('theirs');
  expect(shown()).toEqual(['theirs', 'idle']);
  rerender({ account: null });
  expect(shown()).toEqual([undefined, 'idle']);
  act(() => loaded().reload());
  expect(requests.map(({ account }) => account)).toEqual([1, 2, 2, 2, 2]);
});

test('a failure is told, and leaves what the same keys have loaded', async () => {
  const { loaded, shown, requests, rerender } = setUp({ account: 1, keepsData: true });
  await requests[0]!.answer('of 1');
  act(() => loaded().reload());
  expect(shown()).toEqual(['of 1', 'loading']);
  await requests[1]!.fail();
  expect(shown()).toEqual(['of 1', 'failed']);

  rerender({ account: 2, keepsData: true });
  expect(shown()).toEqual(['of 1', 'loading']);
  await requests[2]!.fail();
  expect(shown()).toEqual([undefined, 'failed']);
  rerender({ account: 1, keepsData: true });
  expect(shown()).toEqual(['of 1', 'loading']);
});

test('a reply without data leaves what is known of the same keys', async () => {
  const { loaded, shown, requests, rerender } = setUp({ account: 1 });
  await requests[0]!.answer('of 1');
  act(() => loaded().reload());
  await requests[1]!.answer(null);
  expect(shown()).toEqual(['of 1', 'idle']);
  rerender({ account: 2 });
  await requests[2]!.answer(null);
  expect(shown()).toEqual([undefined, 'idle']);
});

test('nothing stays nothing while it is renewed, but a failure says as little as the start', async () => {
  const { loaded, requests } = setUp({ account: 1 });
  expect(isAwaited(loaded())).toBe(true);
  await requests[0]!.fail();
  act(() => void loaded().refresh());
  expect(isAwaited(loaded())).toBe(true);
  await requests[1]!.answer(null);
  act(() => void loaded().refresh());
  expect(isAwaited(loaded())).toBe(false);
});
