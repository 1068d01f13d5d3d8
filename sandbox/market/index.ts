import { randomUUID } from 'node:crypto';

import { Decimal } from 'decimal.js';

import type {
  OpenOrderRecord,
  OrderCommand,
  TradeResponse,
  TradeSocketEvent,
} from '../../src/core/trading/types';
import { createBook, type Book } from '../book';
import { accountsIn, isDeal } from '../book/ledger';
import { createPast } from '../book/past';
import { createRates } from '../book/rates';
import type { Account } from '../book/records';
import { seedBook, seedOrders } from '../book/seeds';
import type { Member } from '../broker';

import { serverSeconds } from './clock';
import { createDealer, type OrderChange, type OrderDetails } from './dealing';
import { INSTRUMENTS } from './instruments';
import { createOrders } from './orders';
import { createPrices } from './prices';
import { createValuation } from './valuation';

interface MarketOptions {
  /** Those who have accounts from the start. */
  members: Member[];
  /** Milliseconds, as `Date.now`. */
  now?: () => number;
}

type Listener = (account: Account, event: TradeSocketEvent) => void;

/** Symbols with moving prices, and accounts whose orders fill. It knows nothing of sockets. */
export function createMarket({ members, now = Date.now }: MarketOptions) {
  const start = now();
  // Its own copy, so that a test may change the rules of a symbol.
  const instruments = new Map(INSTRUMENTS.map((one) => [one.symbol, structuredClone(one)]));
  const prices = createPrices([...instruments.values()], now, start);
  const rates = createRates((symbol, time) =>
    instruments.has(symbol) ? prices.get(symbol, time).bid : undefined,
  );
  const valuation = createValuation(instruments, prices, rates, now);
  const orders = createOrders(valuation, (): Book => book);
  const { figuresOf } = orders;
  /** What can leave an account: a bonus stays, and so does what open positions need. */
  function freeMoneyOf(account: Account): number {
    const { MARGIN_FREE, CREDIT } = figuresOf(account);
    return Math.max(0, rates.round(new Decimal(MARGIN_FREE).minus(CREDIT), account.currency));
  }
  const book = createBook({ rates, now, freeMoneyOf });
  const dealer = createDealer({ valuation, orders, book, now, announce });
  const listeners = new Set<Listener>();
  const safeCodes = new Map<string, Account>();
  const refusals: string[] = [];
  let silences = 0;
  let moved = new Set<string>();

  /** What happens while a command runs is told after its reply. */
  let untold: Parameters<Listener>[] | undefined;
  function announce(...what: Parameters<Listener>): void {
    if (untold) untold.push(what);
    else for (const listener of listeners) listener(...what);
  }

  const past = createPast(book, valuation);
  seedBook(book, members, past, start);
  seedOrders(book, members, dealer, valuation, start);
  book.onWrite((entry) => {
    // What is added to the past later on is no news.
    if ((isDeal(entry) ? entry.closedAt : entry.requestedAt) < start) return;
    accountsIn(entry).forEach(dealer.announceFigures);
  });

  return {
    /** When the sandbox was started. Its past is counted back from there. */
    start,
    past,
    instruments,
    book,
    accounts: book.accounts,
    price: prices.get,
    candle: prices.candle,
    figuresOf,
    freeMoneyOf,
    marginOf: valuation.marginOf,
    worthOf: valuation.worthOf,
    positionsOf: (account: Account): OpenOrderRecord[] =>
      orders.openPositions(account).map((order) => orders.recordOf(account, order)),
    pendingOf: (account: Account): OpenOrderRecord[] =>
      orders.pendingOrders(account).map((order) => orders.recordOf(account, order)),
    profitOf: orders.profitOf,
    hasOrders: (account: Account): boolean =>
      [...orders.openPositions(account), ...orders.pendingOrders(account)].length > 0,
    /** The quote as the gateway sends it, on the trade server's clock. */
    quoteLine: (symbol: string): string => prices.line(symbol, serverSeconds(now())),
    /** Lets time pass: gives the symbols whose prices have moved since the last call. */
    tick(): Set<string> {
      for (const symbol of prices.move()) moved.add(symbol);
      for (const account of book.accounts) dealer.followPrices(account);
      book.work();
      const symbols = moved;
      moved = new Set();
      return symbols;
    },
    /** A code that lets one client trade on the account, once. */
    issueSafeCode(account: Account): string {
      const code = randomUUID();
      safeCodes.set(code, account);
      return code;
    },
    redeemSafeCode(code: string): Account | undefined {
      const account = safeCodes.get(code);
      safeCodes.delete(code);
      return account;
    },
    /** Answers a command, or stays silent. */
    execute(account: Account, command: OrderCommand, reply: (to: TradeResponse) => void): void {
      if (silences > 0) return void silences--;
      untold = [];
      try {
        const refusal = refusals.shift();
        if (refusal) throw new Error(refusal);
        reply({ ...command, code: 0, message: '', data: dealer.execute(account, command) });
      } catch (failure) {
        const message = failure instanceof Error ? failure.message : String(failure);
        reply({ ...command, code: 422, message });
      }
      const events = untold;
      untold = undefined;
      for (const event of events) announce(...event);
    },
    modify: (account: Account, ticket: number, change: OrderChange): void =>
      dealer.modify(account, ticket, change),
    /** Hears every event of every account. Returns the way to stop. */
    listen(listener: Listener): () => void {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },

    // For tests and pictures

    /** Lets nothing happen by itself: prices stand still, and clerks wait for `decide`. */
    hold(): void {
      prices.hold();
      book.hold();
    },
    setPrice(symbol: string, bid: number): void {
      prices.set(symbol, bid);
      moved.add(symbol);
    },
    /** Refuses the next command. */
    refuse: (message: string): void => void refusals.push(message),
    /** Leaves the next commands without an answer. */
    staySilent(commands = 1): void {
      silences = commands;
    },
    /** Gives the ticket. */
    openPosition: (account: Account, details: OrderDetails, openedAt?: number): number =>
      dealer.open(account, details, openedAt).ticket,
    placePending: (account: Account, details: OrderDetails & { price: number }): number =>
      dealer.open(account, details).ticket,
    /** Closes all of a position, or some of its lots. */
    closePosition: (account: Account, ticket: number, lots?: number): void =>
      void dealer.close(account, ticket, lots),
    fillPending: dealer.fillPending,
    deposit: book.deposit,
    decide: book.decide,
  };
}

export type Market = ReturnType<typeof createMarket>;
