import { DomUtils, parseDocument } from 'htmlparser2';

/** Resolves the character references alone: tags stay in the text. */
const decode = (html: string): string =>
  DomUtils.textContent(parseDocument(html.replaceAll('<', '&lt;')));

/** The editor of campaigns and news writes character references twice. A text such as "100" comes as a number. */
export const decodeTwice = (html: string | number): string => decode(decode(String(html)));
