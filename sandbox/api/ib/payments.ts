import { Decimal } from 'decimal.js';

import type { Book } from '../../book';
import type { Movement } from '../../book/records';

/** What members pay the broker, are paid, and are given. */
export type PaymentKind = 'deposit' | 'withdrawal' | 'bonus';

export interface Payment {
  movement: Movement;
  memberId: number;
  dollars: number;
}

/** The payments of all members in every state, the newest first. */
export const paymentsOf = (book: Book, kind: PaymentKind | 'transfer'): Payment[] =>
  book
    .movements()
    .filter((movement) => movement.kind === kind)
    .flatMap((movement) => {
      const { account, amount, currency } = movement[kind === 'withdrawal' ? 'from' : 'to'];
      if (!account) return [];
      const dollars = book.rates.convert(amount, currency, 'USD', movement.requestedAt);
      return { movement, memberId: account.memberId, dollars };
    })
    .sort((a, b) => b.movement.requestedAt - a.movement.requestedAt);

export const totalOf = (payments: Pick<Payment, 'dollars'>[]): string =>
  Decimal.sum(0, ...payments.map(({ dollars }) => dollars)).toFixed(2);
