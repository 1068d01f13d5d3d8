import { act } from '@testing-library/react-native';
import { DeviceEventEmitter, NativeModules } from 'react-native';

import { findInternetAt, watchNetwork } from './network';

jest.mock('@react-native-community/netinfo', () => {
  const { NativeModules } = jest.requireActual('react-native');
  NativeModules.RNCNetInfo = { addListener() {}, removeListeners() {}, getCurrentState: jest.fn() };
  // What phones run.
  return jest.requireActual('@react-native-community/netinfo/src');
});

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
  await act(async () => void DeviceEventEmitter.emit('netInfo.networkStatusDidChange', vpn));
  expect(seen.at(-1)).toBe(true);

  // Another server may be found later.
  jest.mocked(fetch).mockRejectedValue(new Error('offline'));
  findInternetAt('https://other.example');
  await act(async () => {});
  expect(seen.at(-1)).toBe(false);
  end();
  const { length } = seen;
  await act(async () => void DeviceEventEmitter.emit('netInfo.networkStatusDidChange', vpn));
  expect(seen).toHaveLength(length);
  jest.useRealTimers();
});
