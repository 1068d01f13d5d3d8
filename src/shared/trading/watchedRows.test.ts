import { PAGE_SOURCE } from '@/core/trading/constants';
import type { OpenOrderRecord } from '@/core/trading/types';
import { store } from '@/store';
import { updateCurrentScreen } from '@/store/slice/MarketDataSlice';
import { setOrderList, setPeddingOrderList } from '@/store/slice/OrderSlice';
import { webSocketManager } from '@/store/trading/webSocketManager';

import { createWatchedRows, resumeWatching } from './watchedRows';

const send = jest.spyOn(webSocketManager, 'send');

/** The frames sent since the last look. */
function frames(): string[] {
  const sent = send.mock.calls.map(([frame, source]) => (source ? `${frame} (${source})` : frame));
  send.mockClear();
  return sent;
}

/** A report as the list gives it: "-EURUSD" left the view, "GBPUSD" came. */
const report = (...symbols: string[]) => ({
  changed: symbols.map((symbol) => ({
    item: { symbol: symbol.replace('-', '') },
    isViewable: !symbol.startsWith('-'),
  })),
});

const SOURCE = PAGE_SOURCE.QUOTES;
const lists: ReturnType<typeof createWatchedRows>[] = [];

function watch(...symbols: string[]) {
  const rows = createWatchedRows(SOURCE);
  lists.push(rows);
  rows.report(report(...symbols));
  frames();
  return rows;
}

beforeEach(() => {
  store.dispatch(updateCurrentScreen(SOURCE));
});
afterEach(() => {
  for (const rows of lists.splice(0)) rows.release();
  frames();
});

it('watches what comes into view and gives up what leaves', () => {
  const rows = watch();
  rows.report(report('EURUSD', 'GBPUSD'));
  rows.report(report('-EURUSD', 'USDJPY'));
  expect(frames()).toEqual(['sub:EURUSD,GBPUSD (quotes)', 'unsub:EURUSD', 'sub:USDJPY (quotes)']);
  resumeWatching(SOURCE);
  expect(frames()).toEqual(['sub:GBPUSD,USDJPY (quotes)']);
  rows.release();
  resumeWatching(SOURCE);
  expect(frames()).toEqual(['unsub:GBPUSD,USDJPY']);
});

it('goes on watching a symbol whose row was reloaded', () => {
  const rows = watch('EURUSD');
  rows.report(report('EURUSD', '-EURUSD'));
  expect(frames()).toEqual(['sub:EURUSD (quotes)']);
  resumeWatching(SOURCE);
  expect(frames()).toEqual(['sub:EURUSD (quotes)']);
});

it('leaves the quotes alone that orders, or a list under the sheet, still need', () => {
  const order = (TICKET: number, SYMBOL: string) => ({ TICKET, SYMBOL }) as OpenOrderRecord;
  const hold = (positions: OpenOrderRecord[], pending: OpenOrderRecord[]) => {
    store.dispatch(setOrderList({ source: SOURCE, orders: positions }));
    store.dispatch(setPeddingOrderList({ source: SOURCE, orders: pending }));
  };
  hold([order(1, 'EURUSD')], [order(2, 'XAUUSD')]);
  watch('USDJPY');
  const sheet = watch('EURUSD', 'XAUUSD', 'USDJPY', 'GBPUSD', 'BTCUSD');
  sheet.report(report('-EURUSD', '-GBPUSD'));
  sheet.release();
  expect(frames()).toEqual(['unsub:GBPUSD', 'unsub:BTCUSD']);
  hold([], []);
});

it('follows a chart from symbol to symbol', () => {
  const chart = watch();
  chart.show(['EURUSD']);
  chart.show(['EURUSD']);
  chart.show(['XAUUSD']);
  expect(frames()).toEqual(['sub:EURUSD (quotes)', 'unsub:EURUSD', 'sub:XAUUSD (quotes)']);
});

it('keeps silent while another trading view has the socket', () => {
  const rows = watch('EURUSD');
  store.dispatch(updateCurrentScreen(PAGE_SOURCE.TRADE));
  rows.report(report('-EURUSD', 'USDJPY'));
  expect(frames()).toEqual([]);
  resumeWatching(SOURCE);
  expect(frames()).toEqual(['sub:USDJPY (quotes)']);
});
