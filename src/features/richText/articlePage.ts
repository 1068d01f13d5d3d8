import type { ColorMode } from '@/components/theme/colors';

import { buildPage, type PageColors } from './page';

/** Nothing that came with the article runs, and its links leave the page alone. */
const HEAD = `<meta http-equiv="Content-Security-Policy" content="script-src 'none'; object-src 'none'; frame-src 'none'; form-action 'none'; base-uri 'self'">
<base target="_blank">
`;

const STYLE = `
body { padding: 0 12px 25px; }
img { max-width: 100%; height: auto; }
::-webkit-scrollbar:horizontal { height: 0; }`;

/** Articles are written for white paper. */
const ON_DARK = `
body * { color: inherit !important; background: none !important; }`;

/** A web page with an article as the server has it. */
export const buildArticlePage = (html: string, mode: ColorMode, colors: PageColors): string =>
  buildPage(colors, { head: HEAD, style: mode === 'dark' ? STYLE + ON_DARK : STYLE, body: html });
