// Draws src/assets/fonts/iconfont.ttf from the table in icon-font/glyphs.ts.
import { readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';

import initPathKit from 'pathkit-wasm';
import svg2ttf from 'svg2ttf';

import { iconMap } from '../src/components/theme/iconMap.ts';

import { glyphs } from './icon-font/glyphs.ts';

const require = createRequire(import.meta.url);
const PathKit = await initPathKit({
  wasmBinary: readFileSync(require.resolve('pathkit-wasm/bin/pathkit.wasm')),
});

const grid = 256;
const unitsPerEm = 2048;
// Ascent and descent together are the font size, so that a glyph whose line height is its font size
// stands centred in its box.
const descent = unitsPerEm / 8;
const ascent = unitsPerEm - descent;

function phosphor(icon) {
  const weight = /-(bold|fill)$/.exec(icon)?.[1] ?? 'regular';
  const file = require.resolve(`@phosphor-icons/core/assets/${weight}/${icon}.svg`);
  return PathKit.FromSVGString(/ d="([^"]+)"/.exec(readFileSync(file, 'utf8'))[1]);
}

function pen(lines) {
  const { StrokeCap, StrokeJoin } = PathKit;
  return PathKit.FromSVGString(lines).stroke({
    width: 16,
    cap: StrokeCap.ROUND,
    join: StrokeJoin.ROUND,
  });
}

function outline(glyph) {
  if (typeof glyph === 'string') return phosphor(glyph);
  if ('icon' in glyph) return phosphor(glyph.icon);
  return 'lines' in glyph ? pen(glyph.lines) : PathKit.FromSVGString(glyph.solid);
}

/** Centres the drawing in the em square, and turns it over: in a font, y grows upwards. */
function place(path, scale) {
  const { fLeft, fRight, fTop, fBottom } = path.computeTightBounds();
  const x = unitsPerEm / 2 - (scale * (fLeft + fRight)) / 2;
  const y = unitsPerEm / 2 - descent + (scale * (fTop + fBottom)) / 2;
  return path.transform(scale, 0, x, 0, -scale, y, 0, 0, 1);
}

function glyphElement([name, character]) {
  const glyph = glyphs[name];
  const path = place(outline(glyph), (unitsPerEm / grid) * (glyph.scale ?? 1));
  return `<glyph glyph-name="${name}" unicode="${character}" d="${path.toSVGString()}"/>`;
}

const svgFont = `<svg xmlns="http://www.w3.org/2000/svg"><defs>
<font id="iconfont" horiz-adv-x="${unitsPerEm}">
<font-face font-family="iconfont" units-per-em="${unitsPerEm}" ascent="${ascent}" descent="${-descent}"/>
${Object.entries(iconMap).map(glyphElement).join('\n')}
</font></defs></svg>`;

const { buffer } = svg2ttf(svgFont, { ts: 0 });
writeFileSync(new URL('../src/assets/fonts/iconfont.ttf', import.meta.url), buffer);
