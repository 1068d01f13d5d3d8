import { join } from 'node:path';

const FONT = join(__dirname, '../src/assets/fonts/BarlowCondensed-Bold.ttf');

export interface Poster {
  size: [width: number, height: number];
  colours: [from: string, to: string];
  lines: string[];
}

/** A PNG picture with some candles behind its text. */
export async function drawPoster({ size, colours, lines }: Poster): Promise<Buffer> {
  const { Resvg } = await import('@resvg/resvg-js');
  const [width, height] = size;
  const unit = Math.min(width, height) / 9;
  const candles = [3, 1.5, 2.2, 0.6, 1.2, -0.4].map((top, index) => {
    const x = width - (7 - index) * unit * 1.1;
    const y = height / 2 + top * unit - unit;
    return `<path d="M${x} ${y - unit}v${4 * unit}" stroke-width="${unit / 10}"/><path d="M${x} ${y}v${2 * unit}" stroke-width="${unit / 2}"/>`;
  });
  const text = lines.map(
    (line, index) =>
      `<text x="${width * 0.09}" y="${height / 2 + (index ? 2 : -0.2) * unit}" font-size="${unit * (index ? 1.3 : 2.3)}" fill="#FFF">${line}</text>`,
  );
  const svg =
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><linearGradient id="back">` +
    `<stop stop-color="${colours[0]}"/><stop offset="1" stop-color="${colours[1]}"/></linearGradient>` +
    `<rect width="100%" height="100%" fill="url(#back)"/><g stroke="#FFF" opacity=".3">${candles.join('')}</g>${text.join('')}</svg>`;
  const font = {
    loadSystemFonts: false,
    fontFiles: [FONT],
    defaultFontFamily: 'Barlow Condensed',
  };
  return new Resvg(svg, { font }).render().asPng();
}

const COLOURS: Poster['colours'][] = [
  ['#0F3FDB', '#5C85FF'],
  ['#0B6E4F', '#21B57E'],
  ['#1A2B5C', '#154FFC'],
  ['#824417', '#FB9D4B'],
  ['#5B33B8', '#A98BF5'],
];

/** Serves the pictures that stand beside what is published, by its id. */
export const COVER_PATH = '/editorial/cover';

export const coverAddress = (host: string | undefined, id: number): string =>
  `http://${host}${COVER_PATH}?id=${id}`;

/** A chart that rises and falls differently for each. */
export async function drawCover(id: number): Promise<Buffer> {
  const { Resvg } = await import('@resvg/resvg-js');
  const [from, to] = COLOURS[id % COLOURS.length] ?? COLOURS[0]!;
  const candles = Array.from({ length: 15 }, (_, index) => {
    const x = 30 + index * 53;
    const y = 225 - index * 6 + 70 * Math.sin(id + index * 0.8);
    const half = 18 + ((id * 7 + index * 11) % 26);
    return `<path d="M${x} ${y - half - 22}V${y + half + 22}" stroke-width="4"/><path d="M${x} ${y - half}V${y + half}" stroke-width="26"/>`;
  });
  const svg =
    `<svg xmlns="http://www.w3.org/2000/svg" width="800" height="450"><linearGradient id="back" x2="1" y2="1">` +
    `<stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>` +
    `<rect width="100%" height="100%" fill="url(#back)"/><g stroke="#FFF" opacity=".45">${candles.join('')}</g></svg>`;
  return new Resvg(svg).render().asPng();
}

/** Texts come from the editor with their entities written twice. */
export const escapeTwice = (html: string): string =>
  [1, 2].reduce(
    (text) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;'),
    html,
  );

/** "December 2026", so many months ago. */
export function monthBefore(months: number): string {
  const now = new Date();
  const first = new Date(Date.UTC(now.getUTCFullYear(), now.getUTCMonth() - months, 1));
  return first.toLocaleDateString('en', { month: 'long', year: 'numeric', timeZone: 'UTC' });
}
