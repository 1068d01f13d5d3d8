/*
 * Drives one sign-in flow against a sandboxed broker and judges it by its effects: who the store
 * says is signed in, where navigation was sent and which toasts were shown. The visitor's part in
 * between is played by two mocked prompts, which the tests script themselves. Faults set on a
 * request path replace, delay or drop the broker's reply. The flow is shared by the tests, so each
 * attempt has to come to its end, or be abandoned, before the next test starts. The Google tests
 * add a fake native module and otherwise go through the same run.
 */
import { setAdminResetPassword } from '@/core/api/memberApi';
import { getSecurityPolicy, sendRiskCode, submitRiskCode } from '@/core/api/securityApi';
import { appEvents, showLoading } from '@/core/events';
import { changeLanguage } from '@/core/i18n';
import { NavigationService } from '@/core/navigation/NavigationService';
import { readParams } from '@/core/navigation/param';
import { ROUTE_PARAMS } from '@/core/navigation/routeParams';
import { loadGoogleSignIn } from '@/platform/googleSignIn';
import { storage } from '@/platform/storage';
import { getRememberedLoginAccounts } from '@/shared/security/rememberedAccounts';
import { store } from '@/store';
import { clearToken } from '@/store/session';
import { clearConfig } from '@/store/slice/ConfigSlice';
import { letPass, runSandbox, sandbox, toasts } from '@/testing/sandbox';

import { createSignInFlow, type Account, type SignInPrompts } from './signInFlow';

// Jest hoists this above the imports, so the flow gets the mock as well. The Google tests decide
// what loadGoogleSignIn gives.
jest.mock('@/platform/googleSignIn');

const PENDING = 'pendingNavigation_afterLogin';

/**
 * Follows the overlay events as a flag, not a count: two shows in a row are undone by one hide,
 * which matters when both a prompt and the flow show the overlay.
 */
let isLoading = false;
const reset = jest.spyOn(NavigationService, 'reset').mockReturnValue();
const prompts: jest.Mocked<SignInPrompts> = { verifyDevice: jest.fn(), replacePassword: jest.fn() };
const flow = createSignInFlow();

const byEmail = (accountValue: string): Account => ({ loginType: 'email', accountValue });
/**
 * Resolves on a refusal too, because the flow catches failures and turns them into toasts. Tests
 * therefore look at the store and the toasts, not for a rejection.
 */
const signIn = (account: Account | string, password = 'Demo1234', isRemembered = true) =>
  flow.withPassword(
    { account: typeof account === 'string' ? byEmail(account) : account, password, isRemembered },
    prompts,
  );
const signedIn = () => store.getState().auth.userInfo?.email;

/** Proves the new device with the code that the member receives. */
async function verifyByCode({ security_code }: { security_code: string }, account: Account) {
  const headers = { identifierId: account.accountValue, channel: '2' };
  const { data } = await getSecurityPolicy({ security_code, credential_type: '-1' }, headers);
  const key = { security_code, passage_key: data.passage_key };
  const verification_type = 'email_validate';
  await sendRiskCode({ ...key, verification_type }, headers);
  const verification_code = sandbox.broker.codes.sent[0]?.code ?? '';
  await submitRiskCode({ ...key, verification_type, verification_code }, headers);
  // The key came with the policy, before the code was submitted. The flow sends it along when it
  // repeats the login.
  return data.passage_key;
}

/**
 * The flow repeats the login with the password returned here, so it must be the one that was just
 * set.
 */
async function replacePassword(reset_token: string) {
  const password = 'MyOwn1';
  await setAdminResetPassword({ reset_token, password, password_confirmation: password });
  return password;
}

runSandbox('perFile');
// Toasts are compared word for word, so the language is fixed first.
beforeAll(async () => {
  await changeLanguage('en');
  appEvents.on('SHOW_LOADING', () => (isLoading = true));
  appEvents.on('HIDE_LOADING', () => (isLoading = false));
});
beforeEach(async () => {
  // Forgets calls but keeps implementations: the stubbed navigation stays stubbed, and a prompt
  // scripted by an earlier test still answers unless a test scripts it anew.
  jest.clearAllMocks();
  await clearToken();
  await storage.removeItems([PENDING, 'rememberedLoginAccounts:email', 'guideCompleted']);
});
// An overlay left open by any path, refusals and abandoned attempts included, fails the test that
// left it.
afterEach(() => expect(isLoading).toBe(false));

test('a member comes in by e-mail or phone, and is remembered if they like', async () => {
  await signIn('Trader@demo.example');
  expect(signedIn()).toBe('trader@demo.example');
  expect(reset).toHaveBeenCalledWith('homeTabs');
  expect(store.getState().auth.showKycGuide).toBe(true);
  await signIn('partner@demo.example', 'Demo1234', false);
  // For arrays toMatchObject compares the length too, so this also proves that the partner, who
  // declined, was not stored.
  expect(await getRememberedLoginAccounts('email')).toMatchObject([
    { accountValue: 'trader@demo.example' },
  ]);
  // Goes out as phone "+447700900123" with d_code "44", and belongs to the same member as the
  // e-mail address above.
  await signIn({ loginType: 'phone', countryCode: '44', accountValue: '7700900123' });
  expect(signedIn()).toBe('trader@demo.example');
  expect(toasts).toEqual([]);
});

test('what waits for the sign-in is left to be opened, however slow the profile is', async () => {
  await storage.setItem(PENDING, '{"screen":"signalDetail","params":{"id":1}}');
  sandbox.faults.set('/api/member/info', { delay: 100 });
  // Plays the reader of the waiting screen, who takes the key away at the first change of the
  // store. A look at the key made only after the slow profile would find it gone and reset to the
  // home tabs.
  const unsubscribe = store.subscribe(() => void storage.removeItem(PENDING));
  await signIn('trader@demo.example');
  unsubscribe();
  expect(signedIn()).toBe('trader@demo.example');
  expect(reset).not.toHaveBeenCalled();
});

test('a new device is let in with the key of its verification, which shows that it loads', async () => {
  let isSeenLoading = false;
  prompts.verifyDevice.mockImplementation(async (challenge, account) => {
    showLoading();
    const key = await verifyByCode(challenge, account);
    // The flow hides its overlay before it opens the prompt, so what is seen here is the prompt's
    // own. It would be false if the flow hid the overlay while the prompt was working.
    isSeenLoading = isLoading;
    return key;
  });
  await signIn('traveller@demo.example');
  expect(signedIn()).toBe('traveller@demo.example');
  expect(isSeenLoading).toBe(true);
  expect(toasts).toEqual([]);
});

test('a challenge without passkeys is one all the same', async () => {
  prompts.verifyDevice.mockImplementation(async () => null);
  // The credential arrives as an empty object where a list is expected. The flow brings it into
  // form, so the prompt gets [] instead.
  const data = { security_code: 'new_device_login', credential: {} };
  sandbox.faults.set('/api/pub/login', { reply: { code: 10086, message: 'Verify', data } });
  await signIn('trader@demo.example');
  expect(prompts.verifyDevice).toHaveBeenCalledWith({ ...data, credential: [] }, expect.anything());
});

test('after an administrator’s reset the member comes in with the password they chose', async () => {
  prompts.replacePassword.mockImplementation(replacePassword);
  await signIn('reset@demo.example');
  expect(signedIn()).toBe('reset@demo.example');
});

// Each prompt serves once in a run, and the answers add up: the repeat after the second prompt
// carries both the new password and the passage key. This must hold in either order.
test.each([
  ['password', undefined],
  ['device', { code: 10086, data: { security_code: 'new_device_login' } }],
])('a new password and a new device may both be asked for, the %s first', async (first, reply) => {
  const member = sandbox.broker.addMember(`${first}.first@demo.example`, {
    gate: 'temporaryPassword',
    authenticatorSecret: 'guards new devices',
  });
  prompts.verifyDevice.mockImplementation(async () => letPass(member, 'new_device_login'));
  prompts.replacePassword.mockImplementation(replacePassword);
  // Only the first request gets this reply. The next one reaches the broker itself, which then
  // asks for the new password.
  if (reply) sandbox.faults.set('/api/pub/login', { reply, times: 1 });
  await signIn(member.email);
  expect([signedIn(), toasts]).toEqual([member.email, []]);
});

test('an approval that comes late reaches no newer sign-in', async () => {
  let approve = (_: string) => {};
  // Resolves once the prompt is open. Only then has the first run stopped being busy; a second
  // sign-in started earlier would be ignored as a double press.
  const asked = new Promise<void>((resolve) =>
    prompts.verifyDevice.mockImplementation(() => {
      resolve();
      return new Promise((answer) => (approve = answer));
    }),
  );
  sandbox.broker.addMember('late@demo.example', { gate: 'newDevice' });
  const late = signIn('late@demo.example');
  await asked;
  await signIn('trader@demo.example');
  // Set after the newer sign-in is through, as a trap: if the late approval still led to a login
  // request, its refusal would show up in the toasts.
  sandbox.faults.set('/api/pub/login', { reply: { code: 1, message: 'Asked again' } });
  approve('key');
  await late;
  expect(signedIn()).toBe('trader@demo.example');
  expect(toasts).toEqual([]);
});

test('a second press before the overlay is there asks nothing again', async () => {
  const grant = jest.spyOn(sandbox.broker, 'signIn');
  // The first call marks the flow busy before it awaits anything, so the second returns at once,
  // even within the same tick.
  await Promise.all([signIn('trader@demo.example'), signIn('trader@demo.example')]);
  expect(grant).toHaveBeenCalledTimes(1);
});

test('a reply for a screen that is gone lets nobody in', async () => {
  // Keeps the reply away long enough for the screen to be abandoned first.
  sandbox.faults.set('/api/pub/login', { delay: 50 });
  const late = signIn('trader@demo.example');
  flow.abandon();
  await late;
  expect(store.getState().auth.isLoggedIn).toBe(false);
});

test.each([
  ['a wrong password', {}, ['Wrong account or password']],
  ['a locked account, which has its dialog', { code: -9, message: 'Locked' }, []],
  ['a code that the request layer is silent on', { code: 403, message: 'No' }, ['No']],
  ['a second wish for a verification', { code: 10086, message: 'Verify', data: {} }, ['Verify']],
  ['a new device without its challenge', { code: 10086, message: 'Not here' }, ['Not here']],
  ['a reset without its token', { code: 10096, message: 'Reset it', data: {} }, ['Reset it']],
  ['no tokens', { code: 200, data: null }, ['Login processing failed, please try again']],
])('a refusal is told once: %s', async (_, reply, told) => {
  // Only the row with code 10086 and data {} gets this far. Its fault has no limit, so the repeat
  // with the key is refused alike, and that second refusal is the one told.
  prompts.verifyDevice.mockImplementation(async () => 'key');
  // The row without a code sets no fault: there the broker itself refuses the password.
  if ('code' in reply) sandbox.faults.set('/api/pub/login', { reply });
  await signIn('trader@demo.example', 'wrong!');
  expect(toasts).toEqual(told);
  expect(store.getState().auth.isLoggedIn).toBe(false);
});

test.each([
  ['the tokens', 'access_token', ['Login processing failed, please try again']],
  ['the account', 'rememberedLoginAccounts:email', []],
])('a phone that cannot store %s', async (_, key, told) => {
  const { setItem } = storage;
  const setItems = jest.spyOn(storage, 'setItems');
  const full = Promise.reject(new Error('full'));
  // The rejection exists before anyone awaits it. Without this handler it would count as
  // unhandled.
  full.catch(() => {});
  if (key === 'access_token') setItems.mockReturnValueOnce(full);
  storage.setItem = (name, value) => (name === key ? full : setItem(name, value));
  await signIn('trader@demo.example');
  storage.setItem = setItem;
  setItems.mockRestore();
  expect(toasts).toEqual(told);
  // Without stored tokens nobody gets in. A failure to remember the account is swallowed by
  // allSettled, so the member still reaches the home tabs.
  expect(reset).toHaveBeenCalledTimes(told.length ? 0 : 1);
});

describe('with Google', () => {
  const google = {
    hasPlayServices: jest.fn(async () => true),
    configure: jest.fn(),
    signOut: jest.fn<Promise<unknown>, []>(),
    signIn: jest.fn(),
    clearCachedAccessToken: jest.fn(async () => {}),
  };
  const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue();
  const failed = 'Login failed, please try again';
  const identity = {
    type: 'success',
    data: { idToken: 'token', user: { email: 'me@google.example' } },
  };
  // Tests below replace these answers for good, and clearing mocks does not bring them back. The
  // Play services check is overridden for one call only, so it needs no renewal.
  beforeEach(() => {
    jest.mocked(loadGoogleSignIn).mockResolvedValue(google);
    // Signing out fails by default, and choosing an account has to work all the same.
    google.signOut.mockRejectedValue(new Error('nobody is signed in'));
    google.signIn.mockResolvedValue(identity);
  });

  test('an identity leads to the choice of a member, and then signs that member in', async () => {
    await flow.withGoogle();
    const bind_id = 'google:me@google.example';
    const params = { email: 'me@google.example', platform: 'google', bind_id };
    expect(navigate).toHaveBeenCalledWith('thirdParty', params);
    expect(google.clearCachedAccessToken).toHaveBeenCalledWith('token');

    // Ties the Google address to a member, so the same identity that led to the form before now
    // signs in, with a greeting.
    const [member] = sandbox.broker.members;
    if (member) member.googleEmail = 'me@google.example';
    await flow.withGoogle();
    expect([signedIn(), toasts]).toEqual(['trader@demo.example', ['Login successful']]);
  });

  test('the visitor chooses the account each time', async () => {
    const choices = ['first@google.example', 'second@google.example'];
    // Android asks only while no account is signed in.
    let current: string | undefined;
    google.signOut.mockImplementation(async () => (current = undefined));
    google.signIn.mockImplementation(async () => {
      // Takes the next choice only when nobody is signed in. Without a sign-out before the second
      // attempt, the first address would come back.
      current ??= choices.shift();
      return { type: 'success', data: { idToken: 'token', user: { email: current } } };
    });
    await flow.withGoogle();
    await flow.withGoogle();
    expect(navigate.mock.calls).toMatchObject([
      ['thirdParty', { email: 'first@google.example' }],
      ['thirdParty', { email: 'second@google.example' }],
    ]);
  });

  test('the ids of the app are asked for again after a start without them', async () => {
    store.dispatch(clearConfig());
    const path = '/api/comm/app_info';
    // Drops one request for the ids, so the first attempt ends before Google is asked, and the
    // second has to fetch them anew.
    sandbox.faults.set(path, { drop: true, times: 1 });
    await flow.withGoogle();
    expect(toasts.at(-1)).toBe(failed);
    expect(google.signIn).not.toHaveBeenCalled();

    const clientIds = { webClientId: 'web', iosClientId: 'ios' };
    sandbox.faults.set(path, { reply: { code: 200, message: '', data: clientIds } });
    await flow.withGoogle();
    expect(google.configure).toHaveBeenCalledWith(clientIds);
    expect(google.signIn).toHaveBeenCalledTimes(1);
  });

  test('an empty token signs nobody in, and an identity with a number reaches its form', async () => {
    const data = { access_token: '', email: 'me@google.example', bind_id: 7 };
    sandbox.faults.set('/api/third/google_check', { reply: { code: 200, data } });
    await flow.withGoogle();
    const [route, params] = navigate.mock.lastCall ?? [];
    expect(route).toBe('thirdParty');
    // Reads the parameters as the screen's route defines them: a numeric id must survive just as
    // the text ids do.
    expect(readParams(ROUTE_PARAMS.thirdParty, params)).toMatchObject({ bind_id: 7 });
    expect(store.getState().auth.isLoggedIn).toBe(false);
  });

  // Each row changes one answer of the fake module. An undefined text means silence, as when the
  // user backs out.
  test.each([
    ['it is not there', () => jest.mocked(loadGoogleSignIn).mockResolvedValue(undefined), failed],
    [
      'the phone lacks its services',
      () => google.hasPlayServices.mockRejectedValueOnce(new Error('none')),
      'Your device does not currently support Google login',
    ],
    ['it fails', () => google.signIn.mockRejectedValue({}), failed],
    [
      'the build is misconfigured',
      () => google.signIn.mockRejectedValue(new Error('No clientID')),
      'Google 登录配置错误，请联系开发者',
    ],
    ['the user backs out', () => google.signIn.mockResolvedValue({ type: 'cancelled' }), undefined],
  ])('the user hears when %s', async (_, arrange, told) => {
    arrange();
    await flow.withGoogle();
    expect(toasts).toEqual(told ? [told] : []);
  });
});
