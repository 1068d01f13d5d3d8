import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'react-native';

import { globalDialogs } from '@/components/dialogs/globalDialogs';
import { containerRef } from '@/core/navigation/navigationRef';
import { openOutside } from '@/platform/links';
import { store } from '@/store';
import { clearToken } from '@/store/session';
import { updateCurrentAccount } from '@/store/slice/AccountSlice';
import { trade } from '@/store/trading/useTrade';
import { webSocketManager } from '@/store/trading/webSocketManager';
import { runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';

import { HomeCards } from './HomeCards';

jest.mock('@/platform/links');

const SAFETY = '/api/member/safety_guarantee_tip_info';
const BANNERS = '/api/campaign/banner_list';
const OPENED = ['login', 'confirmDeposit', 'withdraw', 'report', 'agreementsDetails', 'trade'];

const Stack = createNativeStackNavigator();
const dialogs = {
  account: jest.spyOn(globalDialogs.account, 'open').mockReturnValue(true),
  kyc: jest.spyOn(globalDialogs.kyc, 'open').mockReturnValue(true),
};
jest.spyOn(webSocketManager, 'updateAccount').mockResolvedValue();
const asked: string[] = [];

const missing = new Set<string>();
jest
  .spyOn(Image, 'getSize')
  .mockImplementation(
    async (uri: string, tell?: (width: number, height: number) => void, fail?) => {
      if (missing.has(new URL(uri).search)) fail?.(new Error('No picture'));
      else tell?.(351, 72);
      return { width: 351, height: 72 };
    },
  );

runSandbox('perFile', (line) => asked.push(line));
beforeEach(() => {
  jest.clearAllMocks();
  asked.length = 0;
});

const cards = (reloads = 0) => (
  <NavigationContainer ref={containerRef}>
    <Stack.Navigator>
      <Stack.Screen name="home">{() => <HomeCards reloads={reloads} />}</Stack.Screen>
      {OPENED.map((name) => (
        <Stack.Screen key={name} name={name}>
          {() => null}
        </Stack.Screen>
      ))}
    </Stack.Navigator>
  </NavigationContainer>
);

async function openAs(name: string) {
  await signIn(name);
  const view = render(cards(), { wrapper: TestRoot });
  await act(async () => trade.updateAccount());
  return view;
}

const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));
const route = () => containerRef.getCurrentRoute();
const timesAsked = (path: string) => asked.filter((line) => line.endsWith(path)).length;

test('visitors are asked to sign in, whatever they press', async () => {
  await act(clearToken);
  render(cards(), { wrapper: TestRoot });
  for (const text of ['Login', 'Quick Trade', 'Refer & Earn', 'Report Center']) {
    await press(text);
    expect(route()?.name).toBe('login');
    await act(async () => containerRef.goBack());
  }
  expect(screen.queryByText('Deposit')).toBeNull();
  expect(asked).toEqual([]);
});

test('the card pays into the account that it shows, also when another server gave the same login', async () => {
  await openAs('trader');
  await screen.findByText(/^\$ 10,/);
  expect(screen.getByText('--')).toBeOnTheScreen();
  await press('Deposit');
  const account = { value: '8010010', server_id: '101', currency: 'USD' };
  expect(route()).toMatchObject({ name: 'confirmDeposit', params: { account } });
  await act(async () => containerRef.goBack());

  const change = (to: object) =>
    act(async () => {
      store.dispatch(updateCurrentAccount(to));
      // Views hear of it with the next frame.
      await new Promise(requestAnimationFrame);
    });
  await change({ server_id: 102, real: 0, currency: 'XAU', balance: '1234.565' });
  expect(screen.getByText('XAU 1,234.57')).toBeOnTheScreen();
  expect(screen.queryByText('Withdraw')).toBeNull();
  await press('Deposit');
  expect(screen.getByText('ID:8010010')).toBeOnTheScreen();
  expect(route()?.name).toBe('home');
  await change({ server_id: 101, real: 1 });
  expect(screen.queryByText('ID:8010010')).toBeNull();
});

test('no step is open for a member of whom nothing is known', async () => {
  sandbox.faults.set(SAFETY, { reply: { code: 200, data: [] } });
  await openAs('newcomer');
  await act(async () => void (await trade.checkAuth())); // answered after it
  expect(screen.queryByText(/steps left/)).toBeNull();
  expect(screen.queryByText('Start Live Trading')).toBeNull();
});

test('the cards load once for a sign-in, and anew for another account', async () => {
  await openAs('trader');
  await screen.findByText(/^\$ 10,/);
  await waitFor(() => expect([SAFETY, BANNERS].map(timesAsked)).toEqual([1, 1]));
  await act(async () => void store.dispatch(updateCurrentAccount({ server_id: 102 })));
  await waitFor(() => expect([SAFETY, BANNERS].map(timesAsked)).toEqual([2, 2]));
});

test.each([
  ['who has never deposited is told how to begin', { data: { first_pay_time: 0 } }, 1, 0],
  ['who has may create one', { data: { first_pay_time: 1_700_000_000 } }, 0, 1],
  ['who cannot be told hears why', { code: 403, message: 'Later' }, 0, 1],
])('quick trade without an account: %s', async (_, reply, inDialog, inToast) => {
  await openAs('newcomer');
  sandbox.faults.set(SAFETY, { reply: { code: 200, ...reply } });
  await press('Quick Trade');
  await waitFor(() => expect(dialogs.account).toHaveBeenCalledTimes(inDialog));
  await waitFor(() => expect(toasts).toHaveLength(inToast));
  expect(route()?.name).toBe('home');
});

test('an answer to quick trade that comes after the member has left opens nothing', async () => {
  await openAs('newcomer');
  await waitFor(() => expect(timesAsked(SAFETY)).toBeGreaterThan(0));
  const held = sandbox.faults.hold(SAFETY);
  await press('Quick Trade');
  await act(() => held.arrived);
  await press('Report Center');
  held.release();
  // Answered after it.
  await act(async () => void (await trade.checkAuth()));
  expect(dialogs.account).not.toHaveBeenCalled();
});

test('an agreement is signed by those alone whose verification has begun', async () => {
  const agreement = { ib_type_text: 'IB', ib_pdf_url: 'https://a.example', ib_agreement_uuid: 'u' };
  const data = { has_real_mt_account: 1, has_ib_apply: 1, kyc_expired_time: 1, ...agreement };
  sandbox.faults.set(SAFETY, { reply: { code: 200, data } });
  const view = await openAs('partner');
  await screen.findByText('Sign Now');
  await press('Sign Now');
  expect(dialogs.kyc).toHaveBeenCalledTimes(1);
  view.unmount();

  sandbox.faults.set(SAFETY, { reply: { code: 200, data: { ...data, kyc_status: '0' } } });
  await openAs('partner');
  await screen.findByText('Sign Now');
  await press('Sign Now');
  const params = { status: 1, type_text: 'IB', url: 'https://a.example', uuid: 'u' };
  expect(route()).toMatchObject({ name: 'agreementsDetails', params });
});

test('banners open their address, and are away while the tab reloads or when that fails', async () => {
  const view = await openAs('trader');
  const banners = () => screen.queryAllByRole('link', { includeHiddenElements: true });
  await waitFor(() => expect(banners()).toHaveLength(2));
  jest.mocked(openOutside).mockRejectedValue(new Error('No browser'));
  await act(async () => banners().forEach((banner) => fireEvent.press(banner)));
  expect(jest.mocked(openOutside).mock.calls).toEqual([['https://example.com/spreads']]);

  const held = sandbox.faults.hold(BANNERS);
  view.rerender(cards(1));
  await act(() => held.arrived);
  expect(banners()).toEqual([]);
  // One without its picture takes no room.
  missing.add('?name=friends');
  held.release();
  await waitFor(() => expect(banners()).toHaveLength(1));
  sandbox.faults.set(BANNERS, { reply: { code: 5, message: 'Later' } });
  view.rerender(cards(2));
  await waitFor(() => expect(toasts).toEqual(['Later']));
  expect(banners()).toEqual([]);
});
