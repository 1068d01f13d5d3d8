import { PAGE_SOURCE } from '@/core/trading/constants';
import type { OpenOrderRecord } from '@/core/trading/types';
import { store } from '@/store';
import { updateCurrentScreen } from '@/store/slice/MarketDataSlice';
import { setOrderList } from '@/store/slice/OrderSlice';
import { webSocketManager } from '@/store/trading/webSocketManager';

import { createWatchedRows } from './watchedRows';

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

function watch(...symbols: string[]) {
  const rows = createWatchedRows();
  rows.focus();
  rows.report(report(...symbols));
  frames();
  return rows;
}

it('watches what comes into view and gives up what leaves', () => {
  const rows = createWatchedRows();
  rows.focus();
  expect(frames()).toEqual(['sub: (quotes)']);
  rows.report(report('EURUSD', 'GBPUSD'));
  rows.report(report('-EURUSD', 'USDJPY'));
  expect(frames()).toEqual(['sub:EURUSD,GBPUSD (quotes)', 'unsub:EURUSD', 'sub:USDJPY (quotes)']);
  rows.blur();
  rows.focus();
  expect(frames()).toEqual(['unsuball', 'sub:GBPUSD,USDJPY (quotes)']);
});

it('goes on watching a symbol whose row was reloaded', () => {
  const rows = watch('EURUSD');
  rows.report(report('EURUSD', '-EURUSD'));
  expect(frames()).toEqual(['unsub:EURUSD', 'sub:EURUSD (quotes)']);
  rows.focus();
  expect(frames()).toEqual(['sub:EURUSD (quotes)']);
});

it('leaves the quotes of open positions alone', () => {
  const orders = [{ TICKET: 1, SYMBOL: 'EURUSD' } as OpenOrderRecord];
  store.dispatch(setOrderList({ source: PAGE_SOURCE.QUOTES, orders }));
  const rows = watch('EURUSD', 'GBPUSD');
  rows.report(report('-EURUSD'));
  rows.release();
  expect(frames()).toEqual(['unsub:GBPUSD']);
  store.dispatch(setOrderList({ source: PAGE_SOURCE.QUOTES, orders: [] }));
});

it('keeps silent while another trading view has the socket', () => {
  const rows = watch('EURUSD');
  store.dispatch(updateCurrentScreen(PAGE_SOURCE.TRADE));
  rows.report(report('-EURUSD', 'USDJPY'));
  expect(frames()).toEqual([]);
  rows.focus();
  expect(frames()).toEqual(['sub:USDJPY (quotes)']);
});
