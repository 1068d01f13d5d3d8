import NetInfo from '@react-native-community/netinfo';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import axios from 'axios';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

import { getAppReviewConfig } from '@/core/api/publicApi';
import {
  chooseDomain,
  testDomainSpeed,
  type DomainChoice,
  type DomainTestResult,
} from '@/core/domainChoice';
import { ENV_CONFIG } from '@/core/environment';
import * as client from '@/core/http/client';
import { restartApp } from '@/platform/appControl';
import { store } from '@/store';
import { watchReturns } from '@/testing/appReturns';

import { AppReviewConfigInitializer, DomainInitializer } from './gates';

jest.mock('@/core/api/publicApi');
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

/** Tells the newest watch, as a phone does at once and then at every change. */
const tell = (...states: Network[]) =>
  act(async () => {
    const [hear] = jest.mocked(NetInfo.addEventListener).mock.lastCall ?? [];
    if (hear) states.forEach(hear);
  });

const found = { bestDomain: 'quick.example' } as DomainChoice;
beforeEach(() => {
  jest.mocked(chooseDomain).mockResolvedValue(found);
  jest.mocked(NetInfo.addEventListener).mockClear();
});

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
  await tell(network('none', false));
  expect(use).toHaveBeenLastCalledWith(undefined);
  await tell(network('wifi'));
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
  // Never two searches at a time.
  await tell(network('wifi'), network('cellular'));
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

test('a chosen server that falls silent serves until another is found', async () => {
  jest.useFakeTimers();
  const use = jest.spyOn(client, 'updateBaseURL');
  const search = jest.mocked(chooseDomain);
  const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  const silent = { ...network('wifi'), isInternetReachable: false } as Network;
  start(network('wifi'));
  await screen.findByText('The app');
  search.mockClear();
  // So does a phone tell that it has lost its network.
  await tell(network('wifi'), silent, network('none', false));
  await pass(60_000);
  expect(search).not.toHaveBeenCalled();

  search.mockResolvedValue({ ...found, bestDomain: ENV_CONFIG.FALLBACK_DOMAIN });
  await tell(silent);
  await pass(3000);
  expect(search).toHaveBeenCalledTimes(1);
  expect(use).toHaveBeenLastCalledWith('quick.example');
  expect(store.getState().domain.bestDomain).toBe('quick.example');

  // A phone that wakes up may miss its server for a moment.
  search.mockResolvedValue({ ...found, bestDomain: 'other.example' });
  const isThere = (success: boolean) => ({ success }) as DomainTestResult;
  jest.mocked(testDomainSpeed).mockResolvedValueOnce(isThere(true));
  await pass(6000);
  expect(search).toHaveBeenCalledTimes(2);
  expect(use).toHaveBeenLastCalledWith('quick.example');

  jest.mocked(testDomainSpeed).mockResolvedValueOnce(isThere(false));
  await pass(12_000);
  expect(use).toHaveBeenLastCalledWith('other.example');
  await pass(60_000);
  expect(search).toHaveBeenCalledTimes(3);
  jest.useRealTimers();
});

test('a switch that is on again counts when the member comes back, and disturbs nothing', async () => {
  const answer = jest.mocked(getAppReviewConfig);
  const openForm = jest.fn();
  function Form() {
    useEffect(openForm, []);
    return null;
  }
  const reply = (trade_enabled: unknown, follow_enabled: unknown) =>
    answer.mockResolvedValueOnce({
      code: 200,
      message: '',
      data: { features: { trade_enabled, follow_enabled } },
    });
  const features = () => Object.values(store.getState().appReviewConfig.features);
  const comeBack = watchReturns();

  reply(false, true);
  render(
    <Provider store={store}>
      <AppReviewConfigInitializer>
        <Form />
      </AppReviewConfigInitializer>
    </Provider>,
  );
  await waitFor(() => expect(openForm).toHaveBeenCalled());
  answer.mockRejectedValueOnce(new Error('offline'));
  await comeBack();
  reply(1, true);
  await comeBack();
  expect(features()).toEqual([false, true]);
  // What the member has stays until the next start.
  reply(true, false);
  await comeBack();
  expect(features()).toEqual([true, true]);
  await comeBack();
  expect(answer).toHaveBeenCalledTimes(4);
  expect(openForm).toHaveBeenCalledTimes(1);
});
