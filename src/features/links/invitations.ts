import { extractIbInviteCodeFromUrl } from '@/core/attribution/context';
import { navigationRef } from '@/core/navigation/navigationRef';
import {
  readPendingNavigation,
  removePendingNavigation,
  writePendingNavigation,
} from '@/core/pendingNavigation';
import { storage } from '@/platform/storage';

import { PRODUCT_INVITES, parseCopyNavigationPayload, type InviteKind } from './inviteKinds';
import { navigateWithFollowList, replayPendingNavigation } from './productNavigation';
import { isFollowOpen, isLoggedIn } from './visitor';

export interface Invitation {
  kind: InviteKind;
  link: string;
}

const QUIET_AFTER_SIGN_OUT = 5000;
const QUIET_AFTER_REPLAY = 2000;
/** The sign-in screen needs a moment to leave. */
const REPLAY_DELAY = 500;

/** There is one invitation at a time; a later one takes its place. */
let current: Invitation | null = null;
let quietUntil = 0;
const listeners = new Set<() => void>();

function setCurrent(next: Invitation | null): void {
  current = next;
  listeners.forEach((listener) => listener());
}

export const getInvitation = (): Invitation | null => current;

export function subscribeToInvitation(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** While a sign-out settles or a stored navigation is replayed, nothing may come in between. */
export const isQuiet = (): boolean => Date.now() < quietUntil;

const storeInviteCode = (code: string): Promise<void> =>
  storage.setItem('invite_code', code).catch(() => {});

export function offerInvite(kind: InviteKind, link: string): void {
  if (isQuiet() || (kind === 'register' ? isLoggedIn() : !isFollowOpen())) return;
  const code = kind === 'register' && extractIbInviteCodeFromUrl(link);
  if (code) void storeInviteCode(code);
  setCurrent({ kind, link });
}

export const dismissInvite = (): void => setCurrent(null);

/** Forgets every invitation, also those that wait for a sign-in or a registration. */
export async function clearInviteState(): Promise<void> {
  setCurrent(null);
  await removePendingNavigation();
  await storage.removeItem('invite_code').catch(() => {});
}

export async function confirmInvite({ kind, link }: Invitation): Promise<void> {
  setCurrent(null);
  if (kind === 'register') {
    const inviteCode = extractIbInviteCodeFromUrl(link);
    if (inviteCode) navigationRef.navigate('register', { inviteCode, inviteCodeLocked: true });
    return;
  }
  if (!isFollowOpen()) return;
  const { screen, idParam, followType } = PRODUCT_INVITES[kind];
  const { uuid, referrer_code } = parseCopyNavigationPayload(link);
  if (!uuid) return navigationRef.navigate('followTradePage', { type: followType });
  const params = { [idParam]: uuid, referrer_code };
  // The product is open to visitors; what they do there may ask them to sign in.
  if (!isLoggedIn()) await writePendingNavigation({ screen, params, followType });
  if (referrer_code) await storeInviteCode(referrer_code);
  navigateWithFollowList(screen, params, followType);
}

async function handleSignIn(): Promise<void> {
  if (current?.kind === 'register') setCurrent(null);
  const pending = await readPendingNavigation();
  if (!pending) return;
  quietUntil = Date.now() + REPLAY_DELAY + QUIET_AFTER_REPLAY;
  setCurrent(null);
  await removePendingNavigation();
  setTimeout(() => replayPendingNavigation(pending), REPLAY_DELAY);
}

async function handleSignOut(): Promise<void> {
  quietUntil = Date.now() + QUIET_AFTER_SIGN_OUT;
  setCurrent(null);
  await removePendingNavigation();
}

export const handleLoginStateChange = (loggedIn: boolean): Promise<void> =>
  loggedIn ? handleSignIn() : handleSignOut();
