import { parseHtml, type Block } from '@/components/media/htmlBlocks';
import type { Colors } from '@/components/theme/colors';

/** A document of pictures with hardly any text. */
export const isPicturePage = (html: string): boolean =>
  html.includes('<img') && html.replace(/<[^>]*>/g, '').trim().length < 100;

const ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };
const escape = (text: string) => text.replace(/[&<>"]/g, (character) => ENTITIES[character] ?? '');

const write = (blocks: readonly Block[]): string =>
  blocks
    .map((block) => {
      if (block.type === 'picture') return `<img src="${escape(block.src)}">`;
      if (block.type === 'box') return `<div>${write(block.children)}</div>`;
      return `<p>${escape(block.spans.map(({ text }) => text).join(''))}</p>`;
    })
    .join('');

/** A web page with the pictures and texts of a document, and nothing else of it. */
export const buildPicturePage = (
  html: string,
  { background50, text900 }: (typeof Colors)['light'],
): string => `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=5, user-scalable=yes">
<style>
body { margin: 0; overflow-x: hidden; background: ${background50}; color: ${text900}; font: 14px/1.6 system-ui, sans-serif; }
img { display: block; width: 100%; height: auto; }
p, div { margin: 8px 0; }
</style>
</head>
<body>${write(parseHtml(html))}</body>
</html>`;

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
  try {
    const { type, height } = JSON.parse(message) as { type?: string; height?: number };
    return type === 'height' && height ? height : undefined;
  } catch {
    return undefined;
  }
}
