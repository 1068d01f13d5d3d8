import { Decimal } from 'decimal.js';

import type { Account, Movement } from './records';

import type { Book } from './index';

/** The bounds of a request, in unix seconds; empty or 0 for none. */
export interface Bounds {
  start_time?: number | string;
  end_time?: number | string;
}

export function within({ start_time, end_time }: Bounds, time: number): boolean {
  const second = Math.floor(time / 1000);
  return second >= (Number(start_time) || 0) && (!Number(end_time) || second <= Number(end_time));
}

/** What came and went, and what was traded, on some accounts together. */
export function createFlows(book: Book, accounts: readonly Account[], bounds: Bounds = {}) {
  const has = (account?: Account) => account !== undefined && accounts.includes(account);
  const movements = [...new Set(accounts.flatMap((account) => book.movements(account)))].filter(
    ({ kind, state, requestedAt, decidedAt = requestedAt }) =>
      kind !== 'bonus' && state === 'done' && within(bounds, decidedAt),
  );
  /** The sum in a currency, at the rates of each day. */
  const sum = (list: Movement[], side: 'from' | 'to', currency = 'USD'): Decimal =>
    Decimal.sum(
      0,
      ...list.map(({ requestedAt, [side]: { amount, currency: own } }) =>
        book.rates.convert(amount, own, currency, requestedAt),
      ),
    );

  return {
    sum,
    ofKind: (kind: Movement['kind']): Movement[] =>
      movements.filter((movement) => movement.kind === kind),
    /** From elsewhere: what goes from one of the accounts to another neither comes nor leaves. */
    incoming: movements.filter(({ from, to }) => has(to.account) && !has(from.account)),
    outgoing: movements.filter(({ from, to }) => has(from.account) && !has(to.account)),
    deals: accounts
      .flatMap((account) => book.deals(account))
      .filter(({ closedAt }) => within(bounds, closedAt)),
  };
}
