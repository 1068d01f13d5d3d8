import { isShortLinkInvite, readQuery } from '@/core/attribution/context';
import {
  applyForeignLinkAttribution,
  applyUniversalLinkAttribution,
} from '@/core/attribution/inviteAttribution';
import { isOwnCopy } from '@/core/copyToClipboard';
import { knownLanguage } from '@/core/languages';
import { navigationRef } from '@/core/navigation/navigationRef';
import { readPendingNavigation } from '@/core/pendingNavigation';
import { saveUuidReferrerMapping } from '@/core/referrers';
import { LINK_PATHS } from '@/platform/appLinks';
import { readClipboard } from '@/platform/clipboard';
import { store } from '@/store';
import { setLanguage } from '@/store/slice/LanguageSlice';

import { clearInviteState, isQuiet, offerInvite, wasFollowed } from './invitations';
import {
  PRODUCT_INVITES,
  findInvitingLink,
  isOwnLink,
  isPromotionLink,
  kindOfCopiedLink,
  kindOfOpenedLink,
  pendingProductId,
  productIdOf,
  type ProductKind,
} from './inviteKinds';
import { tryNavigateToRegisterFromShortLinkInvite } from './openRegistration';
import { isLoggedIn } from './visitor';

const ignore = () => {};

/** For a link that opened the app or arrived while it runs, once each time it does. */
export async function handleDeepLink(url: string): Promise<void> {
  const query = readQuery(url);
  const isRegister = url.includes(LINK_PATHS.register);
  const product = kindOfOpenedLink(url);
  if (isRegister || product || isPromotionLink(url)) {
    // The link works without it.
    await applyUniversalLinkAttribution(url).catch(ignore);
  }

  if (isRegister) return offerInvite('register', url);
  if (isShortLinkInvite(url) && (await tryNavigateToRegisterFromShortLinkInvite(url))) return;
  await saveUuidReferrerMapping(query?.('uuid'), query?.('referrer_code'));
  const language = knownLanguage(query?.('lang') ?? '');
  if (language) void store.dispatch(setLanguage(language));
  if (product) offerInvite(product, url);
}

/** Offers again what the link that opened the app invites to, unless somebody has followed it. */
export function repeatOffer(url: string): void {
  const product = kindOfOpenedLink(url);
  if (product && !wasFollowed(url)) offerInvite(product, url);
}

/** Whether the copied link leads to where the member already is. */
function isOnTarget(kind: ProductKind, link: string): boolean {
  const route = navigationRef.getCurrentRoute();
  if (route?.name !== PRODUCT_INVITES[kind].screen) return false;
  const id = productIdOf(link);
  const params = (route.params ?? {}) as Record<string, unknown>;
  return !id || [params.id, params.pammId, params.uuid].some((shown) => String(shown) === id);
}

/** Whether the visitor has already been sent to sign in for this product. */
async function waitsForSignIn(link: string): Promise<boolean> {
  const id = productIdOf(link);
  const pending = await readPendingNavigation();
  return id !== undefined && pending !== null && String(pendingProductId(pending)) === id;
}

/** Remembers who brought the visitor. Most of what people copy is private, and this leaves the phone. */
async function keepOriginOfCopied(link: string): Promise<void> {
  if (isOwnLink(link) && isPromotionLink(link)) {
    await applyUniversalLinkAttribution(link).catch(ignore);
  } else if (kindOfCopiedLink(link)) {
    await applyForeignLinkAttribution(link).catch(ignore);
  } else return;
  await saveUuidReferrerMapping(productIdOf(link), readQuery(link)?.('referrer_code'));
}

async function offerCopiedLink(link: string): Promise<void> {
  const kind = kindOfCopiedLink(link);
  if (!kind) return;
  if (kind !== 'register') {
    if (isLoggedIn() ? isOnTarget(kind, link) : await waitsForSignIn(link)) return;
  }
  offerInvite(kind, link);
}

const isRefusal = (failure: unknown): boolean => {
  const { message, code } = (failure ?? {}) as { message?: unknown; code?: unknown };
  return (
    /denied|permission|not allowed|拒绝|unauthorized/i.test(String(message)) ||
    /denied|permission/i.test(String(code))
  );
};

let lastCopied = '';
let isExpected = false;
let isChecking = false;

/** At the start and after each return from another app, where something may have been copied. */
export const expectCopiedLink = (): void => {
  isExpected = true;
};

/**
 * Offers what a copied link invites to, once for each text. An iPhone asks its user each time whether
 * the app may read the clipboard, so it does so once for each time that something can be new.
 */
export async function checkClipboard(): Promise<void> {
  if (!isExpected || isQuiet() || isChecking) return;
  isExpected = false;
  isChecking = true;
  try {
    const copied = await readClipboard();
    const text = copied.trim();
    // Who copies a link here wants to share it.
    if (!text || text === lastCopied || (await isOwnCopy(copied))) return;
    lastCopied = text;
    const link = findInvitingLink(text);
    if (!link) return;
    await keepOriginOfCopied(link);
    await offerCopiedLink(link);
  } catch (failure) {
    if (isRefusal(failure)) await clearInviteState();
  } finally {
    isChecking = false;
  }
}
