/**
 * Scrolls the home tab's list in the web build while quotes pour in, and tells how busy that keeps
 * the page. Needs a build with EXPO_PUBLIC_APP_ENV=test in dist, or in the folder that is named.
 */
import { resolve } from 'node:path';

import { chromium } from '@playwright/test';

import { startSandbox } from '../../sandbox/server';
import { findChromium } from '../environment.mjs';

const QUOTES_PER_SECOND = 2000;
const ROWS_ON_SCREEN = 12;
const SCREENS = 10;

const sandbox = await startSandbox({ webRoot: resolve(process.argv[2] ?? 'dist') });
const browser = await chromium.launch({ executablePath: findChromium() });
const context = await browser.newContext({
  viewport: { width: 375, height: 812 },
  deviceScaleFactor: 2,
  isMobile: true,
  hasTouch: true,
});
const page = await context.newPage();

await page.addInitScript(`
  quotes = 0;
  longTasks = [];
  frames = [];
  WebSocket = class extends WebSocket {
    constructor(...address) {
      super(...address);
      this.addEventListener('message', () => quotes++);
    }
  };
  new PerformanceObserver((list) => {
    for (const { duration } of list.getEntries()) longTasks.push(Math.round(duration));
  }).observe({ entryTypes: ['longtask'] });
  (function next(time) {
    frames.push(time);
    requestAnimationFrame(next);
  })(0);
`);
await page.goto(sandbox.url);
await page.getByRole('tab', { name: 'All' }).click();
await page.getByText('EURUSD').waitFor();

const { market, gateway } = sandbox;
const start = performance.now();
let beats = 0;
const feed = setInterval(() => {
  const due = ((performance.now() - start) / 1000) * (QUOTES_PER_SECOND / ROWS_ON_SCREEN);
  for (; beats < due; beats++) {
    for (const symbol of market.instruments.keys()) {
      market.setPrice(symbol, market.price(symbol).bid * (1 + (Math.random() - 0.5) / 5000));
    }
    gateway.beat();
  }
}, 2);
await page.waitForTimeout(1000);

const devTools = await context.newCDPSession(page);
// The time that the page computed, whatever else the machine was doing.
await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
const busySeconds = async () =>
  (await devTools.send('Performance.getMetrics')).metrics.find(
    ({ name }) => name === 'TaskDuration',
  )?.value ?? NaN;

await page.evaluate('quotes = 0; longTasks = []; frames = []');
const [busyBefore, begin] = [await busySeconds(), performance.now()];
for (let screen = 0; screen < SCREENS; screen++) {
  const yDistance = screen % 2 ? 1600 : -1600;
  const gesture = { x: 180, y: 450, yDistance, speed: 1600, gestureSourceType: 'touch' } as const;
  await devTools.send('Input.synthesizeScrollGesture', gesture);
}
const seconds = (performance.now() - begin) / 1000;
const busy = (await busySeconds()) - busyBefore;
const { quotes, longTasks, longestFrame } = await page.evaluate<{
  quotes: number;
  longTasks: number[];
  longestFrame: number;
}>(`({
  quotes,
  longTasks,
  longestFrame: Math.max(...frames.slice(1).map((time, index) => time - frames[index])),
})`);
clearInterval(feed);

console.log(`Quotes a second    ${Math.round(quotes / seconds)}`);
console.log(`Main thread busy   ${((busy / seconds) * 100).toFixed(0)} %`);
console.log(`Tasks over 50 ms   ${longTasks.length ? longTasks.join(', ') : 'none'}`);
console.log(`Longest frame      ${Math.round(longestFrame)} ms`);
await browser.close();
await sandbox.close();
