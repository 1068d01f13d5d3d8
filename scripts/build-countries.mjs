// Writes the country table and draws the flags. The dial codes and English names come from
// countries-list, the Chinese names from Node, the drawings from flag-icons.
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';

import { Resvg } from '@resvg/resvg-js';
import { countries } from 'countries-list';
import { format } from 'prettier';

const source = join(import.meta.dirname, '../src');
const pictures = join(source, 'assets/flag');
const tables = join(source, 'core/countries');

/** Where nobody lives, and parts of Saint Helena. */
const LEFT_OUT = ['AQ', 'BV', 'GS', 'HM', 'TF', 'UM', 'AC', 'TA'];
/** Kosovo has a code of its own since 2016; the package names the former ones first. */
const DIAL_CODES = { XK: 383 };
/** Three times the largest box that shows a flag. */
const FLAG_WIDTH = 105;

const write = async (name, content) =>
  writeFileSync(
    join(tables, name),
    await format(content, { filepath: name, singleQuote: true, printWidth: 100 }),
  );

const chinese = new Intl.DisplayNames('zh', { type: 'region', style: 'short' });
const rows = Object.entries(countries)
  .filter(([code]) => !LEFT_OUT.includes(code))
  .map(([code, { name, phone }]) => [
    code,
    chinese.of(code),
    name,
    String(DIAL_CODES[code] ?? phone[0]),
  ])
  .sort(([, , one], [, , other]) => one.localeCompare(other, 'en'));

const drawings = join(
  dirname(createRequire(import.meta.url).resolve('flag-icons/package.json')),
  'flags/4x3',
);
const flags = readdirSync(drawings)
  .map((file) => file.replace('.svg', ''))
  .filter((code) => /^([a-z]{2}|gb-[a-z]{3})$/.test(code) && code !== 'xx');

mkdirSync(pictures, { recursive: true });
for (const code of flags) {
  const svg = readFileSync(join(drawings, `${code}.svg`), 'utf8');
  const picture = new Resvg(svg, { fitTo: { mode: 'width', value: FLAG_WIDTH } });
  writeFileSync(join(pictures, `${code}.png`), picture.render().asPng());
}

await write('countries.json', JSON.stringify(rows));
await write(
  'flags.ts',
  `import type { ImageSourcePropType } from 'react-native';

  /** Written by \`npm run build:countries\`. A picture is registered when it is first asked for. */
  export const FLAGS: Record<string, (() => ImageSourcePropType) | undefined> = {
    ${flags.map((code) => `'${code.toUpperCase()}': () => require('@/assets/flag/${code}.png'),`).join('\n')}
  };`,
);
