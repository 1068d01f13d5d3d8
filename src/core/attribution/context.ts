import { SHORT_LINK_HOST } from '@/platform/appLinks';

import { isRecord } from '../records';

export const INVITE_FIELDS = ['deep_link_sub1', 'invitation_code'] as const;

/** These describe the campaign of an invitation. */
export const DEEP_LINK_TRACKING_KEYS = [
  'deep_link_sub2',
  'deep_link_sub3',
  'deep_link_value',
  'deep_link_url',
  'campaign',
  'media_source',
  'af_sub1',
  'af_sub2',
  'af_sub3',
  'af_sub4',
  'af_sub5',
] as const;

export const CONTEXT_FIELDS = [
  ...INVITE_FIELDS,
  ...DEEP_LINK_TRACKING_KEYS,
  'referrer_code',
  'uuid',
  'action',
] as const;

type Field = (typeof CONTEXT_FIELDS)[number];

/** What a link or a report of the attribution service says of where the visitor came from. */
export type DeepLinkContext = Partial<Record<Field, string>>;

type Aliases = Partial<Record<Field, readonly string[]>>;

/** Further names under which a field may come, the field's own name included. */
const ALIASES: Aliases = {
  campaign: ['campaign', 'c'],
  invitation_code: ['invitation_code', 'inviteCode', 'deep_link_sub1'],
  uuid: ['uuid', 'id'],
};

const LINK_ALIASES: Aliases = {
  ...ALIASES,
  media_source: ['pid', 'media_source'],
  af_sub1: ['af_sub1', 'track1'],
  af_sub2: ['af_sub2', 'track2'],
  af_sub3: ['af_sub3', 'track3'],
  af_sub4: ['af_sub4', 'track4'],
  af_sub5: ['af_sub5', 'track5'],
};

const PAYLOAD_ALIASES: Aliases = {
  ...ALIASES,
  deep_link_url: ['deep_link_url', 'link', 'af_dp'],
  media_source: ['media_source', 'pid'],
};

const toText = (value: unknown): string | undefined =>
  (typeof value === 'string' && value.trim()) || undefined;

function firstText(read: (name: string) => unknown, names: readonly string[]): string | undefined {
  for (const name of names) {
    const text = toText(read(name));
    if (text) return text;
  }
  return undefined;
}

function readContext(read: (name: string) => unknown, aliases: Aliases): DeepLinkContext {
  const context: DeepLinkContext = {};
  for (const field of CONTEXT_FIELDS) {
    const text = firstText(read, aliases[field] ?? [field]);
    if (text) context[field] = text;
  }
  return context;
}

/** Reads single values of a link's query. One that is given twice says nothing. Null for no link. */
export function readQuery(link: string): ((name: string) => string | undefined) | null {
  try {
    const { searchParams } = new URL(link);
    return (name) => {
      const values = searchParams.getAll(name);
      return values.length === 1 ? values[0] : undefined;
    };
  } catch {
    return null;
  }
}

export function parseDeepLinkUrlParams(link: string): DeepLinkContext {
  const query = readQuery(link);
  if (!query) return {};
  return readContext((name) => (name === 'deep_link_url' ? link : query(name)), LINK_ALIASES);
}

export function parseAttributionPayload(payload: unknown): DeepLinkContext {
  const report = isRecord(payload) ? payload : {};
  const values = [report.data, report.deepLink, report].find(isRecord) ?? {};
  const read = (name: string) => values[name];
  const link = firstText(read, ['link', 'deep_link_url']);
  return {
    ...readContext(read, PAYLOAD_ALIASES),
    ...(link && parseDeepLinkUrlParams(link)),
  };
}

/** From the first full-width mark on. Some chats take the rest of a Chinese sentence into the link. */
const REST_OF_SENTENCE = /[\u3000-\u303f\uff00-\uffef].*$/s;

/** The code that a registration from this link is credited to. */
export function extractIbInviteCodeFromUrl(link: string): string | null {
  const code = parseDeepLinkUrlParams(link).invitation_code;
  if (code) return code;
  const ref = /[?&]ref=([^&#]+)/i.exec(link)?.[1];
  try {
    return (ref && decodeURIComponent(ref).replace(REST_OF_SENTENCE, '')) || null;
  } catch {
    return null;
  }
}

/** Whether the text is an invitation by a short link of the attribution service. */
export const isShortLinkInvite = (text: string): boolean =>
  SHORT_LINK_HOST !== '' &&
  text.toLowerCase().includes(SHORT_LINK_HOST) &&
  /[?&]deep_link_sub1=/.test(text);

export function getShortLinkInviteCode(input: string | DeepLinkContext): string | undefined {
  if (typeof input !== 'string') return toText(input.deep_link_sub1);
  return isShortLinkInvite(input) ? toText(extractIbInviteCodeFromUrl(input)) : undefined;
}

export const hasShortLinkInvite = (input: string | DeepLinkContext): boolean =>
  typeof input === 'string' ? isShortLinkInvite(input) : Boolean(getShortLinkInviteCode(input));

export const getPromotionUrlFromParsed = (context: DeepLinkContext): string | undefined =>
  toText(context.deep_link_url);
