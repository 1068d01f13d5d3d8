import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { Provider } from 'react-redux';

import { OverlayHost } from '@/components/ui/Overlay';
import { copyText } from '@/core/copyToClipboard';
import { i18n } from '@/core/i18n';
import { containerRef, type RootParamList } from '@/core/navigation/navigationRef';
import { readClipboard } from '@/platform/clipboard';
import { getLaunchUrl, onLinkOpened } from '@/platform/links';
import { storage } from '@/platform/storage';
import { store } from '@/store';
import { connectStore } from '@/store/connect';
import { fetchAppReviewConfig } from '@/store/slice/AppReviewConfigSlice';
import { clearToken, setToken } from '@/store/slice/AuthSlice';

import { DeepLinkHandler } from './DeepLinkHandler';

jest.mock('@/platform/clipboard');
jest.mock('@/platform/links');

const PENDING = 'pendingNavigation_afterLogin';
const SCREENS = [
  'homeTabs',
  'login',
  'register',
  'followTradePage',
  'signalDetail',
  'pammDetail',
] as const;

const Stack = createNativeStackNavigator<RootParamList>();
const Empty = () => null;
const copied = jest.mocked(readClipboard);

/** In steps, so that what one timer starts may set the next. */
const wait = (time: number) =>
  act(async () => {
    for (let passed = 0; passed <= time; passed += 50) await jest.advanceTimersByTimeAsync(50);
  });
const routes = () =>
  containerRef.getRootState()?.routes.map(({ name, params }) => (params ? [name, params] : name));
const openLink = (url: string) =>
  act(async () => {
    const [listener] = jest.mocked(onLinkOpened).mock.lastCall ?? [];
    listener?.(url);
  });
/** Leads the app through states, such as "background". */
const pass = (...states: string[]) =>
  act(async () => {
    const listeners = jest.mocked(AppState.addEventListener).mock.calls.map(([, hear]) => hear);
    for (const state of states) listeners.forEach((hear) => hear(state as AppStateStatus));
  });
const signIn = () => act(async () => void store.dispatch(setToken('token')));
const setFollow = (follow_enabled: boolean) =>
  act(
    async () =>
      void store.dispatch(
        fetchAppReviewConfig.fulfilled(
          { features: { trade_enabled: true, follow_enabled }, source: 'remote' },
          '',
        ),
      ),
  );

async function start() {
  render(
    <Provider store={store}>
      <OverlayHost>
        <NavigationContainer ref={containerRef}>
          <Stack.Navigator>
            {SCREENS.map((name) => (
              <Stack.Screen key={name} name={name} component={Empty} />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </OverlayHost>
      <DeepLinkHandler />
    </Provider>,
  );
  await wait(0);
}

beforeAll(() => {
  jest.useFakeTimers();
  connectStore();
});

beforeEach(async () => {
  jest.spyOn(AppState, 'addEventListener').mockClear();
  jest.mocked(getLaunchUrl).mockResolvedValue(null);
  jest.mocked(onLinkOpened).mockReturnValue(() => {});
  copied.mockResolvedValue('');
  await storage.removeItems([PENDING, 'invite_code', 'promotion_full_url', 'lang']);
  store.dispatch(clearToken());
  // Past the quiet time that an earlier test left.
  await wait(60_000);
  await setFollow(true);
});

test('a visitor follows an invitation, and comes back to it after signing in', async () => {
  jest
    .mocked(getLaunchUrl)
    .mockResolvedValue('https://a.example/?action=pamm&uuid=7&referrer_code=R');
  await start();
  await wait(1200);
  fireEvent.press(screen.getByText('Invest Now'));
  await wait(0);
  const product = ['pammDetail', { pammId: '7', referrer_code: 'R' }];
  const stack = ['homeTabs', ['followTradePage', { type: 'PAMM' }], product];
  expect(routes()).toEqual(stack);

  act(() => containerRef.navigate('login'));
  await signIn();
  await wait(500);
  expect(routes()).toEqual(stack);
  expect(await storage.getItem(PENDING)).toBeNull();
  // The link that opened the app is not offered over the product.
  await wait(1500);
  expect(screen.queryByText('Invest Now')).toBeNull();
});

test('a product that a friend has shared opens from their link', async () => {
  await start();
  await openLink(
    'https://www.broker.example/copy-trading/qel-copy/all-signal/signal-details?uuid=S1',
  );
  await wait(200);
  fireEvent.press(screen.getByText('Follow Now'));
  await wait(0);
  expect(routes()?.at(-1)).toEqual(['signalDetail', { id: 'S1', referrer_code: null }]);
});

test.each([
  ['is unreadable', '{"screen":', true],
  ['names no product', '{"screen":"signalDetail","params":{}}', true],
  ['names a product that was switched off', '{"screen":"signalDetail","params":{"id":1}}', false],
])('a member whose stored navigation %s lands on the home tabs', async (_, entry, follow) => {
  await start();
  await setFollow(follow);
  act(() => containerRef.navigate('login'));
  await storage.setItem(PENDING, entry);
  await signIn();
  await wait(500);
  expect(routes()).toEqual(['homeTabs']);
  expect(await storage.getItem(PENDING)).toBeNull();
});

test('a copied invitation leads to the registration, with the code filled in', async () => {
  copied.mockResolvedValue(
    'App: https://store.example/app\nJoin me: https://www.broker.example/login/register?inviteCode=ABC.',
  );
  await start();
  await wait(700);
  fireEvent.press(screen.getByText('Register Now'));
  expect(routes()).toContainEqual(['register', { inviteCode: 'ABC', inviteCodeLocked: true }]);
  expect(await storage.getItem('promotion_full_url')).toBe(
    'https://www.broker.example/login/register?inviteCode=ABC',
  );

  // The same text is offered once.
  await wait(5000);
  expect(screen.queryByText('Register Now')).toBeNull();
});

test('a short link opens the registration itself, once for each code', async () => {
  const shortLink = (code: string) => `https://go.broker.example/x?deep_link_sub1=${code}`;
  const register = (inviteCode: string) => ['register', { inviteCode, inviteCodeLocked: true }];
  await start();
  await openLink(shortLink('ONE'));
  await wait(0);
  expect(routes()).toEqual(['homeTabs', register('ONE')]);

  await openLink(shortLink('TWO'));
  await wait(0);
  expect(routes()).toEqual(['homeTabs', register('TWO')]);

  act(() => containerRef.goBack());
  await openLink(shortLink('TWO'));
  await wait(0);
  expect(routes()).toEqual(['homeTabs']);
  await wait(3000);
  await openLink(shortLink('TWO'));
  await wait(0);
  expect(routes()).toEqual(['homeTabs', register('TWO')]);
});

test.each([
  'Tr0ub4dor&3 ref=x',
  'https://mail.example/?ref=x&campaign=Tr0ub4dor&token=Tr0ub4dor',
  'https://mail.example/login/register?inviteCode=x&token=Tr0ub4dor',
])('nothing private of %s is kept', async (text) => {
  copied.mockResolvedValue(text);
  await start();
  await wait(700);
  expect(copied).toHaveBeenCalled();
  expect(await storage.getItem('promotion_full_url')).toBeNull();
  expect(await storage.getItem('af_first_deeplink_context_v1')).not.toContain('Tr0ub4dor');
});

test('the link that opened the app is applied once, and offered until somebody follows it', async () => {
  const link = 'https://a.example/?action=pamm&uuid=7&lang=fr&invitation_code=ABC';
  jest.mocked(getLaunchUrl).mockResolvedValue(link);
  await start();
  await wait(1200);
  expect(await storage.getItems(['lang', 'invite_code'])).toEqual(['fr', 'ABC']);
  await act(() => i18n.changeLanguage('en'));
  fireEvent.press(screen.getByText('Maybe Later'));

  // Somebody registers with the invitation, and has chosen another language.
  await storage.setItem('lang', 'en');
  await storage.removeItem('invite_code');
  await signIn();
  await wait(1200);
  expect(await storage.getItems(['lang', 'invite_code'])).toEqual(['en', null]);
  fireEvent.press(screen.getByText('Invest Now'));
  await setFollow(false);
  await setFollow(true);
  await wait(1200);
  expect(screen.queryByText('Invest Now')).toBeNull();
});

test('a copied link to the product on screen, or one that waits for the sign-in, is not offered', async () => {
  copied.mockResolvedValue('https://a.example/copy-trading/qel-copy/x?uuid=31');
  await storage.setItem(PENDING, '{"screen":"signalDetail","params":{"id":31}}');
  await start();
  await wait(700);
  expect(screen.queryByText('Follow Now')).toBeNull();

  await storage.removeItem(PENDING);
  await signIn();
  act(() => containerRef.navigate('signalDetail', { id: 32 }));
  copied.mockResolvedValue('https://a.example/copy-trading/qel-copy/x?uuid=32');
  await pass('background', 'active');
  await wait(700);
  expect(screen.queryByText('Follow Now')).toBeNull();
});

test('who copies a link in the app is not invited to follow it', async () => {
  const link = 'https://a.example/copy-trading/qel-copy/x?uuid=33';
  await start();
  await signIn();
  for (const isOwn of [true, false]) {
    await copyText(isOwn ? link : 'something else');
    copied.mockResolvedValue(link);
    await pass('background', 'active');
    await wait(700);
    expect(screen.queryByText('Follow Now') !== null).toBe(!isOwn);
  }
});

test('the clipboard is read at the start and after a visit to another app, not after a question of the phone', async () => {
  copied.mockClear();
  await start();
  await wait(700);
  await pass('inactive', 'active');
  await signIn();
  await wait(700);
  expect(copied).toHaveBeenCalledTimes(1);
  await pass('inactive', 'background', 'active', 'inactive', 'active');
  await wait(700);
  expect(copied).toHaveBeenCalledTimes(2);
});

test('a refused clipboard forgets what waited', async () => {
  await storage.setItems({ invite_code: 'ABC', [PENDING]: '{}' });
  copied.mockRejectedValue(new Error('Permission DENIED'));
  await start();
  await wait(500);
  expect(await storage.getItems(['invite_code', PENDING])).toEqual([null, null]);
});

test('a link switches the language, unless it names none', async () => {
  await start();
  await openLink('https://a.example/?lang=fr');
  await waitFor(async () => expect(await storage.getItem('lang')).toBe('fr'));
  await openLink('https://a.example/?lang=xx%0D%0AX-Header:1');
  await wait(200);
  expect(await storage.getItem('lang')).toBe('fr');
  await openLink('https://a.example/?lang=en-GB');
  await waitFor(async () => expect(await storage.getItem('lang')).toBe('en'));
});

test('nothing is offered while a sign-out settles, nor a registration to a member', async () => {
  await start();
  await signIn();
  await openLink('https://a.example/login/register?inviteCode=ABC');
  await wait(200);
  expect(screen.queryByText('Register Now')).toBeNull();

  act(() => void store.dispatch(clearToken()));
  await wait(4000);
  await openLink('https://a.example/?action=qelcopy&uuid=1');
  await wait(200);
  expect(screen.queryByText('Follow Now')).toBeNull();
  await wait(1000);
  await openLink('https://a.example/?action=qelcopy&uuid=1');
  await wait(200);
  fireEvent.press(screen.getByText('Maybe Later'));
  expect(screen.queryByText('Follow Now')).toBeNull();
});
