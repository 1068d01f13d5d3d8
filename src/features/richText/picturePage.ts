import { parseHtml, type Block } from '@/components/media/htmlBlocks';
import { escapeHtml } from '@/core/escapeHtml';
import { parseRecord } from '@/core/records';

import { buildPage, type PageColors } from './page';

/** A document of pictures with hardly any text. */
export const isPicturePage = (html: string): boolean =>
  html.includes('<img') && html.replace(/<[^>]*>/g, '').trim().length < 100;

const write = (blocks: readonly Block[]): string =>
  blocks
    .map((block) => {
      if (block.type === 'picture') return `<img src="${escapeHtml(block.src)}">`;
      if (block.type === 'box') return `<div>${write(block.children)}</div>`;
      return `<p>${escapeHtml(block.spans.map(({ text }) => text).join(''))}</p>`;
    })
    .join('');

const STYLE = `
body { overflow-x: hidden; }
img { display: block; width: 100%; height: auto; }
p, div { margin: 8px 0; }`;

/** A web page with the pictures and texts of a document, and nothing else of it. */
export const buildPicturePage = (html: string, colors: PageColors): string =>
  buildPage(colors, { style: STYLE, body: write(parseHtml(html)) });

/** Tells the app how high the page is once its pictures are there. */
export const REPORT_HEIGHT = `
const report = () => setTimeout(() => {
  const height = Math.max(document.documentElement.scrollHeight, document.body.scrollHeight);
  ReactNativeWebView.postMessage(JSON.stringify({ type: 'height', height }));
}, 100);
if (document.readyState === 'complete') report();
else addEventListener('load', report);`;

/** The height that a message reports; nothing for any other message. */
export function readHeight(message: string): number | undefined {
  const { type, height } = parseRecord(message);
  return type === 'height' && typeof height === 'number' && height > 0 ? height : undefined;
}
