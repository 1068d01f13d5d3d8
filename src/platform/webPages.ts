/** What a web page may do in the app. Phones and browsers read the same rules. */
interface PageRules {
  /**
   * The rights of its frame in a browser. Without "allow-scripts" nothing runs on phones either. Never
   * give one to navigate the window around it: a page could put its own in the place of the app.
   */
  sandbox: string;
  /** Where its links to the web lead: on in the same view, or to the system's browser. */
  links: 'inside' | 'outside' | 'nowhere';
  /** Camera and microphone, and sound and video by itself. */
  hasMedia?: true;
  /** Pictures and the like without encryption. */
  hasMixedContent?: true;
  /** Without this the app is deaf to it. */
  hears?: {
    /** "address": the origin that the page was opened at. */
    from: 'anyone' | 'address' | readonly string[];
    /** The only messages that count. */
    types?: readonly string[];
    /** Also what the page posts to its own window. */
    isRelayed?: true;
  };
}

/** Somebody else's page. */
const SITE: PageRules = {
  sandbox: 'allow-scripts allow-same-origin allow-forms allow-popups allow-modals',
  links: 'inside',
};

/** A page that the app has written itself, and that holds no other. */
const OWN: PageRules = { sandbox: 'allow-scripts', links: 'nowhere', hears: { from: 'anyone' } };

const REWARDS_ORIGINS = [
  process.env.EXPO_PUBLIC_REWARDS_WIDGET_ORIGIN ?? '',
  process.env.EXPO_PUBLIC_REWARDS_STORE_ORIGIN ?? '',
];

const PAGES = {
  /** The last word may come from any bank, so it says that the payment is over and nothing else. */
  payment: {
    ...SITE,
    hears: {
      from: 'anyone',
      types: ['payment_success', 'payment_error', 'payment_cancel'],
      isRelayed: true,
    },
  },
  /** Says to whom the member's money goes. */
  payout: { ...SITE, hears: { from: 'address' } },
  identityCheck: { ...SITE, hasMedia: true, hasMixedContent: true },
  /** Asks for the token by which the service knows the member. */
  reward: {
    ...SITE,
    hears: { from: REWARDS_ORIGINS, types: ['RETURNINGAI_WIDGET_REQUEST_TOKEN'], isRelayed: true },
  },
  accountDeletion: SITE,
  /** The broker's own sites for copy trading. */
  copyTrading: SITE,
  /** A file in the server's viewer. */
  document: { ...SITE, hasMixedContent: true },
  /** Is only read. Its links open as they would anywhere. */
  article: { sandbox: 'allow-popups allow-popups-to-escape-sandbox', links: 'outside' },
  pictures: OWN,
  signature: OWN,
  chart: { ...OWN, sandbox: 'allow-scripts allow-same-origin' },
} satisfies Record<string, PageRules>;

/** What a web page in the app is for. A new kind needs a line above, and nothing else. */
export type WebPage = keyof typeof PAGES;

export const rulesOf = (page: WebPage): PageRules => PAGES[page];

/** Runs in pages that are relayed; a second time it does nothing. What can't be written is left out. */
const RELAY = `if (!window.isRelayed) {
  window.isRelayed = true;
  addEventListener('message', ({ origin, data }) => {
    try {
      ReactNativeWebView.postMessage(JSON.stringify({ origin, data }));
    } catch {}
  });
}
`;

/** The script that a caller gives, after what the page needs to be heard. */
export const scriptFor = (page: WebPage, script = ''): string =>
  rulesOf(page).hears?.isRelayed ? RELAY + script : script;

function originOf(address: unknown): string | undefined {
  try {
    const { origin } = new URL(String(address));
    return origin === 'null' ? undefined : origin;
  } catch {
    return undefined;
  }
}

interface Message {
  type?: unknown;
  /** Of a relayed message: who posted it, and what. */
  origin?: unknown;
  data?: unknown;
}

function read(text: string): Message {
  try {
    return Object(JSON.parse(text));
  } catch {
    return {};
  }
}

/** Whether a message counts. `speaker` is the address of whoever sent it, `address` where the page was opened. */
export function isHeard(page: WebPage, text: string, speaker: string, address: string): boolean {
  const { hears } = rulesOf(page);
  if (!hears) return false;
  const { from, types, isRelayed } = hears;
  const message = read(text);
  const isFromWindow = isRelayed && message.type === undefined;
  const { type }: Message = isFromWindow ? Object(message.data) : message;
  if (types && !types.some((known) => known === type)) return false;
  if (from === 'anyone') return true;

  const known = (from === 'address' ? [address] : from).map(originOf);
  return [speaker, ...(isFromWindow ? [message.origin] : [])]
    .map(originOf)
    .every((origin) => origin !== undefined && known.includes(origin));
}

/**
 * On Android links to apps may lie in an envelope that only browsers open. A page writes it as long as
 * it likes while the app waits, so it is read from front to end once.
 */
function unwrap(url: string): string {
  const [, address, envelope] = /^intent:(.*?)#Intent;(.*)/i.exec(url) ?? [];
  const scheme = envelope?.split(';').findLast((part) => /^scheme=./i.test(part));
  return scheme ? `${scheme.slice('scheme='.length)}:${address}` : url;
}

const schemeOf = (url: string): string => url.split(':', 1)[0]!.toLowerCase();

/** Whether a page on a phone goes on to an address in its own view. */
export function staysInside(page: WebPage, url: string): boolean {
  const { links } = rulesOf(page);
  const scheme = schemeOf(url);
  if (scheme === 'http' || scheme === 'https') return links === 'inside';
  return ['about', 'blob', 'data'].includes(scheme) || (scheme === 'file' && links === 'nowhere');
}

/**
 * What the system opens instead, such as a bank's app. Links to this app lead nowhere: any page could
 * go to its screens.
 */
export function outsideLink(
  page: WebPage,
  url: string,
  ownSchemes: readonly (string | null | undefined)[],
): string | undefined {
  const { links } = rulesOf(page);
  if (links === 'nowhere') return undefined;
  const link = unwrap(url);
  const scheme = schemeOf(link);
  // Web links open this app too, if they are to the broker's site.
  const isWeb = /^https?$/.test(scheme) && links === 'inside';
  const isOwn = ownSchemes.some((own) => own?.toLowerCase() === scheme);
  return isWeb || isOwn || scheme === 'file' ? undefined : link;
}
