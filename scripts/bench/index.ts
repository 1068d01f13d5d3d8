import type { UnknownAction } from '@reduxjs/toolkit';
import { Decimal } from 'decimal.js';

import { FakeSocket } from '@/store/trading/fakeSocket';

import { installClock } from './clock';

/**
 * Runs the real store and trading socket through a busy market and tells what a quote costs, beside
 * a bare loop that only reads the lines and compares their prices. Fails when a figure comes out wrong.
 */
const SYMBOLS = 200;
const LINES = 20_000;
const LINES_PER_SECOND = 2000;
const SOURCE = 'trade';
/** The first runs warm the engine up; the quickest one counts. */
const RUNS = 8;

const realTime = performance.now.bind(performance);
const advance = installClock();

let writes = 0;
Object.assign(globalThis, {
  WebSocket: FakeSocket,
  localStorage: { getItem: () => null, setItem: () => void writes++, removeItem() {} },
});

/** The same figures in every run. */
let seed = 1;
const random = () => (seed = (seed * 48_271) % 2_147_483_647) / 2_147_483_647;

const names = Array.from({ length: SYMBOLS }, (_, index) => `SYMBOL${index}`);
const bids = names.map(() => 100_000 + Math.floor(random() * 50_000));
const lines = Array.from({ length: LINES }, () => {
  const index = Math.floor(random() * SYMBOLS);
  const bid = (bids[index] = (bids[index] ?? 0) + Math.floor(random() * 21) - 10);
  const write = (points: number) => (points / 100_000).toFixed(5);
  return `${names[index]} ${write(bid + 12)} ${write(bid)} 1700000000 1.09800 1.60000 0.90000 1.09500`;
});
const positions = names.map((SYMBOL, index) => ({
  TICKET: index + 1,
  SYMBOL,
  CMD: index % 2,
  VOLUME: 0.1,
  OPEN_PRICE: 1.2,
  CLOSE_PRICE: 1.21,
  PROFIT: index % 2 ? -100 : 100,
  OPEN_TIME: '',
  CLOSE_TIME: '',
  TP: 0,
  SL: 0,
  SWAPS: 0,
  COMMISSION: 0,
  DIGITS: 5,
  COMMENT: '',
  MARGIN: 0,
  LOGIN: 1,
}));

function quickest(run: () => void): number {
  const durations = Array.from({ length: RUNS }, () => {
    const start = realTime();
    run();
    return realTime() - start;
  });
  return Math.min(...durations);
}

interface BareQuote {
  ask: string;
  bid: string;
  askChange: number;
  bidChange: number;
  changePercent: string;
  count: number;
}

/** Reads every line and compares it with the one before and with yesterday, and does nothing else. */
function runBareLoop(): Map<string, BareQuote> {
  const quotes = new Map<string, BareQuote>();
  for (const line of lines) {
    const [symbol = '', ask = '', bid = '', , , , , close = ''] = line.split(' ');
    const before = quotes.get(symbol);
    quotes.set(symbol, {
      ask,
      bid,
      askChange: before ? Math.sign(Number(ask) - Number(before.ask)) : 0,
      bidChange: before ? Math.sign(Number(bid) - Number(before.bid)) : 0,
      changePercent: ((Number(bid) / Number(close) - 1) * 100).toFixed(2),
      count: (before?.count ?? 0) + 1,
    });
  }
  return quotes;
}

async function runApp() {
  const { store } = await import('@/store');
  const market = await import('@/store/slice/MarketDataSlice');
  const orders = await import('@/store/slice/OrderSlice');
  const { setLoginInfo } = await import('@/store/slice/AuthSlice');
  const { webSocketManager } = await import('@/store/trading/webSocketManager');

  let profitRuns = 0;
  const { dispatch } = store;
  store.dispatch = ((action: UnknownAction) => {
    if (action.type === market.updateTicketsPnlBatch.type) profitRuns++;
    return dispatch(action);
  }) as typeof dispatch;

  store.dispatch(setLoginInfo({ token: 'bench' }));
  store.dispatch(market.updateCurrentScreen(SOURCE));
  webSocketManager.connect({ server_host: 'ws://bench', server_name: 'Bench', loginid: 0 });
  const socket = FakeSocket.last;
  socket.accept();
  webSocketManager.send(`sub:${names.join(',')}`, SOURCE);
  store.dispatch(orders.setOrderList({ source: SOURCE, orders: positions }));

  // Views as React Redux has them: one listener, which lets each view look at its own figure.
  let frames = 0;
  let wakeUps = 0;
  const selectors: ((state: ReturnType<typeof store.getState>) => unknown)[] = names.flatMap(
    (symbol, index) => [
      market.selectMarketDataBySymbol(symbol, SOURCE),
      market.selectKlineVisibleMarketDataBySymbol(symbol, SOURCE),
      market.selectTicketPnl(index + 1),
      orders.selectBaseValueBySymbol(symbol),
      orders.selectOrderListBySource(SOURCE),
    ],
  );
  const seen = selectors.map((select) => select(store.getState()));
  store.subscribe(() => {
    frames++;
    const state = store.getState();
    selectors.forEach((select, view) => {
      const value = select(state);
      if (value !== seen[view]) wakeUps++;
      seen[view] = value;
    });
  });
  advance(6000);
  [profitRuns, writes, frames, wakeUps] = [0, 0, 0, 0];

  const duration = quickest(() => {
    for (const line of lines) {
      socket.receive(line);
      advance(1000 / LINES_PER_SECOND);
    }
  });
  advance(1000);
  return { duration, frames, wakeUps, profitRuns, writes, state: store.getState() };
}

/** Compares what the store holds in the end with what the lines and positions alone tell. */
function checkFigures({ marketData }: Awaited<ReturnType<typeof runApp>>['state']): string[] {
  const faults: string[] = [];
  const quotes = runBareLoop();
  let total = new Decimal(0);
  for (const { SYMBOL, CMD, OPEN_PRICE, CLOSE_PRICE, PROFIT } of positions) {
    const expected = quotes.get(SYMBOL);
    const quote = marketData.marketData[SOURCE]?.[SYMBOL];
    if (!expected || quote?.askPrice !== expected.ask || quote.bidPrice !== expected.bid) {
      faults.push(`${SYMBOL}: the last quote is wrong`);
      continue;
    }
    if (quote.quoteSeq !== expected.count * RUNS) faults.push(`${SYMBOL}: quotes were not counted`);
    const move = new Decimal(CMD ? expected.ask : expected.bid).minus(OPEN_PRICE);
    const profit = move.times(PROFIT).div(new Decimal(CLOSE_PRICE).minus(OPEN_PRICE));
    total = total.plus(profit.toDecimalPlaces(2));
  }
  const published = marketData.totalPnlValue[SOURCE];
  if (published !== total.toNumber()) faults.push(`The total is ${published}, not ${total}`);
  return faults;
}

async function main(): Promise<void> {
  const app = await runApp();
  const bare = quickest(runBareLoop);
  const perQuote = (duration: number) => ((duration * 1000) / LINES).toFixed(2);
  console.log(`The app            ${perQuote(app.duration)} µs per quote`);
  console.log(`A bare loop        ${perQuote(bare)} µs per quote`);
  console.log(`Ratio              ${(app.duration / bare).toFixed(1)}`);
  console.log(`Frames with news   ${app.frames / RUNS}`);
  console.log(`View wake-ups      ${Math.round(app.wakeUps / RUNS)}`);
  console.log(`Profit runs        ${Math.round(app.profitRuns / RUNS)}`);
  console.log(`Storage writes     ${app.writes / RUNS}`);
  const faults = checkFigures(app.state);
  for (const fault of faults) console.error(fault);
  process.exit(faults.length > 0 ? 1 : 0);
}

void main();
