import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { parse } from 'opentype.js';

import { themeCss } from '../../../scripts/build-theme-css';

import { Colors } from './colors';
import { iconMap } from './iconMap';

describe('colour tokens', () => {
  it.each(['light', 'dark'] as const)('have a value each in the %s table', (mode) => {
    const values = Object.values(Colors[mode]);
    expect(values).toHaveLength(159);
    expect(values.filter((value) => !/^(#[0-9A-F]{6}|rgba\(.+\))$/.test(value))).toEqual([]);
  });

  it('are what Tailwind reads', () => {
    expect(readFileSync(join(__dirname, 'tokens.css'), 'utf8')).toBe(themeCss);
  });
});

describe('icon font', () => {
  const { buffer } = new Uint8Array(
    readFileSync(join(__dirname, '../../assets/fonts/iconfont.ttf')),
  );
  const font = parse(buffer);

  it('has one character per name, without a gap', () => {
    const codes = Object.values(iconMap).map((character) => character.codePointAt(0));
    expect(codes).toEqual(Array.from({ length: 160 }, (_, i) => 0xe601 + i));
  });

  it('draws something inside the em square for every name', () => {
    const faulty = Object.entries(iconMap).filter(([, character]) => {
      const { x1, y1, x2, y2 } = font.charToGlyph(character).getBoundingBox();
      const inside =
        x1 >= 0 && x2 <= font.unitsPerEm && y1 >= font.descender && y2 <= font.ascender;
      return x1 === x2 || !inside;
    });
    expect(faulty).toEqual([]);
  });
});
