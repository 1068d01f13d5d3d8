import type { Valuation } from '../market/valuation';

import type { Account, Deal, Movement } from './records';

import type { Book } from './index';

/** A position that was held for a while. */
export type PastOrder = Pick<
  Deal,
  'position' | 'symbol' | 'cmd' | 'lots' | 'openedAt' | 'closedAt'
>;

/** What takes a bank some time. */
const WAIT = 5 * 60 * 60 * 1000;

/** Writes into the book what happened before anybody looked. */
export function createPast(book: Book, valuation: Valuation) {
  return {
    pay(kind: Movement['kind'], requestedAt: number, amount: number, from?: Account, to?: Account) {
      const currencies = [from?.currency, to?.currency];
      const [left = 'USD', come = left] = from ? currencies : [to?.currency, to?.currency];
      return book.write<Movement>({
        kind,
        state: 'done',
        requestedAt,
        decidedAt: requestedAt + (kind === 'withdrawal' ? WAIT : 0),
        fee: 0,
        from: { account: from, amount, currency: left },
        to: { account: to, amount: book.rates.convert(amount, left, come), currency: come },
        rate: book.rates.rate(left, come),
      });
    },

    /** At the prices of its day. */
    trade(account: Account, order: PastOrder): Deal {
      const { symbol, cmd, openedAt, closedAt } = order;
      const opened = { ...order, openPrice: valuation.entryPrice(symbol, cmd, openedAt) };
      return book.write<Deal>({
        kind: 'deal',
        account,
        tp: 0,
        sl: 0,
        ...opened,
        ...valuation.resultOf(opened, account.currency, closedAt),
        closePrice: valuation.exitPrice(symbol, cmd, closedAt),
      });
    },
  };
}

export type Past = ReturnType<typeof createPast>;
