import {
  createSlice,
  isAnyOf,
  isPending,
  original,
  prepareAutoBatched,
  type Draft,
  type PayloadAction,
} from '@reduxjs/toolkit';

import type { PageSource } from '@/core/trading/constants';
import { calcBaseValue, type BaseValues } from '@/core/trading/profit';
import type { OpenOrderRecord, OrderMessageEvent, TradeResult } from '@/core/trading/types';

import type { RootState } from '../types';

import { endsLogin } from './AuthSlice';
import { applyChange, type Change } from './orderChanges';
import { fetchOpenPosition, fetchPeddingPosition } from './orderRequests';

export { fetchOpenPosition, fetchPeddingPosition };

type ByPage<T> = Partial<Record<PageSource, T>>;

export interface OrderState {
  /** Open positions, the newest first. */
  orderObj: ByPage<OpenOrderRecord[]>;
  orderNumberObj: ByPage<number>;
  baseValueObj: BaseValues;
  peddingOrderObj: ByPage<OpenOrderRecord[]>;
  peddingOrderNumberObj: ByPage<number>;
  loading: boolean;
  peddingLoading: boolean;
  error: string | null;
  peddingError: string | null;
  /** Where a ticket stands in the position list. */
  ticketIndexMap: ByPage<Record<string, number>>;
  /** Where a symbol's positions stand in the position list. */
  symbolIndexMap: ByPage<Record<string, number[]>>;
  /** The outcome of the last trade command. */
  newOrderData: TradeResult | null;
  /** Notices that wait to be shown, the oldest first. */
  messageData: OrderMessageEvent[];
  /** Symbols of pending orders whose quotes are subscribed. */
  subSymbolList: string[];
  /** What became of single orders while a list was on its way, by its request. */
  heard: Record<string, Change[]>;
  /** The tickets that are no open position, or no pending order, any more, as the gateway has said. */
  gone: Record<Change['of'], number[]>;
}

const initialState: OrderState = {
  orderObj: {},
  orderNumberObj: {},
  baseValueObj: {},
  peddingOrderObj: {},
  peddingOrderNumberObj: {},
  loading: false,
  peddingLoading: false,
  error: null,
  peddingError: null,
  ticketIndexMap: {},
  symbolIndexMap: {},
  newOrderData: null,
  messageData: [],
  subSymbolList: [],
  heard: {},
  gone: { positions: [], pending: [] },
};

interface Orders {
  source: PageSource;
  orders: OpenOrderRecord[];
}
interface OneOrder {
  source: PageSource;
  order: OpenOrderRecord;
}
interface OrderChange {
  source: PageSource;
  orderId: number;
  updates: Partial<OpenOrderRecord>;
}
type OrderKey = Omit<OrderChange, 'updates'>;

/** The lists are read and replaced as plain ones: they may hold thousands of records. */
const plain = (state: Draft<OrderState>): OrderState => original(state) ?? state;

function setPositions(state: Draft<OrderState>, source: PageSource, orders: OpenOrderRecord[]) {
  const tickets: Record<string, number> = {};
  const symbols: Record<string, number[]> = {};
  orders.forEach(({ TICKET, SYMBOL }, index) => {
    if (SYMBOL) (symbols[SYMBOL] ??= []).push(index);
    if (TICKET) tickets[TICKET] = index;
  });
  state.orderObj[source] = orders;
  state.ticketIndexMap[source] = tickets;
  state.symbolIndexMap[source] = symbols;
}

/** Remembers a change for the lists on their way, which may have been written before it. */
function remember(state: Draft<OrderState>, change: Change) {
  for (const changes of Object.values(state.heard)) changes.push(change);
  if (!change.updates) state.gone[change.of].push(change.orderId);
}

function changePositions(state: Draft<OrderState>, source: PageSource, change: Omit<Change, 'of'>) {
  remember(state, { ...change, of: 'positions' });
  const before = plain(state).orderObj[source];
  // A list that was never loaded must not seem to be one with a single position.
  if (!before) return;
  const after = applyChange(before, change);
  if (after === before) return;
  setPositions(state, source, after);
  state.orderNumberObj[source] = (state.orderNumberObj[source] ?? 0) + after.length - before.length;
}

function changePending(state: Draft<OrderState>, source: PageSource, change: Omit<Change, 'of'>) {
  remember(state, { ...change, of: 'pending' });
  const before = plain(state).peddingOrderObj[source] ?? [];
  const after = applyChange(before, change);
  if (after === before) return;
  state.peddingOrderObj[source] = after;
  state.peddingOrderNumberObj[source] =
    (state.peddingOrderNumberObj[source] ?? 0) + after.length - before.length;
}

/** The last outcome and the waiting notices outlive a change of account. */
const reset = ({ newOrderData, messageData }: OrderState): OrderState => ({
  ...initialState,
  newOrderData,
  messageData,
});

const orderSlice = createSlice({
  name: 'order',
  initialState,
  reducers: {
    setOrderList(state, { payload }: PayloadAction<Orders>) {
      setPositions(state, payload.source, payload.orders);
    },
    setOrderNumberObj(state, { payload }: PayloadAction<{ source: PageSource; total: number }>) {
      state.orderNumberObj[payload.source] = payload.total;
    },
    addOrder(state, { payload: { source, order } }: PayloadAction<OneOrder>) {
      setPositions(state, source, [order, ...(plain(state).orderObj[source] ?? [])]);
    },
    updateOrder(state, { payload: { source, ...change } }: PayloadAction<OrderChange>) {
      changePositions(state, source, { ...change, mayAdd: true });
    },
    // A trade server that closes hundreds at once, or books their swaps, tells of each: views wake
    // once per frame.
    updateOrderField: {
      reducer(state, { payload: { source, ...change } }: PayloadAction<OrderChange>) {
        changePositions(state, source, change);
      },
      prepare: prepareAutoBatched<OrderChange>(),
    },
    removeOrder: {
      reducer(state, { payload: { source, orderId } }: PayloadAction<OrderKey>) {
        changePositions(state, source, { orderId });
      },
      prepare: prepareAutoBatched<OrderKey>(),
    },
    clearOrderList(state, { payload: { source } }: PayloadAction<{ source: PageSource }>) {
      setPositions(state, source, []);
    },
    setPeddingOrderList(state, { payload }: PayloadAction<Orders>) {
      state.peddingOrderObj[payload.source] = payload.orders;
    },
    setPeddingOrderNumber(
      state,
      { payload }: PayloadAction<{ source: PageSource; total: number }>,
    ) {
      state.peddingOrderNumberObj[payload.source] = payload.total;
    },
    addPeddingOrder(state, { payload: { source, order } }: PayloadAction<OneOrder>) {
      state.peddingOrderObj[source] = [order, ...(plain(state).peddingOrderObj[source] ?? [])];
    },
    updatePeddingOrder(state, { payload: { source, ...change } }: PayloadAction<OrderChange>) {
      changePending(state, source, { ...change, mayAdd: true });
    },
    deletePeddingOrder(state, { payload: { source, orderId } }: PayloadAction<OrderKey>) {
      changePending(state, source, { orderId });
    },
    /** Before they are loaded anew: an empty list would say that there are none. */
    clearPeddingOrderList(state, { payload: { source } }: PayloadAction<{ source: PageSource }>) {
      delete state.peddingOrderObj[source];
    },
    /** A base value of 0 would keep the profit of every position of the symbol at 0. */
    setBaseValue(state, { payload }: PayloadAction<{ symbol: string; baseValue: number }>) {
      if (payload.baseValue) state.baseValueObj[payload.symbol] = payload.baseValue;
    },
    setBaseValueFromOrder: {
      reducer(state, { payload }: PayloadAction<OpenOrderRecord>) {
        if (!payload.SYMBOL || state.baseValueObj[payload.SYMBOL]) return;
        const baseValue = calcBaseValue(payload);
        if (baseValue) state.baseValueObj[payload.SYMBOL] = baseValue;
      },
      prepare: prepareAutoBatched<OpenOrderRecord>(),
    },
    setNewOrderData(state, { payload }: PayloadAction<TradeResult>) {
      state.newOrderData = payload;
    },
    addMessageData(state, { payload }: PayloadAction<OrderMessageEvent>) {
      state.messageData.push(payload);
    },
    removeMessageData(state) {
      state.messageData.shift();
    },
    clearAllMessageData(state) {
      state.messageData = [];
    },
    addSubSymbol(state, { payload }: PayloadAction<string>) {
      if (!state.subSymbolList.includes(payload)) state.subSymbolList.push(payload);
    },
    setSubSymbolList(state, { payload }: PayloadAction<string[]>) {
      state.subSymbolList = payload;
    },
    resetSubSymbolList(state) {
      state.subSymbolList = [];
    },
    resetOrderState: reset,
  },
  extraReducers: (builder) =>
    builder
      .addMatcher(isPending(fetchOpenPosition, fetchPeddingPosition), (state, { meta }) => {
        state.heard[meta.requestId] = [];
      })
      .addMatcher(
        isAnyOf(fetchOpenPosition.settled, fetchPeddingPosition.settled),
        (state, { meta }) => {
          delete state.heard[meta.requestId];
        },
      )
      .addMatcher(endsLogin, () => initialState),
});

export const {
  setOrderList,
  setOrderNumberObj,
  addOrder,
  updateOrder,
  updateOrderField,
  removeOrder,
  clearOrderList,
  setPeddingOrderList,
  setPeddingOrderNumber,
  addPeddingOrder,
  updatePeddingOrder,
  deletePeddingOrder,
  clearPeddingOrderList,
  setBaseValue,
  setBaseValueFromOrder,
  setNewOrderData,
  addMessageData,
  removeMessageData,
  clearAllMessageData,
  addSubSymbol,
  setSubSymbolList,
  resetSubSymbolList,
  resetOrderState,
} = orderSlice.actions;

export default orderSlice.reducer;

const NO_ORDERS: OpenOrderRecord[] = [];

export const selectOrderObj = (state: RootState) => state.order.orderObj;
export const selectOrderNumberObj = (state: RootState) => state.order.orderNumberObj;
export const selectBaseValue = (state: RootState) => state.order.baseValueObj;
export const selectPeddingOrderObj = (state: RootState) => state.order.peddingOrderObj;
export const selectPeddingOrderNumberObj = (state: RootState) => state.order.peddingOrderNumberObj;
export const selectLoading = (state: RootState) => state.order.loading;
export const selectError = (state: RootState) => state.order.error;
export const selectPeddingLoading = (state: RootState) => state.order.peddingLoading;
export const selectPeddingError = (state: RootState) => state.order.peddingError;
export const selectNewewOrderData = (state: RootState) => state.order.newOrderData;
export const selectMessageData = (state: RootState) => state.order.messageData;
export const selectSubSymbolList = (state: RootState) => state.order.subSymbolList;
export const selectOrderListBySource = (source: PageSource) => (state: RootState) =>
  state.order.orderObj[source] ?? NO_ORDERS;
/** Whether the positions of a trading view are known; an account without any has an empty list. */
export const selectHasOrderList = (source: PageSource) => (state: RootState) =>
  state.order.orderObj[source] !== undefined;
export const selectPeddingOrderListBySource = (source: PageSource) => (state: RootState) =>
  state.order.peddingOrderObj[source] ?? NO_ORDERS;
export const selectOrderNumberBySource = (source: PageSource) => (state: RootState) =>
  state.order.orderNumberObj[source] ?? 0;
export const selectPeddingOrderNumberBySource = (source: PageSource) => (state: RootState) =>
  state.order.peddingOrderNumberObj[source] ?? 0;
export const selectBaseValueBySymbol = (symbol: string) => (state: RootState) =>
  state.order.baseValueObj[symbol];
