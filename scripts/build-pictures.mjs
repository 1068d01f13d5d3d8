// Exports the drawings in pictures/ to src/assets/images: the app's icons at their own size,
// the pictures of screens, which lie in folders, for three pixel densities.
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

import { Resvg } from '@resvg/resvg-js';

const sources = join(import.meta.dirname, 'pictures');
const images = join(import.meta.dirname, '../src/assets/images');

for (const file of readdirSync(sources, { recursive: true })) {
  if (!file.endsWith('.svg')) continue;
  const svg = readFileSync(join(sources, file), 'utf8');
  const isAppIcon = dirname(file) === '.';
  for (const density of isAppIcon ? [1] : [1, 2, 3]) {
    const suffix = density === 1 ? '' : `@${density}x`;
    const target = join(images, file.replace('.svg', `${suffix}.png`));
    mkdirSync(dirname(target), { recursive: true });
    const picture = new Resvg(svg, { fitTo: { mode: 'zoom', value: density } });
    writeFileSync(target, picture.render().asPng());
  }
}
