import { isImageMediaUrl } from './variants';

/** A landing address that registers visitors with the partner's code. */
export function buildLandingPromoLink(address: string, inviteCode: string): string {
  const page = address.trim();
  const code = inviteCode.trim();
  if (!page || isImageMediaUrl(page)) return '';
  if (!code) return page;
  try {
    const url = new URL(page);
    url.searchParams.set('ref', code);
    return url.href;
  } catch {
    return `${page}${page.includes('?') ? '&' : '?'}ref=${encodeURIComponent(code)}`;
  }
}

/** An element's attribute, which a quote in its value would end. */
const attribute = (name: string, value: string): string =>
  `${name}="${value.replaceAll('"', '&quot;')}"`;

interface PictureLink {
  host: string;
  partnerCode: string;
  /** Empty for partners without groups. */
  inviteCode: string;
  /** Left empty for GIFs. */
  language: string;
  platform: string;
  picture: string;
  width: string;
  height: string;
}

/** A banner or GIF for the partner's page, with the link that it carries. */
export function buildPictureCode(link: PictureLink): string {
  const { host, language, platform, partnerCode, inviteCode, picture, width, height } = link;
  const promotion = inviteCode && `/promotion/${inviteCode}`;
  const href = `${host}/links/intl/lang/${language}/platform/${platform}/code/${partnerCode}${promotion}`;
  const size = `${attribute('width', width)} ${attribute('height', height)}`;
  return `<a ${attribute('href', href)}><img ${attribute('src', picture)} ${size} alt="" /></a>`;
}

export type VideoFlags = Readonly<Record<'loop' | 'muted' | 'autoplay', boolean>>;

export function buildVideoCode(host: string, { loop, muted, autoplay }: VideoFlags): string {
  const href = `${host}?loop=${loop}&muted=${muted}&autoplay=${autoplay}`;
  return `<a ${attribute('href', href)}></a>`;
}
