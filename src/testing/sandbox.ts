import { act } from '@testing-library/react-native';

import { appEvents, type InfoDialogPayload } from '@/core/events';
import { connectClient, updateBaseURL } from '@/core/http/client';
import { connectNavigation } from '@/core/navigation/navigationRef';
import { DEFAULT_APP_REVIEW_FEATURES } from '@/core/navigation/rules';
import { setToastTarget } from '@/core/toast';
import { store } from '@/store';
import { forceUpdateUserInfo, getLogin, setToken } from '@/store/session';

import type { Account, Deal } from '../../sandbox/book/records';
import type { Member } from '../../sandbox/broker';
import { startSandbox, type Sandbox } from '../../sandbox/server';

/** The broker's server of the test that runs. */
export let sandbox: Sandbox;

/** What toasts have told the member in this test. */
export const toasts: string[] = [];

/** What dialogs with a single button have told them. */
export const infos: InfoDialogPayload[] = [];
appEvents.on('SHOW_INFO_DIALOG', (info) => void infos.push(info));

/**
 * Connects the app to a sandbox: a new one for each test, or one that all tests of the file share.
 * `log` hears of every request.
 */
export function runSandbox(life: 'perTest' | 'perFile', log?: (line: string) => void): void {
  const isShared = life === 'perFile';
  (isShared ? beforeAll : beforeEach)(async () => {
    // Lists of accounts stay short enough to show all of them.
    sandbox = await startSandbox({ onRequest: log, hasCopied: false });
    updateBaseURL(sandbox.url);
    connectClient({ getLogin });
    connectNavigation({
      getFeatures: () => DEFAULT_APP_REVIEW_FEATURES,
      isLoggedIn: () => store.getState().auth.isLoggedIn,
    });
    setToastTarget({ add: ({ message }) => void toasts.push(message), remove() {} });
  });
  beforeEach(() => {
    toasts.length = infos.length = 0;
    sandbox.faults.clear();
  });
  (isShared ? afterAll : afterEach)(() => sandbox.close());
}

/** A seeded member by the name in their address. */
export const memberOf = (name: string): Member =>
  sandbox.broker.members.find(({ email }) => email === `${name}@demo.example`)!;

/** Signs a member in, whose record the app knows then. */
export async function signIn(who: string | Member): Promise<Member> {
  const member = typeof who === 'string' ? memberOf(who) : who;
  await act(async () => {
    await setToken(sandbox.broker.signIn(member));
    await forceUpdateUserInfo();
  });
  return member;
}

/** Writes a trade of the last day into the books, which has brought nothing unless told otherwise. */
export const writeDeal = (account: Account, changes: Partial<Deal> = {}) =>
  sandbox.book.write<Deal>({
    kind: 'deal',
    account,
    position: 1,
    symbol: 'EURUSD',
    cmd: 0,
    lots: 0.01,
    openPrice: 1.1,
    closePrice: 1.1,
    tp: 0,
    sl: 0,
    profit: 0,
    interest: 0,
    commission: 0,
    openedAt: Date.now() - 24 * 60 * 60 * 1000,
    closedAt: Date.now(),
    ...changes,
  });

/** Has the next verification ask the member for nothing. Gives what it will let through. */
export function letPass(member: Member, scene: string): string {
  const { key } = sandbox.broker.passages.begin({
    scene,
    member,
    device: { device_id: '' },
    steps: [],
    asksMainDevice: false,
  });
  const policy = { security_code: scene, passage_key: key, steps: [] };
  sandbox.faults.set('/api/security/begin', { reply: { code: 200, data: policy } });
  return key;
}
