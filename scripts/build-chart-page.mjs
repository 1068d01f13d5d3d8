// Bundles the page that draws candles into one file, src/assets/html/kline/index.html.
import { writeFileSync } from 'node:fs';

import { build } from 'esbuild';

const {
  outputFiles: [script],
} = await build({
  entryPoints: ['scripts/chart-page/page.ts'],
  bundle: true,
  minify: true,
  format: 'iife',
  // The oldest web view that Android phones still have. This changes the syntax, and adds no methods.
  target: ['chrome74', 'safari15'],
  legalComments: 'none',
  write: false,
});

const page = `<!doctype html>
<!-- Generated from scripts/chart-page by \`npm run build:chart\`. -->
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no" />
    <title>Chart</title>
    <style>
      html, body, #chart { height: 100%; margin: 0; overflow: hidden; }
      #chart { user-select: none; -webkit-user-select: none; -webkit-touch-callout: none; }
    </style>
  </head>
  <body>
    <div id="chart"></div>
    <!-- Draws with klinecharts, Apache License 2.0. -->
    <script>${script.text.replaceAll('</script', '<\\/script')}</script>
  </body>
</html>
`;
writeFileSync(new URL('../src/assets/html/kline/index.html', import.meta.url), page);
