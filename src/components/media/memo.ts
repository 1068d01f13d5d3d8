/** What a remark of a fund record holds. */
export interface ParsedMemo {
  type: 'empty' | 'image' | 'plain' | 'html';
  content: string;
  /** Addresses of pictures, joined by commas. */
  imageList?: string;
}

export type MemoSegment = { type: 'html'; content: string } | { type: 'images'; urls: string[] };

const IMG_TAG = /<img\b[^>]*>/gi;
const IMG_WITH_SOURCE = /<img\b[^>]*?\ssrc\s*=\s*(?:"([^"']*)"|'([^"']*)')[^>]*>/gi;

/** The text of a remark; the server escapes the quotes of some. */
export const normalizeMemoRaw = (raw: unknown): string =>
  String(raw ?? '')
    .trim()
    .replace(/\\(["'])/g, '$1');

export const isHtmlMemo = (text: string): boolean => /<[a-z][a-z\d]*\b[^>]*>/i.test(text);

export const isImageUrl = (text: string): boolean =>
  /^[^?<]*\.(jpe?g|png|gif|bmp|webp)(\?|$)/i.test(text.trim());

export const splitImageList = (list: string): string[] =>
  list
    .split(',')
    .map((url) => url.trim())
    .filter(Boolean);

export function isImageListString(text: string): boolean {
  const urls = splitImageList(text);
  return urls.length > 0 && urls.every(isImageUrl);
}

export const extractImgSrcFromHtml = (html: string): string[] =>
  [...html.matchAll(IMG_WITH_SOURCE)].map(([, double, single]) => double ?? single ?? '');

export const stripImgTags = (html: string): string => html.replace(IMG_TAG, '').trim();

export const hasVisibleHtmlText = (html: string): boolean =>
  html
    .replace(/<[^>]*>/g, '')
    .replace(/&nbsp;/gi, ' ')
    .trim() !== '';

export const isHtmlImageOnly = (html: string): boolean =>
  extractImgSrcFromHtml(html).length > 0 && !hasVisibleHtmlText(html);

/** Cuts HTML into runs of text and runs of pictures that follow each other. */
export function splitHtmlMemoIntoSegments(html: string): MemoSegment[] {
  const segments: MemoSegment[] = [];
  const addHtml = (text: string) => {
    const content = text.trim();
    if (content) segments.push({ type: 'html', content });
  };
  let end = 0;
  for (const match of html.matchAll(IMG_WITH_SOURCE)) {
    addHtml(html.slice(end, match.index));
    end = match.index + match[0].length;
    const url = match[1] ?? match[2] ?? '';
    const last = segments.at(-1);
    if (last?.type === 'images') last.urls.push(url);
    else segments.push({ type: 'images', urls: [url] });
  }
  addHtml(html.slice(end));
  return segments;
}

export function parseMemo(raw: unknown): ParsedMemo {
  const content = normalizeMemoRaw(raw);
  if (!content) return { type: 'empty', content };
  if (isImageListString(content)) return { type: 'image', content, imageList: content };
  if (!isHtmlMemo(content)) return { type: 'plain', content };

  const urls = extractImgSrcFromHtml(content);
  if (urls.length === 0) return { type: 'html', content };
  const type = isHtmlImageOnly(content) ? 'image' : 'html';
  return { type, content, imageList: urls.join(',') };
}

export const hasMemoContent = (raw: unknown): boolean => parseMemo(raw).type !== 'empty';
