// Bundles the page that draws candles into one file, src/assets/html/kline/index.html.
import { copyFileSync, readFileSync, writeFileSync } from 'node:fs';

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
  legalComments: 'eof',
  write: false,
});

const library = new URL('../node_modules/klinecharts/', import.meta.url);
const folder = new URL('../src/assets/html/kline/', import.meta.url);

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
    <!--
${readFileSync(new URL('NOTICE', library), 'utf8').trim()}
    -->
    <script>${script.text.replaceAll('</script', '<\\/script')}</script>
  </body>
</html>
`;
writeFileSync(new URL('index.html', folder), page);
copyFileSync(new URL('LICENSE', library), new URL('LICENSE', folder));
