import { act, renderHook, waitFor } from '@testing-library/react-native';

import { FUNDING_SCENE } from '@/core/api/fundingApi';
import { appEvents } from '@/core/events';
import { runSandbox, sandbox, signIn } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';

import { useFundingAccounts } from './useFundingAccounts';

runSandbox('perFile');

const list = (...logins: number[]) => {
  const money = { ver: 5, currency: 'USD', balance: 10, available: 10, server_id: 101 };
  const mt = logins.map((login) => ({ ...money, login }));
  const reply = { code: 200, data: { mt, wallet: null } };
  sandbox.faults.set('/api/cash/get_my_wallet_list', { reply });
};

test('no other account takes the place of the one that stood in the field', async () => {
  await signIn('trader');
  list(7001, 7002);
  const { result } = renderHook(() => useFundingAccounts(FUNDING_SCENE.SUBSCRIBE), {
    wrapper: TestRoot,
  });
  const shown = () => [result.current.chosen?.login, result.current.options.length];
  const renew = (...logins: number[]) => {
    list(...logins);
    act(() => void appEvents.emit('money:moved'));
  };
  await waitFor(() => expect(shown()).toEqual([7001, 2]));
  renew(7003, 7002, 7001);
  await waitFor(() => expect(shown()).toEqual([7001, 3]));
  sandbox.faults.set('/api/cash/get_my_wallet_list', { reply: { code: 200, data: null } });
  await act(() => Promise.resolve(result.current.reload()));
  await waitFor(() => expect(result.current.status).toBe('idle'));
  expect(shown()).toEqual([7001, 3]);
  renew(7002);
  await waitFor(() => expect(shown()).toEqual([undefined, 1]));
  list(7002, 7001);
  act(() => result.current.reset());
  await waitFor(() => expect(shown()).toEqual([7002, 2]));
});
