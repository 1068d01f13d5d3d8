import { readFileSync } from 'node:fs';

import { Linter } from 'eslint';

import { buildPadPage } from '@/features/agreements/signature/padPage';
import { ONE_WINDOW } from '@/platform/oneWindow';

/** Android phones without a store keep the web view that they came with, such as Chrome 74. */
const SYNTAX = { ecmaVersion: 2019, sourceType: 'script' } as const;

test.each([
  ['chart', readFileSync('src/assets/html/kline/index.html', 'utf8')],
  ['signature pad', buildPadPage({ name: '', fontSize: 1, background: '', border: '', pen: '' })],
  ['shop', `<script>${ONE_WINDOW}</script>`],
])('old web views can read the page of the %s', (_, page) => {
  const [, script = ''] = /<script>(.*)<\/script>/s.exec(page) ?? [];
  expect(script.length).toBeGreaterThan(1000);
  expect(new Linter().verify(script, { languageOptions: SYNTAX })).toEqual([]);
});
