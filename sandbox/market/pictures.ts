import { readFile } from 'node:fs/promises';
import { join } from 'node:path';

import type { SymbolSvg } from '../../src/core/trading/types';

import type { Instrument } from './instruments';

export const PICTURE_PATH = '/symbol/picture';

const ASSETS = join(__dirname, '../../src/assets');
const SIZE = 96;

/** The flag of each currency, and of each index's home. */
const FLAGS: Record<string, string | undefined> = {
  USD: 'us',
  EUR: 'eu',
  GBP: 'gb',
  JPY: 'jp',
  CHF: 'ch',
  CAD: 'ca',
  AUD: 'au',
  NZD: 'nz',
  SGD: 'sg',
  CNH: 'cn',
  MXN: 'mx',
  HKD: 'hk',
  DE40: 'de',
  FR40: 'fr',
};

/** What has no flag is a disc with a sign: its colour, and what stands on it. */
const DISCS: Record<string, [colour: string, sign: string] | undefined> = {
  XAU: ['#D9A520', 'Au'],
  XAG: ['#9AA5B1', 'Ag'],
  XPT: ['#6F8296', 'Pt'],
  USOIL: ['#3A3F4B', 'WTI'],
  UKOIL: ['#3A3F4B', 'BR'],
  NGAS: ['#2D8CC9', 'GAS'],
  Index: ['#1941B8', ''],
  BTC: ['#F7931A', 'B'],
  ETH: ['#627EEA', 'E'],
  LTC: ['#345D9D', 'L'],
  XRP: ['#23292F', 'X'],
  SOL: ['#8C4DE8', 'S'],
  DOGE: ['#BA9F33', 'D'],
};

/** The first picture of an instrument shows what is traded, the second what it is paid in. */
function namesOf({ symbol, type, profitCurrency }: Instrument): [string, string] {
  if (type === 'Indices') return [FLAGS[symbol] ? symbol : profitCurrency, 'Index'];
  return [symbol.replace(new RegExp(`${profitCurrency}$`), ''), profitCurrency];
}

export function picturesOf(instrument: Instrument, host: string | undefined): Required<SymbolSvg> {
  const address = (name: string) => `http://${host}${PICTURE_PATH}?name=${name}`;
  const [traded, paidIn] = namesOf(instrument);
  return { svg_png: address(traded), svgb_png: address(paidIn) };
}

const hueOf = (name: string): number =>
  [...name].reduce((sum, letter) => sum * 31 + letter.charCodeAt(0), 7) % 360;

/** A box 40 high with a text on it. */
async function draw(width: number, shape: string, text: string, size: number): Promise<Buffer> {
  const { Resvg } = await import('@resvg/resvg-js');
  const svg =
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} 40">` +
    `<rect width="${width}" height="40" ${shape}/><text x="${width / 2}" y="28" fill="#fff" ` +
    `font-size="${size}" text-anchor="middle">${text}</text></svg>`;
  const picture = new Resvg(svg, {
    fitTo: { mode: 'height', value: SIZE },
    font: {
      loadSystemFonts: false,
      fontFiles: [join(ASSETS, 'fonts/BarlowCondensed-Bold.ttf')],
      defaultFontFamily: 'Barlow Condensed',
    },
  });
  return picture.render().asPng();
}

function drawDisc(name: string): Promise<Buffer> {
  const [colour, sign] = DISCS[name] ?? [`hsl(${hueOf(name)}, 50%, 42%)`, name.slice(0, 2)];
  return draw(40, `fill="${colour}"`, sign, 30 - 4 * sign.length);
}

/** The mark of a payment provider, four times as wide as high. */
export const logoOf = (name: string): Promise<Buffer> =>
  draw(160, `rx="8" fill="hsl(${hueOf(name)}, 55%, 40%)"`, name.toUpperCase(), 24);

const drawn = new Map<string, Promise<Buffer>>();

/** A PNG picture, which phones can show too. */
export function pictureOf(name: string): Promise<Buffer> {
  const flag = FLAGS[name];
  const picture =
    drawn.get(name) ?? (flag ? readFile(join(ASSETS, `flag/${flag}.png`)) : drawDisc(name));
  drawn.set(name, picture);
  return picture;
}
