import { randomUUID } from 'node:crypto';

import type {
  OpenOrderRecord,
  OrderCommand,
  TradeResponse,
  TradeSocketEvent,
} from '../../src/core/trading/types';
import type { Member } from '../broker';

import { seedAccounts, type TradingAccount } from './accounts';
import { createDealer, type OrderChange } from './dealing';
import { INSTRUMENTS } from './instruments';
import { createPrices } from './prices';
import { createValuation } from './valuation';

export type { TradingAccount };

interface MarketOptions {
  members: Member[];
  /** Milliseconds, as `Date.now`. */
  now?: () => number;
  random?: () => number;
}

/** The trade servers' clock, ahead of UTC. */
export const SERVER_OFFSET = 3 * 60 * 60;

type Listener = (account: TradingAccount, event: TradeSocketEvent) => void;

/** Symbols with moving prices, and accounts whose orders fill. It knows nothing of sockets. */
export function createMarket({ members, now = Date.now, random = Math.random }: MarketOptions) {
  // Its own copy, so that a test may change the rules of a symbol.
  const instruments = new Map(INSTRUMENTS.map((one) => [one.symbol, structuredClone(one)]));
  const prices = createPrices([...instruments.values()], random);
  const valuation = createValuation(instruments, prices);
  const dealer = createDealer(valuation, now);
  const accounts = seedAccounts(members);
  const listeners = new Set<Listener>();
  const safeCodes = new Map<string, TradingAccount>();
  const refusals: string[] = [];
  let silences = 0;
  let isMoving = true;
  let moved = new Set<string>();

  const accountsOf = ({ id }: Member): TradingAccount[] =>
    accounts.filter(({ memberId }) => memberId === id);

  function announce(account: TradingAccount, events: TradeSocketEvent[]): void {
    for (const event of events) for (const listener of listeners) listener(account, event);
  }
  function followPrices(): void {
    for (const account of accounts) announce(account, dealer.followPrices(account));
  }

  return {
    instruments,
    accounts,
    price: prices.get,
    figuresOf: valuation.figuresOf,
    marginOf: valuation.marginOf,
    positionsOf: (account: TradingAccount): OpenOrderRecord[] =>
      account.positions.map((position) => valuation.valued(account, position)),
    accountsOf,
    currentAccount: (member: Member | undefined): TradingAccount | undefined =>
      member && accountsOf(member).find(({ isCurrent }) => isCurrent),
    /** The quote as the gateway sends it, on the trade server's clock. */
    quoteLine: (symbol: string): string =>
      prices.line(symbol, Math.floor(now() / 1000) + SERVER_OFFSET),
    /** Lets the prices move and gives the symbols that have, since the last call. */
    tick(): Set<string> {
      if (isMoving) for (const symbol of prices.move()) moved.add(symbol);
      followPrices();
      const symbols = moved;
      moved = new Set();
      return symbols;
    },
    /** A code that lets one client trade on the account, once. */
    issueSafeCode(account: TradingAccount): string {
      const code = randomUUID();
      safeCodes.set(code, account);
      return code;
    },
    redeemSafeCode(code: string): TradingAccount | undefined {
      const account = safeCodes.get(code);
      safeCodes.delete(code);
      return account;
    },
    /** Answers a command, or stays silent. The events that follow it come after `reply`. */
    execute(account: TradingAccount, command: OrderCommand, reply: (to: TradeResponse) => void) {
      if (silences > 0) return void silences--;
      try {
        const refusal = refusals.shift();
        if (refusal) throw new Error(refusal);
        const { data, events } = dealer.execute(account, command);
        reply({ ...command, code: 0, message: '', data } as TradeResponse);
        announce(account, events);
      } catch (failure) {
        const message = failure instanceof Error ? failure.message : String(failure);
        reply({ ...command, code: 422, message } as TradeResponse);
      }
    },
    modify: (account: TradingAccount, ticket: number, change: OrderChange): void =>
      announce(account, dealer.modify(account, ticket, change)),
    /** Hears every event of every account. Returns the way to stop. */
    listen(listener: Listener): () => void {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },

    // For tests

    /** Stops the prices from moving by themselves. */
    hold(): void {
      isMoving = false;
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
    fillPending: (account: TradingAccount, ticket: number): void =>
      announce(account, dealer.fillPending(account, ticket)),
  };
}

export type Market = ReturnType<typeof createMarket>;
