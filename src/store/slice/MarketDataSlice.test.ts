import type { KlineQuoteSync, MarketQuote } from '@/core/trading/types';

import type { RootState } from '../types';

import reducer, * as slice from './MarketDataSlice';

let marketData: slice.MarketDataState;
beforeEach(() => {
  marketData = reducer(undefined, { type: 'start' });
});

const dispatch = (action: Parameters<typeof reducer>[1]) => {
  marketData = reducer(marketData, action);
};
const select = <T>(selector: (state: RootState) => T): T => selector({ marketData } as RootState);

const quote = (bidPrice: string, time = '1700000000') =>
  ({ symbol: 'EURUSD', bidPrice, time }) as MarketQuote;
const receive = (pageSource: 'quotes' | 'trade', ...data: MarketQuote[]) =>
  dispatch(slice.updateFromWebSocket({ pageSource, data }));

const sync: KlineQuoteSync = {
  id: 7,
  reason: 'period',
  symbol: 'EURUSD',
  pageSource: 'trade',
  periodMinutes: 5,
  startedAt: 0,
  baselineQuoteTime: 1700000000,
  baselineQuoteSeq: 1,
  hasKlineData: false,
  hasFreshQuote: false,
};
const chart = { pageSource: 'trade', symbol: 'EURUSD' } as const;
const selectLive = slice.selectMarketDataBySymbol('EURUSD', 'trade');
const selectShown = slice.selectKlineVisibleMarketDataBySymbol('EURUSD', 'trade');

test('quotes are kept per view, and counted where charts follow them', () => {
  receive('quotes', quote('1.1'), { ...quote('9'), symbol: '' });
  receive('trade', quote('1.2'));
  receive('trade', quote('1.3'));
  expect(select(slice.selectMarketDataByPage('quotes'))).toEqual({ EURUSD: quote('1.1') });
  expect(select(selectLive)).toEqual({ ...quote('1.3'), quoteSeq: 2 });
});

test('every change of a quote or a profit shows, whatever came between', () => {
  const selectPage = slice.selectMarketDataByPage('quotes');
  receive('quotes', quote('1.1'));
  dispatch(slice.updateTicketsPnlBatch({ 1: 5 }));
  const [page, profits] = [select(selectPage), select(slice.selectTicketToPnl)];
  dispatch(slice.setTotalPnlValue({ pageSource: 'trade', value: 5 }));
  expect([select(selectPage), select(slice.selectTicketToPnl)]).toEqual([page, profits]);
  expect(select(selectPage)).toBe(page);

  // This one freezes what the slice holds.
  dispatch(slice.updateCurrentScreen('accounts'));
  const before = marketData;
  receive('quotes', quote('1.2'));
  dispatch(slice.updateTicketsPnlBatch({ 2: 3 }));
  expect(marketData).not.toBe(before);
  expect(page).toEqual({ EURUSD: quote('1.1') });
  expect(select(selectPage)).toEqual({ EURUSD: quote('1.2') });
  expect(select(slice.selectTicketToPnl)).toEqual({ 1: 5, 2: 3 });
  expect(select(slice.selectTicketPnl(3))).toBe(0);
  expect(select(slice.selectTotalPnlValueBySource('quotes'))).toBe(0);
});

test('a chart’s quote stands still until its candles have loaded', () => {
  receive('trade', quote('1.1'));
  dispatch(slice.startKlineQuoteSync(sync));
  receive('trade', quote('1.2'));
  expect(select(selectShown)?.bidPrice).toBe('1.1');
  expect(select(selectLive)?.bidPrice).toBe('1.2');

  dispatch(slice.markKlineDataReady({ ...chart, syncId: 6 }));
  dispatch(slice.finishKlineQuoteSync({ ...chart, syncId: 6 }));
  expect(select(slice.selectKlineQuoteSyncBySymbol('EURUSD', 'trade'))).toMatchObject({
    hasKlineData: false,
    hasFreshQuote: true,
    freshMarketData: { bidPrice: '1.2' },
  });

  dispatch(slice.finishKlineQuoteSync({ ...chart, syncId: 7 }));
  expect(select(slice.selectKlineQuoteSync)).toEqual({});
  expect(select(selectShown)?.bidPrice).toBe('1.2');
});

test('without a count, a newer time makes a quote fresh; a reload can be cancelled', () => {
  dispatch(slice.startKlineQuoteSync({ ...sync, baselineQuoteSeq: undefined }));
  receive('trade', quote('1.2'));
  const selectSync = slice.selectKlineQuoteSyncBySymbol('EURUSD', 'trade');
  expect(select(selectSync)?.hasFreshQuote).toBe(false);
  receive('trade', quote('1.3', '1700000001'));
  expect(select(selectSync)?.hasFreshQuote).toBe(true);
  expect(select(selectShown)).toBeUndefined();

  dispatch(slice.cancelKlineQuoteSync({ ...chart, syncId: 6 }));
  expect(select(selectSync)).toBeDefined();
  dispatch(slice.cancelKlineQuoteSync(chart));
  expect(select(selectSync)).toBeUndefined();
});

test('a ticket is asked for once', () => {
  for (const ticket of [1, 1, 2]) dispatch(slice.addProfitTicket(ticket));
  dispatch(slice.removeProfitTicket(2));
  expect([...select(slice.selectProfitTickets)]).toEqual([1]);
});
