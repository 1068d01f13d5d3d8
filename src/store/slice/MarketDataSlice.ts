import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';

import { PAGE_SOURCE, type PageSource } from '@/core/trading/constants';
import type { KlineQuoteSync, MarketQuote } from '@/core/trading/types';

import type { RootState } from '../types';

type QuotesBySymbol = Record<string, MarketQuote>;
type QuotesByPage = Partial<Record<PageSource, QuotesBySymbol>>;

export interface MarketDataState {
  /** The live quotes. */
  marketData: QuotesByPage;
  /** What a chart view shows while its candles reload. */
  klineVisibleMarketData: QuotesByPage;
  klineQuoteSync: Record<string, KlineQuoteSync>;
  /** The trading view in focus. */
  currentScreen: PageSource;
  totalPnlValue: Partial<Record<PageSource, number>>;
  /** Tickets whose profit the trade server has to tell. */
  recordPrifitTicket: ReadonlySet<number>;
  ticketToPnl: Record<string, number>;
}

const initialState: MarketDataState = {
  marketData: {},
  klineVisibleMarketData: {},
  klineQuoteSync: {},
  currentScreen: PAGE_SOURCE.QUOTES,
  totalPnlValue: {},
  recordPrifitTicket: new Set(),
  ticketToPnl: {},
};

interface ChartKey {
  pageSource: PageSource;
  symbol: string;
}

const finiteOrZero = (value: unknown): number => {
  const number = Number(value);
  return Number.isFinite(number) ? number : 0;
};

export const getMarketDataTime = (quote?: MarketQuote): number => finiteOrZero(quote?.time);
export const getMarketDataQuoteSeq = (quote?: MarketQuote): number => finiteOrZero(quote?.quoteSeq);
export const getKlineQuoteSyncKey = (pageSource: PageSource, symbol: string): string =>
  `${pageSource}:${symbol}`;

const isNewer = (quote: MarketQuote, { baselineQuoteSeq, baselineQuoteTime }: KlineQuoteSync) =>
  baselineQuoteSeq === undefined
    ? getMarketDataTime(quote) > baselineQuoteTime
    : getMarketDataQuoteSeq(quote) > baselineQuoteSeq;

const marketDataSlice = createSlice({
  name: 'marketData',
  initialState,
  reducers: {
    updateFromWebSocket(
      state,
      { payload }: PayloadAction<{ data: MarketQuote[]; pageSource: PageSource }>,
    ) {
      const { data, pageSource } = payload;
      const quotes = (state.marketData[pageSource] ??= {});
      const isChart = pageSource === PAGE_SOURCE.QUOTECHAT || pageSource === PAGE_SOURCE.TRADE;
      for (const quote of data) {
        if (!quote.symbol) continue;
        if (!isChart) {
          quotes[quote.symbol] = quote;
          continue;
        }
        const quoteSeq = getMarketDataQuoteSeq(quotes[quote.symbol]) + 1;
        const counted = { ...quote, quoteSeq };
        quotes[quote.symbol] = counted;
        const sync = state.klineQuoteSync[getKlineQuoteSyncKey(pageSource, quote.symbol)];
        if (sync && isNewer(counted, sync)) {
          sync.hasFreshQuote = true;
          sync.freshMarketData = counted;
        }
      }
    },
    clearAllMarketData(state) {
      state.marketData = {};
      state.klineVisibleMarketData = {};
      state.klineQuoteSync = {};
    },
    startKlineQuoteSync(state, { payload }: PayloadAction<KlineQuoteSync>) {
      const { pageSource, symbol } = payload;
      const quote = state.marketData[pageSource]?.[symbol];
      if (quote) (state.klineVisibleMarketData[pageSource] ??= {})[symbol] = quote;
      state.klineQuoteSync[getKlineQuoteSyncKey(pageSource, symbol)] = payload;
    },
    markKlineDataReady(state, { payload }: PayloadAction<ChartKey & { syncId: number }>) {
      const sync = state.klineQuoteSync[getKlineQuoteSyncKey(payload.pageSource, payload.symbol)];
      if (sync?.id === payload.syncId) sync.hasKlineData = true;
    },
    finishKlineQuoteSync(
      state,
      { payload }: PayloadAction<ChartKey & { syncId: number; marketData?: MarketQuote | null }>,
    ) {
      const { pageSource, symbol, syncId, marketData } = payload;
      const key = getKlineQuoteSyncKey(pageSource, symbol);
      const sync = state.klineQuoteSync[key];
      if (sync?.id !== syncId) return;
      const quote = sync.freshMarketData ?? marketData ?? state.marketData[pageSource]?.[symbol];
      if (quote) (state.klineVisibleMarketData[pageSource] ??= {})[symbol] = quote;
      delete state.klineQuoteSync[key];
    },
    cancelKlineQuoteSync(state, { payload }: PayloadAction<ChartKey & { syncId?: number }>) {
      const key = getKlineQuoteSyncKey(payload.pageSource, payload.symbol);
      const { syncId = state.klineQuoteSync[key]?.id } = payload;
      if (state.klineQuoteSync[key]?.id === syncId) delete state.klineQuoteSync[key];
    },
    updateCurrentScreen(state, { payload }: PayloadAction<PageSource>) {
      state.currentScreen = payload;
    },
    setTotalPnlValue(state, { payload }: PayloadAction<{ pageSource: PageSource; value: number }>) {
      state.totalPnlValue[payload.pageSource] = payload.value;
    },
    addProfitTicket(state, { payload }: PayloadAction<number>) {
      state.recordPrifitTicket = new Set(original(state)?.recordPrifitTicket).add(payload);
    },
    removeProfitTicket(state, { payload }: PayloadAction<number>) {
      const tickets = new Set(original(state)?.recordPrifitTicket);
      if (tickets.delete(payload)) state.recordPrifitTicket = tickets;
    },
    clearProfitTickets(state) {
      state.recordPrifitTicket = new Set();
    },
    setTicketToPnl(state, { payload }: PayloadAction<Record<string, number>>) {
      state.ticketToPnl = payload;
    },
    updateTicketPnl(
      state,
      { payload }: PayloadAction<{ ticketId: number | string; pnlValue: number }>,
    ) {
      state.ticketToPnl[payload.ticketId] = payload.pnlValue;
    },
    updateTicketsPnlBatch(state, { payload }: PayloadAction<Record<string, number>>) {
      Object.assign(state.ticketToPnl, payload);
    },
  },
});

export const {
  updateFromWebSocket,
  clearAllMarketData,
  startKlineQuoteSync,
  markKlineDataReady,
  finishKlineQuoteSync,
  cancelKlineQuoteSync,
  updateCurrentScreen,
  setTotalPnlValue,
  addProfitTicket,
  removeProfitTicket,
  clearProfitTickets,
  setTicketToPnl,
  updateTicketPnl,
  updateTicketsPnlBatch,
} = marketDataSlice.actions;

export default marketDataSlice.reducer;

const NO_QUOTES: QuotesBySymbol = {};

export const selectMarketData = (state: RootState) => state.marketData.marketData;
export const selectMarketDataByPage = (pageSource: PageSource) => (state: RootState) =>
  state.marketData.marketData[pageSource] ?? NO_QUOTES;
export const selectMarketDataBySymbol =
  (symbol: string, pageSource: PageSource) => (state: RootState) =>
    state.marketData.marketData[pageSource]?.[symbol];
export const selectKlineQuoteSync = (state: RootState) => state.marketData.klineQuoteSync;
export const selectKlineQuoteSyncBySymbol =
  (symbol: string, pageSource: PageSource) => (state: RootState) =>
    state.marketData.klineQuoteSync[getKlineQuoteSyncKey(pageSource, symbol)];
export const selectKlineVisibleMarketDataBySymbol =
  (symbol: string, pageSource: PageSource) =>
  ({ marketData }: RootState) =>
    marketData.klineQuoteSync[getKlineQuoteSyncKey(pageSource, symbol)]
      ? marketData.klineVisibleMarketData[pageSource]?.[symbol]
      : marketData.marketData[pageSource]?.[symbol];
export const selectCurrentScreen = (state: RootState) => state.marketData.currentScreen;
export const selectTotalPnlValue = (state: RootState) => state.marketData.totalPnlValue;
export const selectTotalPnlValueBySource = (pageSource: PageSource) => (state: RootState) =>
  state.marketData.totalPnlValue[pageSource] ?? 0;
export const selectProfitTickets = (state: RootState) => state.marketData.recordPrifitTicket;
export const selectTicketToPnl = (state: RootState) => state.marketData.ticketToPnl;
export const selectTicketPnl = (ticket: number | string) => (state: RootState) =>
  state.marketData.ticketToPnl[ticket] || 0;
