import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as SecureStore from 'expo-secure-store';
import type { WebViewProps } from 'react-native-webview';

import { getIbWidgetToken } from '@/core/api/ibApi';
import { REWARDS_TOKEN_KEY } from '@/platform/rewardsTokenKey';
import { openScreens } from '@/testing/openScreens';
import { runSandbox, sandbox, signIn } from '@/testing/sandbox';

import LoyaltyRewardScreen from './LoyaltyRewardScreen';
import PersonalLoyaltyRewardScreen from './PersonalLoyaltyRewardScreen';
import { addressOf, MEMBER_WIDGETS, PARTNER_WIDGETS } from './widgets';

const WIDGETS = process.env.EXPO_PUBLIC_REWARDS_WIDGET_ORIGIN!;
const STORE = process.env.EXPO_PUBLIC_REWARDS_STORE_ORIGIN!;
const TOKEN_PATH = '/api/agent/get_ib_widget_token';

/** What the pages were told, by their addresses. */
const told: [page: string, script: string][] = [];
jest.mock('react-native-webview', () => {
  const { createElement, useImperativeHandle } = jest.requireActual('react');
  return {
    WebView: ({ ref, ...props }: { ref: unknown; source: { uri: string } }) => {
      useImperativeHandle(ref, () => ({
        injectJavaScript: (script: string) => mockTell(props.source.uri, script),
      }));
      return createElement('WebView', props);
    },
  };
});
const mockTell = (page: string, script: string) => void told.push([page, script]);

runSandbox('perFile');
beforeAll(() => signIn('trader'));
beforeEach(() => void (told.length = 0));

const open = (rewards: () => React.JSX.Element) => openScreens({ rewards });
const pages = () =>
  screen
    .UNSAFE_queryAllByType('WebView' as never)
    .map(({ props }) => props as WebViewProps & { source: { uri: string } });

const request = (origin: string) =>
  JSON.stringify({ origin, data: { type: 'RETURNINGAI_WIDGET_REQUEST_TOKEN' } });
const ask = (index: number, origin: string) =>
  act(() =>
    pages()[index]!.onMessage!({
      nativeEvent: { data: request(origin), url: `${origin}/x` },
    } as never),
  );
const storedToken = () => SecureStore.getItemAsync(REWARDS_TOKEN_KEY);

test('pages are asked for in the colours that they know', () => {
  const colours = (widgets: readonly Parameters<typeof addressOf>[0][], mode: 'light' | 'dark') =>
    widgets.map((widget) => new URL(addressOf(widget, mode)).searchParams.get('color'));
  expect(colours(PARTNER_WIDGETS, 'dark')).toEqual(['black', 'dark', 'dark']);
  expect(colours(PARTNER_WIDGETS, 'light')).toEqual(['light', 'light', 'light']);
  expect(new Set(colours(MEMBER_WIDGETS, 'dark'))).toEqual(new Set(['dark']));
});

test('each page gets the token of this visit when it asks, though it asked before it came', async () => {
  const fetching = sandbox.faults.hold(TOKEN_PATH);
  open(PersonalLoyaltyRewardScreen);
  await fetching.arrived;
  expect(pages()).toHaveLength(1);
  await ask(0, WIDGETS);
  expect(told).toEqual([]);

  fetching.release();
  await waitFor(() => expect(pages()).toHaveLength(6));
  const token = await waitFor(async () => {
    const value = await storedToken();
    expect(value).toBeTruthy();
    return value!;
  });
  expect(told).toEqual([[pages()[0]!.source.uri, expect.stringContaining(`"${token}"`)]]);
  await ask(1, STORE);
  expect(told[1]).toEqual([pages()[1]!.source.uri, expect.stringContaining(`"${STORE}"`)]);
  expect(told).toHaveLength(2);
});

test('a failed token says so and is asked for again; one that comes after closing is not kept', async () => {
  sandbox.faults.set(TOKEN_PATH, { reply: { code: 200, data: {} }, times: 1 });
  open(LoyaltyRewardScreen);
  const [retry] = await screen.findAllByText('Retry');
  const before = await storedToken();
  const fetching = sandbox.faults.hold(TOKEN_PATH);
  fireEvent.press(retry!);
  await fetching.arrived;
  screen.unmount();
  fetching.release();

  // Its reply comes after the late one.
  await getIbWidgetToken();
  await expect(storedToken()).resolves.toBe(before);

  open(LoyaltyRewardScreen);
  await waitFor(() => expect(pages()).toHaveLength(3));
  await waitFor(async () => expect(await storedToken()).not.toBe(before));
});
