import type { Id } from '@/core/api/shapes';

type ProductKey = 'qel' | 'originPlatform' | 'spanPlatform' | 'pamm';

/** Where the web site shows a product. */
const PATHS: Record<ProductKey, string> = {
  qel: 'copy-trading/qel-copy/all-signal/signal-details',
  originPlatform: 'copy-trading/in-platform-copy/signal-details',
  spanPlatform: 'copy-trading/out-platform-copy/signal-details',
  pamm: 'pamm/pamm-signal/pamm-details',
};

export interface SharedProduct {
  /** What the web site has no page for is shared as an invitation. */
  key: ProductKey | 'other';
  uuid: Id;
}

/** The address that leads others to a product, and names the member who sent them. */
export const generateShareUrl = (
  base: string,
  { key, uuid }: SharedProduct,
  memberId: Id,
): string => {
  const site = base.replace(/\/*$/, '/');
  const code = encodeURIComponent(memberId);
  if (key === 'other') return `${site}invite?code=${code}`;
  return `${site}${PATHS[key]}?uuid=${encodeURIComponent(uuid)}&referrer_code=${code}`;
};

/** Where the link can be handed on to, with a word about it. */
export const shareTargets = {
  email: (text: string, subject: string) =>
    `mailto:?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(text)}`,
  facebook: (text: string, link: string) =>
    `https://www.facebook.com/sharer/sharer.php?u=${encodeURIComponent(link)}&quote=${encodeURIComponent(text)}`,
  twitter: (text: string, link: string) =>
    `https://twitter.com/intent/tweet?text=${encodeURIComponent(text)}&url=${encodeURIComponent(link)}`,
};
