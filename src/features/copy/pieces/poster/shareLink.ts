import type { Id } from '@/core/api/shapes';

/** Where the web site shows a product. */
const PATHS = {
  qel: 'copy-trading/qel-copy/all-signal/signal-details',
  originPlatform: 'copy-trading/in-platform-copy/signal-details',
  spanPlatform: 'copy-trading/out-platform-copy/signal-details',
  pamm: 'pamm/pamm-signal/pamm-details',
};

export interface SharedProduct {
  key: keyof typeof PATHS;
  uuid: Id;
}

/** The address that leads others to a product, and names the member who sent them. */
export const generateShareUrl = (
  base: string,
  { key, uuid }: SharedProduct,
  memberId: Id,
): string => {
  const query = `uuid=${encodeURIComponent(uuid)}&referrer_code=${encodeURIComponent(memberId)}`;
  return `${base.replace(/\/*$/, '/')}${PATHS[key]}?${query}`;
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
