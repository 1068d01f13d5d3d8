import AsyncStorage from '@react-native-async-storage/async-storage';

import { i18n } from '@/core/i18n';
import { TRADE_MODE } from '@/core/trading/constants';
import { REWARDS_TOKEN_KEY } from '@/platform/rewardsTokenKey';
import { storage } from '@/platform/storage';
import { memberOf, runSandbox, sandbox, signIn } from '@/testing/sandbox';

import { restoreTokens } from './persistence';
import { clearToken, forceUpdateUserInfo, isTokenExpired, setToken } from './session';
import { selectTradeMode, setTradeMode } from './slice/AccountSlice';
import { fetchAppReviewConfig } from './slice/AppReviewConfigSlice';
import { setBanTime } from './slice/AuthSlice';
import { fetchFollowSettings } from './slice/FollowSettingSlice';
import { initLanguage, selectCurrentLanguageName, setLanguage } from './slice/LanguageSlice';

import { persistor, store } from './index';

runSandbox('perFile');

test('the stored login state holds no token, and gets it back from the secure store', async () => {
  await signIn('trader');
  await persistor.flush();
  const stored = await storage.getItem('persist:auth');
  expect(stored).toContain('isLoggedIn');
  expect(stored).not.toMatch(/token/i);

  const token = await storage.getItem('access_token');
  await expect(restore({ isLoggedIn: true })).resolves.toMatchObject({ token, isLoggedIn: true });
});

const restore = (state: object) =>
  restoreTokens({ ...state, _persist: { version: -1, rehydrated: true } }, -1);

test('half a login is none', async () => {
  await signIn('trader');
  await expect(restore({ isLoggedIn: false })).resolves.toMatchObject({ isLoggedIn: false });
  await expect(storage.getItems(['access_token', 'refresh_token'])).resolves.toEqual([null, null]);
  const left = { userInfo: { id: 1 }, token: 'A', refreshToken: 'R' };
  await expect(restore({ isLoggedIn: true, ...left })).resolves.toMatchObject({
    isLoggedIn: false,
    userInfo: null,
    token: null,
    refreshToken: null,
  });
});

test.each([
  ['one failure of the secure store changes nothing', 1, true],
  ['where it stays closed, the member is signed out', 9, false],
])('%s', async (_, failures, isKnown) => {
  await signIn('trader');
  const getItems = jest.spyOn(storage, 'getItems');
  for (let i = 0; i < failures; i += 1) getItems.mockRejectedValueOnce(new Error('locked'));
  const removeItems = jest.spyOn(storage, 'removeItems').mockRejectedValue(new Error('locked'));
  await expect(restore({ isLoggedIn: true })).resolves.toMatchObject({ isLoggedIn: isKnown });
  getItems.mockRestore();
  removeItems.mockRestore();
});

test('of two reloads of a profile the newest counts', async () => {
  const member = await signIn('trader');
  const older = sandbox.faults.hold('/api/member/info');
  const reloads = [forceUpdateUserInfo()];
  await older.arrived;
  member.nickname = 'Newest';
  reloads.push(forceUpdateUserInfo());
  await reloads[1];
  member.nickname = 'Older';
  older.release();
  await expect(reloads[0]).resolves.toMatchObject({ nickname: 'Newest' });
  expect(store.getState().auth.userInfo?.nickname).toBe('Newest');
});

test('a profile that arrives after the sign-out is dropped', async () => {
  await signIn('trader');
  const reply = sandbox.faults.hold('/api/member/info');
  const profile = forceUpdateUserInfo();
  await reply.arrived;
  await clearToken();
  reply.release();
  await expect(profile).resolves.toBe(false);
  expect(store.getState().auth.userInfo).toBeNull();
});

test('signing out forgets the member and keeps the bans', async () => {
  await signIn('trader');
  store.dispatch(setBanTime(60));
  await storage.setItem(REWARDS_TOKEN_KEY, 'rewards');
  expect(store.getState().auth.userInfo?.email).toBe('trader@demo.example');
  await clearToken();
  expect(store.getState().auth).toMatchObject({ isLoggedIn: false, userInfo: null, banTime: 60 });
  const left = await storage.getItems(['access_token', 'userInfo', REWARDS_TOKEN_KEY]);
  expect(left).toEqual([null, null, null]);
  await expect(forceUpdateUserInfo()).resolves.toBe(false);
});

test('a full phone forgets the member all the same, and knows nobody when it starts again', async () => {
  await signIn('trader');
  const { setItem, removeItem } = AsyncStorage;
  const fail = () => Promise.reject(new Error('full'));
  Object.assign(AsyncStorage, { setItem: fail, removeItem: fail });
  await expect(clearToken()).rejects.toThrow('full');
  expect(store.getState().auth).toMatchObject({ isLoggedIn: false, userInfo: null });
  await expect(setToken(sandbox.broker.signIn(memberOf('partner')))).rejects.toThrow('full');
  Object.assign(AsyncStorage, { setItem, removeItem });
  // What the first member left there was not removed.
  await expect(restore({ isLoggedIn: true })).resolves.toMatchObject({ isLoggedIn: false });
});

test('a token counts as expired five minutes early', async () => {
  const now = Math.floor(Date.now() / 1000);
  await storage.setItem('token_expire_time', String(now + 1000));
  await expect(isTokenExpired()).resolves.toBe(false);
  await storage.setItem('token_expire_time', String(now + 299));
  await expect(isTokenExpired()).resolves.toBe(true);
});

test('switches that the server words wrongly stay on, and are read once', async () => {
  const path = '/api/pub/app_review_config';
  sandbox.faults.set(path, {
    reply: { code: 200, data: { features: { trade_enabled: 0, follow_enabled: true } } },
  });
  await store.dispatch(fetchAppReviewConfig());
  expect(store.getState().appReviewConfig).toEqual({
    features: { trade_enabled: true, follow_enabled: true },
    source: 'default',
    status: 'ready',
  });
  sandbox.faults.clear();
  await store.dispatch(fetchAppReviewConfig());
  expect(store.getState().appReviewConfig.source).toBe('default');
});

test.each([
  ['fails', { code: 5, message: 'later' }, 'later'],
  ['brings nothing', { code: 200, data: null }, null],
])('a reload of the follow settings that %s keeps the last ones', async (_, reply, error) => {
  await store.dispatch(fetchFollowSettings());
  sandbox.faults.set('/api/pub/get_follow_setting', { reply, times: 1 });
  await store.dispatch(fetchFollowSettings());
  expect(store.getState().followSetting).toMatchObject({ data: { follow_open: 1 }, error });
});

test('the language is applied, stored, and English where it has no texts', async () => {
  await storage.setItem('lang', 'la');
  await store.dispatch(initLanguage());
  await expect(storage.getItem('lang')).resolves.toBe('en');
  await store.dispatch(setLanguage('de'));
  expect(i18n.t('common:cancel')).toBe('Cancel');
  expect(selectCurrentLanguageName(store.getState())).toBe('Deutsch');
});

test('a trade mode stays when its member leaves, and counts for nobody else', async () => {
  const { QUICK, STANDARD } = TRADE_MODE;
  const modeOf = async (who: string) => {
    await signIn(who);
    return selectTradeMode(store.getState());
  };
  await clearToken();
  // From a time when nobody noted whose it was.
  store.dispatch(setTradeMode(QUICK));
  expect([await modeOf('trader'), await modeOf('partner')]).toEqual([QUICK, STANDARD]);
  await clearToken();
  expect(selectTradeMode(store.getState())).toBe(STANDARD);
  expect(await modeOf('trader')).toBe(QUICK);
  await persistor.flush();
  expect(await storage.getItem('persist:account')).toContain('choiceOwners');

  await signIn('partner');
  store.dispatch(setTradeMode(QUICK));
  expect([await modeOf('partner'), await modeOf('trader')]).toEqual([QUICK, STANDARD]);
});
