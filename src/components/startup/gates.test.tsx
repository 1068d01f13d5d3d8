import NetInfo from '@react-native-community/netinfo';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import axios from 'axios';
import { Text } from 'react-native';

import { chooseDomain, type DomainChoice } from '@/core/domainChoice';
import { ENV_CONFIG } from '@/core/environment';
import * as client from '@/core/http/client';
import { restartApp } from '@/platform/appControl';

import { DomainInitializer } from './gates';

jest.mock('@/core/domainChoice');
jest.mock('@/platform/appControl');

type Network = Awaited<ReturnType<typeof NetInfo.fetch>>;

const network = (type: string, isConnected = true) =>
  ({ type, isConnected, isInternetReachable: isConnected }) as Network;

const start = (on: Network) => {
  jest.mocked(NetInfo.fetch).mockResolvedValue(on);
  render(
    <DomainInitializer>
      <Text>The app</Text>
    </DomainInitializer>,
  );
};

const found = { bestDomain: 'quick.example' } as DomainChoice;
beforeEach(() => void jest.mocked(chooseDomain).mockResolvedValue(found));

test.each([
  ['wifi', true, 'The app'],
  ['unknown', false, 'The app'],
  ['none', false, 'No network'],
])('on a network of type %s, connected: %s, shows "%s"', async (type, isConnected, text) => {
  start(network(type, isConnected));
  expect(await screen.findByText(text)).toBeTruthy();
});

test('starts anew once a request has made the phone ask for the network', async () => {
  let fail = () => {};
  jest.spyOn(axios, 'get').mockReturnValue(
    new Promise((_, reject) => {
      fail = () => reject(new Error('offline'));
    }),
  );
  start(network('none', false));
  fireEvent.press(await screen.findByText('Reload'));
  await act(async () => {});
  expect(restartApp).not.toHaveBeenCalled();
  await act(async () => fail());
  expect(restartApp).toHaveBeenCalledTimes(1);
});

test('looks for a server again when the first search was without network', async () => {
  const use = jest.spyOn(client, 'updateBaseURL');
  jest.mocked(chooseDomain).mockRejectedValueOnce(new Error('offline'));
  start(network('unknown', false));
  await screen.findByText('The app');
  const tell = jest.mocked(NetInfo.addEventListener).mock.lastCall![0];
  await act(async () => tell(network('none', false)));
  expect(use).toHaveBeenLastCalledWith(undefined);
  await act(async () => tell(network('wifi')));
  expect(use).toHaveBeenLastCalledWith('quick.example');
});

test('looks for a server again by itself, as no news come from behind a blocked one', async () => {
  jest.useFakeTimers();
  const use = jest.spyOn(client, 'updateBaseURL');
  const search = jest.mocked(chooseDomain).mockRejectedValue(new Error('blocked'));
  start(network('wifi'));
  await screen.findByText('The app');
  let fail = () => {};
  search.mockClear().mockReturnValueOnce(
    new Promise((_, reject) => {
      fail = () => reject(new Error('blocked'));
    }),
  );
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  // Never two searches at a time.
  const tell = jest.mocked(NetInfo.addEventListener).mock.lastCall![0];
  await act(async () => tell(network('wifi')));
  expect(search).toHaveBeenCalledTimes(1);

  await act(async () => fail());
  search.mockResolvedValue({ ...found, bestDomain: ENV_CONFIG.FALLBACK_DOMAIN });
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(search).toHaveBeenCalledTimes(2);
  search.mockResolvedValue(found);
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(use).toHaveBeenLastCalledWith('quick.example');
  expect(search).toHaveBeenCalledTimes(3);
  jest.useRealTimers();
});
