import { DomUtils, parseDocument } from 'htmlparser2';

/** Resolves the character references alone: tags stay in the text. */
const decode = (html: string): string =>
  DomUtils.textContent(parseDocument(html.replaceAll('<', '&lt;')));

/** The editor of campaigns and news writes character references twice. */
export const decodeTwice = (html: string): string => decode(decode(html));
