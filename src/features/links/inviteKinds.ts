import { isShortLinkInvite, readQuery } from '@/core/attribution/context';
import type { FollowType, PendingNavigation, ProductScreen } from '@/core/pendingNavigation';
import { LINK_PATHS, OWN_HOSTS } from '@/platform/appLinks';

interface ProductInvite {
  /** The query value that names the product in a link that opens the app. */
  action: string;
  screen: ProductScreen;
  idParam: 'id' | 'pammId';
  followType: FollowType;
}

export const PRODUCT_INVITES = {
  smartCopyTrading: {
    action: 'qelcopy',
    screen: 'signalDetail',
    idParam: 'id',
    followType: 'QEL',
  },
  standardMT4MT5: {
    action: 'inplatformcopy',
    screen: 'originPlatformSignalDetails',
    idParam: 'id',
    followType: 'OriginPlatform',
  },
  spanPlatform: {
    action: 'outplatformcopy',
    screen: 'spanPlatformSignalDetails',
    idParam: 'id',
    followType: 'SpanPlatform',
  },
  pamm: {
    action: 'pamm',
    screen: 'pammDetail',
    idParam: 'pammId',
    followType: 'PAMM',
  },
} as const satisfies Record<string, ProductInvite>;

export type ProductKind = keyof typeof PRODUCT_INVITES;
export type InviteKind = 'register' | ProductKind;

const PRODUCT_KINDS = Object.keys(PRODUCT_INVITES) as ProductKind[];

export const isRegisterLink = (text: string): boolean =>
  text.includes(LINK_PATHS.register) || isShortLinkInvite(text);

const kindOfPath = (text: string): ProductKind | undefined =>
  PRODUCT_KINDS.find((kind) => text.includes(LINK_PATHS[kind]));

/** What a copied link invites to, by its path. QR codes can hold it in capitals. */
export function kindOfCopiedLink(text: string): InviteKind | undefined {
  const link = text.toLowerCase();
  return isRegisterLink(link) ? 'register' : kindOfPath(link);
}

/** The product that a link invites to when it opens the app. Those that members share name it by their path. */
export function kindOfOpenedLink(url: string): ProductKind | undefined {
  const action = readQuery(url)?.('action');
  return PRODUCT_KINDS.find((kind) => PRODUCT_INVITES[kind].action === action) ?? kindOfPath(url);
}

/** Query keys that only invitations and campaigns use. */
const PROMOTION_KEYS =
  /^(deep_link_(sub[1-3]|value)|af_sub[1-5]|track[1-5]|campaign|media_source|pid|invitation_code|inviteCode|referrer_code|ref)$/;

function parseWebLink(text: string): URL | null {
  try {
    return /^https?:\/\/\S+$/i.test(text) ? new URL(text) : null;
  } catch {
    return null;
  }
}

/** Whether the link is one that brings visitors. */
export function isPromotionLink(text: string): boolean {
  const url = parseWebLink(text);
  return (
    url !== null &&
    (kindOfCopiedLink(url.pathname) !== undefined ||
      [...url.searchParams.keys()].some((key) => PROMOTION_KEYS.test(key)))
  );
}

export const isOwnLink = (text: string): boolean =>
  OWN_HOSTS.includes(parseWebLink(text)?.hostname ?? '');

const decode = (text: string): string => {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};

/**
 * The words of a message, as far as they can be links. A bracket, a comma or a letter of another script ends
 * one, unless a further parameter follows: a campaign may be called "Promo(July)".
 */
const WORDS = /(?:[\w\-.~:/?#@!$&'*+=%]|[^\s"<>](?=[^\s"<>?]{0,99}&\w+=))+/g;

/**
 * The link that invites, from a copied message: a long press in a chat copies all of it. Other links may
 * come first, and not every language puts a blank behind one.
 */
export function findInvitingLink(message: string): string | undefined {
  const words = message.match(WORDS) ?? [];
  const links = words
    .map((word) => word.replace(/^.*?(?=https?:\/\/)/i, ''))
    // Some apps encode the query with its mark.
    .map((link) => (link.includes('?') ? link : decode(link)));
  const link =
    links.find((link) => kindOfCopiedLink(link)) ??
    links.find((link) => isOwnLink(link) && isPromotionLink(link));
  // The end of the sentence, or of bold or slanted letters.
  return link?.replace(/[.:!?'*~_]+$/, '');
}

export const productIdOf = (link: string): string | undefined => {
  const query = readQuery(link);
  return query?.('uuid') || query?.('id') || undefined;
};

/** The product and who recommends it. A link may wrap the one that names them in its `redirect`. */
export function parseCopyNavigationPayload(link: string): {
  uuid: string | null;
  referrer_code: string | null;
} {
  const query = readQuery(link);
  const redirect = decode(query?.('redirect') ?? '');
  const uuid = /[?&](?:uuid|id)=([^&]*)/.exec(redirect)?.[1];
  const code = /[?&]referrer_code=([^&]*)/.exec(redirect)?.[1];
  return {
    uuid: uuid === undefined ? (productIdOf(link) ?? null) : decode(uuid),
    referrer_code: code === undefined ? (query?.('referrer_code') ?? null) : decode(code),
  };
}

/** The product that waits for the sign-in. */
export const pendingProductId = ({ screen, params }: Partial<PendingNavigation>) =>
  (screen === 'pammDetail' && params?.pammId) || params?.id || params?.uuid || undefined;
