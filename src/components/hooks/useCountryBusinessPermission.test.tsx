import { act, renderHook } from '@testing-library/react-native';

import { getCountryBusinessPermissionApi } from '@/core/api/tradeApi';
import { store } from '@/store';
import { fetchAppReviewConfig } from '@/store/slice/AppReviewConfigSlice';
import { setLoginInfo } from '@/store/slice/AuthSlice';
import { TestRoot } from '@/testing/TestRoot';

import { useCountryBusinessPermission } from './useCountryBusinessPermission';

jest.mock('@/core/api/tradeApi');
const request = jest.mocked(getCountryBusinessPermissionApi);

test('only the server’s 0 and the remote switches refuse a service', async () => {
  const { result } = renderHook(useCountryBusinessPermission, { wrapper: TestRoot });
  const load = () => act(() => result.current.fetchCountryBusinessPermission());
  const refused = () =>
    Object.entries(result.current)
      .filter(([, isAllowed]) => isAllowed === false)
      .map(([service]) => service);

  await load();
  expect(request).not.toHaveBeenCalled();
  act(() => void store.dispatch(setLoginInfo({ token: 'token' })));

  const data = { direct_trade_enabled: '0', withdraw_enabled: '', deposit_enabled: 1 };
  request.mockResolvedValueOnce({ code: 200, message: '', data });
  await load();
  expect(refused()).toEqual(['tradeAllowed', 'directTradeAllowed', 'withdrawAllowed']);

  request.mockRejectedValueOnce(new Error('offline'));
  await load();
  expect(refused()).toEqual([]);

  const features = { trade_enabled: true, follow_enabled: false };
  const payload = { features, source: 'remote' } as const;
  act(() => void store.dispatch(fetchAppReviewConfig.fulfilled(payload, '', undefined)));
  expect(refused()).toEqual([
    'smartCopyAllowed',
    'standardCopyAllowed',
    'externalCopyAllowed',
    'pammCopyAllowed',
  ]);
});
