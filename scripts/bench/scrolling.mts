/**
 * Scrolls a list of the web build, or watches a chart, while quotes pour in, and tells how busy that
 * keeps the page: `tsx scripts/bench/scrolling.mts [quotes | orders | chart] [folder] [slowdown]`.
 * Needs a build with EXPO_PUBLIC_APP_ENV=test in dist, or in the folder that is named.
 */
import { resolve } from 'node:path';

import { chromium, type Page } from '@playwright/test';

import { startSandbox } from '../../sandbox/server';
import { findChromium } from '../environment.mjs';

const SCREENS = 10;
const POSITIONS = 50;
const CANDLES = 3000;
/** How long a chart is watched. */
const WATCH_MS = 10_000;

interface List {
  quotesPerSecond: number;
  /** How many times slower than this machine the phone is. */
  slowdown: number;
  /** Symbols whose quotes reach the page. */
  symbols: number;
  isStill?: boolean;
  open: (page: Page) => Promise<void>;
}

const LISTS: Record<string, List> = {
  /** The home tab with all symbols. */
  quotes: {
    quotesPerSecond: 2000,
    slowdown: 1,
    symbols: 12,
    async open(page) {
      await page.goto(sandbox.url);
      await page.getByRole('tab', { name: 'All' }).click();
      await page.getByText('EURUSD').waitFor();
    },
  },
  /** The open positions of a member. */
  orders: {
    quotesPerSecond: 1000,
    slowdown: 4,
    symbols: 25,
    async open(page) {
      const { broker, market, url } = sandbox;
      const [member] = broker.members;
      const account = market.accounts.find(({ memberId }) => memberId === member?.id);
      if (!member || !account) throw new Error('The sandbox has no member with an account');
      const symbols = [...market.instruments.values()].slice(0, this.symbols);
      for (let index = 0; index < POSITIONS; index++) {
        const { symbol, minLots } = symbols[index % symbols.length]!;
        market.openPosition(account, { symbol, cmd: index % 2, lots: minLots });
      }
      const { access_token, refresh_token, expire_time } = broker.signIn(member);
      const stored = {
        access_token,
        refresh_token,
        token_expire_time: String(expire_time),
        'persist:auth': JSON.stringify({ isLoggedIn: 'true', _persist: '{"version":-1}' }),
      };
      await page.addInitScript((entries) => {
        for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, value);
      }, stored);
      await page.goto(`${url}/homeTabs/orders`);
      await page.getByRole('tab', { name: `Open ${POSITIONS}` }).waitFor();
    },
  },
  /** One symbol, as after much scrolling back. */
  chart: {
    quotesPerSecond: 100,
    slowdown: 1,
    symbols: 1,
    isStill: true,
    async open(page) {
      const path = '/api/kchart/chart';
      const query = { symbol: 'BTCUSD', date: 1, end: 0, count: CANDLES };
      const reply = await fetch(sandbox.url + path, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: JSON.stringify(query),
      });
      sandbox.faults.set(path, { reply: (await reply.json()) as object });
      await page.goto(`${sandbox.url}/kline?symbolName=${query.symbol}`);
      await page.frameLocator('iframe').locator('canvas').first().waitFor();
    },
  },
};

const [name = 'quotes', folder = 'dist', slowdown] = process.argv.slice(2);
const list = LISTS[name];
if (!list) throw new Error(`There is no list ${name}`);
const sandbox = await startSandbox({ webRoot: resolve(folder) });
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
await list.open(page);

const { market, gateway } = sandbox;
const start = performance.now();
let beats = 0;
const feed = setInterval(() => {
  const due = ((performance.now() - start) / 1000) * (list.quotesPerSecond / list.symbols);
  for (; beats < due; beats++) {
    for (const symbol of market.instruments.keys()) {
      market.setPrice(symbol, market.price(symbol).bid * (1 + (Math.random() - 0.5) / 5000));
    }
    gateway.beat();
  }
}, 2);
const devTools = await context.newCDPSession(page);
await devTools.send('Emulation.setCPUThrottlingRate', {
  rate: Number(slowdown) || list.slowdown,
});
await page.waitForTimeout(1000);

// The time that the page computed, whatever else the machine was doing.
await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
const busySeconds = async () =>
  (await devTools.send('Performance.getMetrics')).metrics.find(
    ({ name }) => name === 'TaskDuration',
  )?.value ?? NaN;

await page.evaluate('quotes = 0; longTasks = []; frames = []');
const [busyBefore, begin] = [await busySeconds(), performance.now()];
if (list.isStill) await page.waitForTimeout(WATCH_MS);
for (let screen = 0; screen < SCREENS && !list.isStill; screen++) {
  const yDistance = screen % 2 ? 1600 : -1600;
  // Chromium without a window makes nothing of a finger's gestures.
  const gesture = { x: 180, y: 450, yDistance, speed: 1600, gestureSourceType: 'mouse' } as const;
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
