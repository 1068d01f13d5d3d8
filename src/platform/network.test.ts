import { act } from '@testing-library/react-native';
import { DeviceEventEmitter, NativeModules } from 'react-native';

import { findInternetAt, watchNetwork } from './network';

jest.mock('@react-native-community/netinfo', () => {
  const { NativeModules } = jest.requireActual('react-native');
  NativeModules.RNCNetInfo = { addListener() {}, removeListeners() {}, getCurrentState: jest.fn() };
  // What phones run.
  return jest.requireActual('@react-native-community/netinfo/src');
});

const tell = (network: object) =>
  act(async () => void DeviceEventEmitter.emit('netInfo.networkStatusDidChange', network));

test('the internet is there when the server answers, whatever Android says of it', async () => {
  jest.useFakeTimers();
  const vpn = { type: 'vpn', isConnected: true, isInternetReachable: false, details: null };
  jest.mocked(NativeModules.RNCNetInfo.getCurrentState).mockResolvedValue(vpn);
  jest.spyOn(globalThis, 'fetch').mockResolvedValue({} as Response);
  const seen: unknown[] = [];
  findInternetAt('https://server.example');
  const end = watchNetwork(({ isInternetReachable }) => seen.push(isInternetReachable));
  await act(async () => {});
  expect(seen.at(-1)).toBe(true);
  // Android tells of each change of the signal.
  await tell(vpn);
  expect(seen.at(-1)).toBe(true);

  // Another server may be found later.
  jest.mocked(fetch).mockRejectedValue(new Error('offline'));
  findInternetAt('https://other.example');
  await act(async () => {});
  expect(seen.at(-1)).toBe(false);
  end();
  const { length } = seen;
  await tell(vpn);
  expect(seen).toHaveLength(length);
  jest.useRealTimers();
});

test('a check that hangs ends when the network changes, or each change would add one for good', async () => {
  jest.useFakeTimers();
  const wifi = { type: 'wifi', isConnected: true, details: null };
  jest.mocked(NativeModules.RNCNetInfo.getCurrentState).mockResolvedValue(wifi);
  const ask = jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise(() => {}));
  findInternetAt('https://silent.example');
  const end = watchNetwork(() => {});
  for (let change = 0; change < 6; change += 1) {
    // Into the second check, which begins 5 s after the first has waited for 15.
    await act(() => jest.advanceTimersByTimeAsync(25_000));
    await tell(wifi);
  }
  ask.mockClear();
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(ask).toHaveBeenCalledTimes(3);
  end();
  jest.useRealTimers();
});
