import { extractIbInviteCodeFromUrl } from '@/core/attribution/context';
import { navigationRef } from '@/core/navigation/navigationRef';
import { createObservable } from '@/core/observable';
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
export const currentInvitation = createObservable<Invitation | null>(null);
let quietUntil = 0;
const followedLinks = new Set<string>();

export const wasFollowed = (link: string): boolean => followedLinks.has(link);

/** While a sign-out settles or a stored navigation is replayed, nothing may come in between. */
export const isQuiet = (): boolean => Date.now() < quietUntil;

const storeInviteCode = (code: string): Promise<void> =>
  storage.setItem('invite_code', code).catch(() => {});

export function offerInvite(kind: InviteKind, link: string): void {
  if (isQuiet() || (kind === 'register' ? isLoggedIn() : !isFollowOpen())) return;
  const code = kind === 'register' && extractIbInviteCodeFromUrl(link);
  if (code) void storeInviteCode(code);
  currentInvitation.set({ kind, link });
}

export const dismissInvite = (): void => currentInvitation.set(null);

/** Forgets every invitation, also those that wait for a sign-in or a registration. */
export async function clearInviteState(): Promise<void> {
  currentInvitation.set(null);
  await removePendingNavigation();
  await storage.removeItem('invite_code').catch(() => {});
}

export async function confirmInvite({ kind, link }: Invitation): Promise<void> {
  currentInvitation.set(null);
  followedLinks.add(link);
  if (kind === 'register') {
    const inviteCode = extractIbInviteCodeFromUrl(link);
    if (inviteCode) navigationRef.navigate('register', { inviteCode, inviteCodeLocked: true });
    return;
  }
  if (!isFollowOpen()) return;
  const { screen, idParam, followType } = PRODUCT_INVITES[kind];
  const { uuid, referrer_code } = parseCopyNavigationPayload(link);
  // A hub that is open would keep its tab.
  if (!uuid) return void navigateWithFollowList('followTradePage', { type: followType });
  const params = { [idParam]: uuid, referrer_code };
  // The product is open to visitors; what they do there may ask them to sign in.
  if (!isLoggedIn()) await writePendingNavigation({ screen, params, followType });
  if (referrer_code) await storeInviteCode(referrer_code);
  navigateWithFollowList(screen, params, followType);
}

async function handleSignIn(): Promise<void> {
  if (currentInvitation.get()?.kind === 'register') currentInvitation.set(null);
  const pending = await readPendingNavigation();
  if (!pending) return;
  quietUntil = Date.now() + REPLAY_DELAY + QUIET_AFTER_REPLAY;
  currentInvitation.set(null);
  await removePendingNavigation();
  setTimeout(() => replayPendingNavigation(pending), REPLAY_DELAY);
}

async function handleSignOut(): Promise<void> {
  quietUntil = Date.now() + QUIET_AFTER_SIGN_OUT;
  currentInvitation.set(null);
  await removePendingNavigation();
}

export const handleLoginStateChange = (loggedIn: boolean): Promise<void> =>
  loggedIn ? handleSignIn() : handleSignOut();
