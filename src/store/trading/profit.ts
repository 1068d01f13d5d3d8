import { Decimal } from 'decimal.js';

import { toNumber } from '@/core/format/amount';
import { PAGE_SOURCE, type PageSource } from '@/core/trading/constants';
import { calcPnlValue, isBuySide, isConverted } from '@/core/trading/profit';
import type { MarketQuote, Numeric, OpenOrderRecord } from '@/core/trading/types';

import { store } from '../index';
import {
  addProfitTicket,
  clearProfitTickets,
  setTotalPnlValue,
  updateTicketsPnlBatch,
} from '../slice/MarketDataSlice';

type Prices = Pick<MarketQuote, 'symbol' | 'askPrice' | 'bidPrice'>;

/** The positions of one view, valued symbol by symbol. */
interface Book {
  sums: Map<string, Decimal>;
  total: Decimal;
}

/** A symbol's positions are valued at once, and then at most this often. */
const INTERVAL = 500;
/** Those that are left when others go are valued after so many milliseconds. */
const PAUSE = 100;
const SOURCES = Object.values(PAGE_SOURCE);

/** Buys would be closed at the bid, sells at the ask. */
const exitPrice = ({ CMD }: OpenOrderRecord, { askPrice, bidPrice }: Prices): string =>
  isBuySide(CMD) ? bidPrice : askPrice;

/**
 * The server rounds its profit to cents. Scaled up more than twice, that would show, and without a
 * profit or a move of the price nothing can be scaled: then it is time to ask for its profit again.
 */
const isVague = ({ PROFIT, OPEN_PRICE, CLOSE_PRICE }: OpenOrderRecord, profit: number): boolean =>
  !Number(PROFIT) ||
  Number(OPEN_PRICE) === Number(CLOSE_PRICE) ||
  Math.abs(profit) > 2 * Math.abs(Number(PROFIT));

/** Whether the rate of a converted profit has moved, as far as the price tells, by a cent or more. */
const hasDrifted = (
  position: OpenOrderRecord,
  profit: number,
  price: string,
  contractSize: Numeric | undefined,
): boolean =>
  Math.abs(profit * (Number(price) / Number(position.CLOSE_PRICE) - 1)) >= 0.01 &&
  isConverted(position, contractSize);

/**
 * Keeps the profit of every position, and each view's total, in step with quotes and positions.
 * `ask` has the server tell profits that quotes alone do not; false when it cannot be asked. `hasLine`
 * tells whether quotes can come.
 */
export function createProfitEngine(
  ask: (tickets: ReadonlySet<number>) => boolean,
  hasLine: () => boolean,
) {
  const quotes = new Map<string, Prices>();
  /** When a symbol was valued last, or will be next. */
  const runs = new Map<string, number>();
  let runsOf: PageSource | undefined;
  const books = new Map<PageSource, Book>();
  let seenLists = store.getState().order.orderObj;
  /** Asked for since the last beat. Those still in doubt wait for the next one. */
  const asked = new Set<number>();

  function resolve(vague: number[]): void {
    const fresh = new Set(vague.filter((ticket) => !asked.has(ticket)));
    if (fresh.size > 0) ask(fresh);
    const { recordPrifitTicket } = store.getState().marketData;
    for (const ticket of vague) {
      if (fresh.has(ticket)) asked.add(ticket);
      else if (!recordPrifitTicket.has(ticket)) store.dispatch(addProfitTicket(ticket));
    }
  }

  /**
   * Values the positions of some of the view's symbols. Without a quote, as of a share that is halted,
   * the profit is what the server has told.
   */
  function value(source: PageSource, book: Book, symbols: string[]): void {
    const { order, marketData, account } = store.getState();
    const profits: Record<string, number> = {};
    const vague: number[] = [];
    for (const symbol of symbols) {
      const quote = quotes.get(symbol);
      const indices = order.symbolIndexMap[source]?.[symbol];
      if (!indices) continue;
      const contractSize = account.symbolInfo[symbol]?.contract_size;
      let sum = new Decimal(0);
      for (const index of indices) {
        const position = order.orderObj[source]?.[index];
        if (!position?.TICKET) continue;
        const price = quote && exitPrice(position, quote);
        const profit = price
          ? calcPnlValue(position, order.baseValueObj, price)
          : toNumber(position.PROFIT);
        profits[position.TICKET] = profit;
        sum = sum.plus(profit);
        const isDoubtful =
          price && (isVague(position, profit) || hasDrifted(position, profit, price, contractSize));
        if (isDoubtful) vague.push(position.TICKET);
      }
      book.total = book.total.minus(book.sums.get(symbol) ?? 0).plus(sum);
      book.sums.set(symbol, sum);
    }
    if (vague.length > 0) resolve(vague);
    store.dispatch(updateTicketsPnlBatch(profits));

    const total = book.total.toNumber();
    if (total !== (marketData.totalPnlValue[source] ?? 0)) {
      store.dispatch(setTotalPnlValue({ pageSource: source, value: total }));
    }
  }

  function valueAll(source: PageSource): void {
    const symbols = Object.keys(store.getState().order.symbolIndexMap[source] ?? {});
    const book = { sums: new Map(), total: new Decimal(0) };
    books.set(source, book);
    value(source, book, symbols);
  }

  function run(symbol: string): void {
    const { auth, marketData } = store.getState();
    // Another line may have taken the place of the one that the quote came on.
    if (!auth.isLoggedIn || !quotes.has(symbol)) return;
    const source = marketData.currentScreen;
    const book = books.get(source);
    if (book) value(source, book, [symbol]);
    else valueAll(source);
  }

  function takeLists(): void {
    const { auth, order } = store.getState();
    if (order.orderObj === seenLists || !auth.isLoggedIn) return;
    // A list that is loaded then is newer than the last prices.
    if (!hasLine()) quotes.clear();
    const before = seenLists;
    seenLists = order.orderObj;
    for (const source of SOURCES) {
      if (order.orderObj[source] !== before[source]) valueAll(source);
    }
  }

  /** Whether positions have gone, and none has come. */
  const isShorter = (source: PageSource): boolean => {
    const now = store.getState().order.orderObj[source];
    return !!now && now.length < (seenLists[source]?.length ?? 0);
  };

  let nextTake: ReturnType<typeof setTimeout> | undefined;
  store.subscribe(() => {
    if (store.getState().order.orderObj === seenLists) return;
    // Hundreds may go at once, each with an answer that wakes all who listen: the total can wait.
    if (!SOURCES.some(isShorter)) return takeLists();
    nextTake ??= setTimeout(() => {
      nextTake = undefined;
      takeLists();
    }, PAUSE);
  });

  return {
    takeQuote(quote: Prices): void {
      const { symbol, askPrice, bidPrice } = quote;
      // Before a market's first trade the gateway may write 0, at which every buy would be ruined.
      if (!Number(askPrice) || !Number(bidPrice)) return;
      quotes.set(symbol, quote);
      const { order, marketData } = store.getState();
      const source = marketData.currentScreen;
      if (!order.symbolIndexMap[source]?.[symbol]) return;
      if (source !== runsOf) runs.clear();
      runsOf = source;
      const now = performance.now();
      const last = runs.get(symbol) ?? -Infinity;
      if (last > now) return;
      const next = Math.max(now, last + INTERVAL);
      runs.set(symbol, next);
      if (next === now) run(symbol);
      else setTimeout(run, next - now, symbol);
    },
    /** The server's profit of a position that was changed counts no more. */
    renew: (ticket: number): void => void asked.delete(ticket),
    /** Asks again for all that are in doubt. */
    beat(): void {
      const tickets = store.getState().marketData.recordPrifitTicket;
      asked.clear();
      for (const ticket of tickets) asked.add(ticket);
      if (tickets.size > 0 && ask(tickets)) store.dispatch(clearProfitTickets());
    },
    /** Begins anew on another line. Until new prices or lists come, the last figures are the best. */
    restart(): void {
      quotes.clear();
      runs.clear();
      asked.clear();
    },
  };
}
