import { createQueue } from '@/platform/createQueue';
import { storage } from '@/platform/storage';

import { parseRecord } from '../records';

import {
  DEEP_LINK_TRACKING_KEYS,
  getPromotionUrlFromParsed,
  INVITE_FIELDS,
  parseAttributionPayload,
  parseDeepLinkUrlParams,
  type DeepLinkContext,
} from './context';

const META_KEY = 'af_invite_attribution_meta_v1';
const FIRST_CONTEXT_KEY = 'af_first_deeplink_context_v1';

/** A weaker source never replaces a stronger one; the same source replaces itself. */
const INVITE_SOURCE_PRIORITY = {
  direct_deeplink: 30,
  universal_link: 20,
  install_conversion: 10,
} as const;

type InviteSource = keyof typeof INVITE_SOURCE_PRIORITY;

/** The invitation that a registration is credited to. */
interface InviteAttributionMeta {
  source: string;
  /** Milliseconds since 1970. */
  at: number;
  inviteCode: string;
}

const readRecord = async <T extends object>(key: string): Promise<Partial<T>> =>
  parseRecord(await storage.getItem(key).catch(() => null)) as Partial<T>;

async function canOverrideInviteAttribution(source: InviteSource): Promise<boolean> {
  const stored = await readRecord<InviteAttributionMeta>(META_KEY);
  if (!stored.source || typeof stored.at !== 'number') return true;
  const priority = (INVITE_SOURCE_PRIORITY as Record<string, number>)[stored.source] ?? 0;
  return INVITE_SOURCE_PRIORITY[source] >= priority;
}

export const getFirstDeepLinkContext = (): Promise<DeepLinkContext> =>
  readRecord<Required<DeepLinkContext>>(FIRST_CONTEXT_KEY);

/**
 * Keeps the first referrer, product and action ever seen. The invitation's own fields follow the
 * one that holds, and its campaign comes along when it was a link of the attribution service.
 */
async function saveFirstDeepLinkContext(
  context: DeepLinkContext,
  inviteAccepted: boolean,
): Promise<void> {
  const fields = Object.entries(context);
  if (!fields.length) return;
  const merged: Record<string, string> = { ...(await getFirstDeepLinkContext()) };
  for (const [field, text] of fields) {
    const isInvite = (INVITE_FIELDS as readonly string[]).includes(field);
    const isTracking = (DEEP_LINK_TRACKING_KEYS as readonly string[]).includes(field);
    if (!inviteAccepted && (isInvite || isTracking)) continue;
    const replaces = isInvite || (isTracking && Boolean(context.deep_link_sub1));
    if (replaces || !merged[field]) merged[field] = text;
  }
  // Without it the registration reports less of the campaign.
  await storage.setItem(FIRST_CONTEXT_KEY, JSON.stringify(merged)).catch(() => {});
}

/** The registration form fills in the code and locks it. */
export async function cacheInviteCodeFromDeepLink(code: string): Promise<void> {
  const text = code.trim();
  if (!text) return;
  try {
    await storage.removeItem('invite_code_bound');
    await storage.setItem('invite_code', text);
  } catch {
    // The visitor can still type the code.
  }
}

/** A link of the attribution service itself has brought an invitation since the app started. */
let hadDirectInvite = false;

async function weigh(
  context: DeepLinkContext,
  source: InviteSource,
  promotionUrl = getPromotionUrlFromParsed(context),
): Promise<void> {
  const inviteCode = context.deep_link_sub1 || context.invitation_code;
  if (source === 'direct_deeplink' && inviteCode) hadDirectInvite = true;
  const wins = await canOverrideInviteAttribution(source);
  if (source === 'install_conversion' && (hadDirectInvite || !wins)) return;

  if (wins && promotionUrl) await storage.setItem('promotion_full_url', promotionUrl);
  if (!wins || !inviteCode) return saveFirstDeepLinkContext(context, false);
  const meta: InviteAttributionMeta = { source, at: Date.now(), inviteCode };
  await storage.setItem(META_KEY, JSON.stringify(meta));
  await saveFirstDeepLinkContext(context, true);
  await cacheInviteCodeFromDeepLink(inviteCode);
}

/** One at a time, so that each sees what the one before it stored. */
const inOrder = createQueue();

/**
 * Credits the next registration to this invitation and promotion link, unless a stronger source
 * has named others.
 */
export const applyInviteAttribution = (
  context: DeepLinkContext,
  source: InviteSource,
  options: { promotionUrl?: string } = {},
): Promise<void> => inOrder(() => weigh(context, source, options.promotionUrl));

/** For a link that the attribution service itself reports. */
export async function applyDirectDeepLinkAttribution(payload: unknown): Promise<DeepLinkContext> {
  const context = parseAttributionPayload(payload);
  await applyInviteAttribution(context, 'direct_deeplink');
  return context;
}

/** For what the attribution service finds out about the install later. */
export async function applyInstallConversionAttribution(data: unknown): Promise<DeepLinkContext> {
  const context = parseAttributionPayload(data);
  await applyInviteAttribution(context, 'install_conversion');
  return context;
}

/** For a copied invitation that leads elsewhere. The link itself may be private, so it is not kept. */
export async function applyForeignLinkAttribution(link: string): Promise<void> {
  const { deep_link_url: _, ...context } = parseDeepLinkUrlParams(link);
  await applyInviteAttribution(context, 'universal_link');
}

/** For a link that opened the app, or that the visitor has copied from one of the broker's sites. */
export async function applyUniversalLinkAttribution(link: string): Promise<DeepLinkContext> {
  const context = parseDeepLinkUrlParams(link);
  await applyInviteAttribution(context, 'universal_link', { promotionUrl: link });
  return context;
}
