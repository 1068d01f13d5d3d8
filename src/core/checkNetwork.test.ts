import { getNetworkState } from '@/platform/network';

import checkNetwork from './checkNetwork';
import { Toast } from './toast';

jest.mock('@/platform/network', () => ({ getNetworkState: jest.fn() }));

test('tells of a lost connection once in ten seconds', async () => {
  jest.useFakeTimers();
  jest.mocked(getNetworkState).mockResolvedValue({
    isConnected: false,
    isInternetReachable: false,
    type: 'none',
  });
  const toast = jest.spyOn(Toast, 'error').mockReturnValue();

  expect(await Promise.all([checkNetwork(), checkNetwork()])).toEqual([false, true]);
  jest.advanceTimersByTime(3000);
  expect(await checkNetwork()).toBe(true);
  expect(toast).toHaveBeenCalledTimes(1);

  jest.advanceTimersByTime(8000);
  expect(await checkNetwork()).toBe(false);
  expect(toast).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
