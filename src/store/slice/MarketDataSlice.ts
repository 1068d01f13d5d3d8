import {
  createAction,
  createSelector,
  createSlice,
  original,
  prepareAutoBatched,
  type PayloadAction,
  type UnknownAction,
} from '@reduxjs/toolkit';
import { shallowEqual } from 'react-redux';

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

const finiteOrZero = (value: unknown): number => {
  const number = Number(value);
  return Number.isFinite(number) ? number : 0;
};

export const getMarketDataTime = (quote?: MarketQuote): number => finiteOrZero(quote?.time);
export const getMarketDataQuoteSeq = (quote?: MarketQuote): number => finiteOrZero(quote?.quoteSeq);
export const getKlineQuoteSyncKey = (pageSource: PageSource, symbol: string): string =>
  `${pageSource}:${symbol}`;

interface ChartKey {
  pageSource: PageSource;
  symbol: string;
}

const marketDataSlice = createSlice({
  name: 'marketData',
  initialState,
  reducers: {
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
    /** Without `syncId` whichever reload is running ends. */
    cancelKlineQuoteSync(state, { payload }: PayloadAction<ChartKey & { syncId?: number }>) {
      const { pageSource, symbol, syncId } = payload;
      const key = getKlineQuoteSyncKey(pageSource, symbol);
      if (syncId === undefined || state.klineQuoteSync[key]?.id === syncId) {
        delete state.klineQuoteSync[key];
      }
    },
    updateCurrentScreen(state, { payload }: PayloadAction<PageSource>) {
      state.currentScreen = payload;
    },
    addProfitTicket: {
      reducer(state, { payload }: PayloadAction<number>) {
        state.recordPrifitTicket = new Set(original(state)?.recordPrifitTicket).add(payload);
      },
      prepare: prepareAutoBatched<number>(),
    },
    removeProfitTicket: {
      reducer(state, { payload }: PayloadAction<number>) {
        const tickets = new Set(original(state)?.recordPrifitTicket);
        if (tickets.delete(payload)) state.recordPrifitTicket = tickets;
      },
      prepare: prepareAutoBatched<number>(),
    },
    clearProfitTickets(state) {
      state.recordPrifitTicket = new Set();
    },
    setTicketToPnl: {
      reducer(state, { payload }: PayloadAction<Record<string, number>>) {
        state.ticketToPnl = payload;
      },
      prepare: prepareAutoBatched<Record<string, number>>(),
    },
    updateTicketPnl(
      state,
      { payload }: PayloadAction<{ ticketId: number | string; pnlValue: number }>,
    ) {
      state.ticketToPnl[payload.ticketId] = payload.pnlValue;
    },
  },
});

export const {
  clearAllMarketData,
  startKlineQuoteSync,
  markKlineDataReady,
  finishKlineQuoteSync,
  cancelKlineQuoteSync,
  updateCurrentScreen,
  addProfitTicket,
  removeProfitTicket,
  clearProfitTickets,
  setTicketToPnl,
  updateTicketPnl,
} = marketDataSlice.actions;

// Quotes and profits come thousands of times a second, and copying a map for each would cost more
// than everything else together. So their maps are written in place, and what holds them is renewed.
// A quote is always a new object: views that read one symbol or one ticket see the change, and whole
// maps are read through selectors that give a copy. For these actions views wake once per frame.

export const updateFromWebSocket = createAction(
  'marketData/updateFromWebSocket',
  prepareAutoBatched<{ data: MarketQuote[]; pageSource: PageSource }>(),
);
export const updateTicketsPnlBatch = createAction(
  'marketData/updateTicketsPnlBatch',
  prepareAutoBatched<Record<string, number>>(),
);
export const setTotalPnlValue = createAction(
  'marketData/setTotalPnlValue',
  prepareAutoBatched<{ pageSource: PageSource; value: number }>(),
);

export const isLive = ({ type }: UnknownAction): boolean =>
  type === updateFromWebSocket.type ||
  type === updateTicketsPnlBatch.type ||
  type === setTotalPnlValue.type;

/** Lets the quotes of the last seconds be stored. */
export const keepQuotes = createAction('marketData/keepQuotes', prepareAutoBatched<void>());

/** The slice's other actions freeze the maps, which are then copied once. */
const writable = <T extends object>(map: T | undefined): T =>
  !map || Object.isFrozen(map) ? ({ ...map } as T) : map;

const isNewer = (quote: MarketQuote, { baselineQuoteSeq, baselineQuoteTime }: KlineQuoteSync) =>
  baselineQuoteSeq === undefined
    ? getMarketDataTime(quote) > baselineQuoteTime
    : getMarketDataQuoteSeq(quote) > baselineQuoteSeq;

function storeQuotes(
  state: MarketDataState,
  { data, pageSource }: { data: MarketQuote[]; pageSource: PageSource },
): MarketDataState {
  const quotes = writable(state.marketData[pageSource]);
  const isCounted = pageSource === PAGE_SOURCE.QUOTECHAT || pageSource === PAGE_SOURCE.TRADE;
  let { klineQuoteSync } = state;
  for (const quote of data) {
    if (!quote.symbol) continue;
    if (!isCounted) {
      quotes[quote.symbol] = quote;
      continue;
    }
    const quoteSeq = getMarketDataQuoteSeq(quotes[quote.symbol]) + 1;
    const counted = { ...quote, quoteSeq };
    quotes[quote.symbol] = counted;
    const key = getKlineQuoteSyncKey(pageSource, quote.symbol);
    const sync = klineQuoteSync[key];
    if (sync && isNewer(counted, sync)) {
      const fresh = { ...sync, hasFreshQuote: true, freshMarketData: counted };
      klineQuoteSync = { ...klineQuoteSync, [key]: fresh };
    }
  }
  const marketData = { ...state.marketData, [pageSource]: quotes };
  return { ...state, marketData, klineQuoteSync };
}

export default function marketDataReducer(
  state: MarketDataState = initialState,
  action: UnknownAction,
): MarketDataState {
  if (updateFromWebSocket.match(action)) return storeQuotes(state, action.payload);
  if (updateTicketsPnlBatch.match(action)) {
    return { ...state, ticketToPnl: Object.assign(writable(state.ticketToPnl), action.payload) };
  }
  if (setTotalPnlValue.match(action)) {
    const { pageSource, value } = action.payload;
    return { ...state, totalPnlValue: { ...state.totalPnlValue, [pageSource]: value } };
  }
  if (keepQuotes.match(action)) return { ...state };
  return marketDataSlice.reducer(state, action);
}

/** Copies a map that is written in place; the copy stays the same until the map changes. */
const selectCopy = <T extends object>(read: (slice: MarketDataState) => T | undefined) =>
  createSelector([(state: RootState) => state.marketData], (slice) => ({ ...read(slice) }) as T, {
    memoizeOptions: { resultEqualityCheck: shallowEqual },
  });

const quotesByPage = {
  quotes: selectCopy(({ marketData }) => marketData.quotes),
  quotechat: selectCopy(({ marketData }) => marketData.quotechat),
  trade: selectCopy(({ marketData }) => marketData.trade),
  accounts: selectCopy(({ marketData }) => marketData.accounts),
};

export const selectMarketData = (state: RootState) => state.marketData.marketData;
export const selectMarketDataByPage = (pageSource: PageSource) => quotesByPage[pageSource];
export const selectMarketDataBySymbol =
  (symbol: string, pageSource: PageSource) => (state: RootState) =>
    state.marketData.marketData[pageSource]?.[symbol];
export const selectKlineQuoteSync = (state: RootState) => state.marketData.klineQuoteSync;
export const selectKlineQuoteSyncBySymbol =
  (symbol: string, pageSource: PageSource) => (state: RootState) =>
    state.marketData.klineQuoteSync[getKlineQuoteSyncKey(pageSource, symbol)];
export const selectKlineVisibleMarketDataBySymbol = (symbol: string, pageSource: PageSource) => {
  const key = getKlineQuoteSyncKey(pageSource, symbol);
  return ({ marketData }: RootState) =>
    marketData.klineQuoteSync[key]
      ? marketData.klineVisibleMarketData[pageSource]?.[symbol]
      : marketData.marketData[pageSource]?.[symbol];
};
export const selectCurrentScreen = (state: RootState) => state.marketData.currentScreen;
export const selectTotalPnlValue = (state: RootState) => state.marketData.totalPnlValue;
export const selectTotalPnlValueBySource = (pageSource: PageSource) => (state: RootState) =>
  state.marketData.totalPnlValue[pageSource] ?? 0;
export const selectProfitTickets = (state: RootState) => state.marketData.recordPrifitTicket;
export const selectTicketToPnl = selectCopy(({ ticketToPnl }) => ticketToPnl);
export const selectTicketPnl = (ticket: number | string) => (state: RootState) =>
  state.marketData.ticketToPnl[ticket] || 0;
