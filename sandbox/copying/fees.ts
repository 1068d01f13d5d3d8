import { Decimal } from 'decimal.js';

import type { Rates } from '../book/rates';
import type { Member } from '../broker';
import type { Market } from '../market';
import { DAY } from '../market/clock';
import { Refusal } from '../reply';

import type { Copy, Fee, Terms } from './records';

/** For so long a subscription can be had back. */
export const FREE_DAYS = 7;

export interface Share {
  member: Member;
  role: 'publisher' | 'sharer' | 'inviter';
  amount: number;
}

/** What fees of one kind come to without those that were given back, in dollars. */
export const paidFor = (kind: Fee['kind'], fees: readonly Fee[]): number =>
  Decimal.sum(
    0,
    ...fees.filter((fee) => fee.kind === kind && !fee.refundedAt).map(({ amount }) => amount),
  ).toNumber();

/** A copy with all who earn on it. */
interface PaidCopy {
  signal: { publisher: Member; terms: Pick<Terms, 'share1_value' | 'inviteRates'> };
  sharer?: Member;
  inviters: Member[];
}

/** Who earns a fee of so many dollars, to the last cent. */
export const createSharing =
  ({ round }: Rates) =>
  ({ copy, amount }: { copy: PaidCopy; amount: number }): [Share, ...Share[]] => {
    const { signal, sharer, inviters } = copy;
    const part = (percent = 0) => round(new Decimal(amount).times(percent).div(100), 'USD');
    const others: Share[] = inviters.map((member, level) => ({
      member,
      role: 'inviter',
      amount: part(signal.terms.inviteRates[level]),
    }));
    if (sharer) {
      others.push({ member: sharer, role: 'sharer', amount: part(signal.terms.share1_value) });
    }
    const rest = others.reduce((left, share) => left.minus(share.amount), new Decimal(amount));
    return [{ member: signal.publisher, role: 'publisher', amount: rest.toNumber() }, ...others];
  };

/** What followers pay, and who gets it. Until then the broker keeps it. */
export function createFees(market: Market) {
  const { book, past } = market;
  const fees: Fee[] = [];
  const sharesOf = createSharing(book.rates);
  /** Nothing can be taken from an account at another broker: there the wallet pays. */
  const payerOf = ({ copy, account }: Pick<Fee, 'copy' | 'account'>) =>
    account.kind === 'external' ? book.walletOf(copy.member) : account;

  /** Hands a fee on to those who earn it. */
  function settle(fee: Fee, time = Date.now()): void {
    fee.settledAt = time;
    for (const { member, amount } of sharesOf(fee)) {
      if (amount > 0) past.pay('copyFee', time, amount, undefined, book.walletOf(member));
    }
  }

  return {
    fees: fees as readonly Fee[],
    sharesOf,
    settle,

    /** Takes a fee from the account that copies. */
    charge(fee: Omit<Fee, 'id'>): Fee {
      const payer = payerOf(fee);
      const amount = book.rates.convert(fee.amount, 'USD', payer.currency);
      const isDue = fee.kind === 'subscription' && fee.paidAt >= market.start;
      if (isDue && amount > market.freeMoneyOf(payer)) {
        throw new Refusal(422, 'Insufficient balance');
      }
      if (amount > 0) past.pay('copyFee', fee.paidAt, amount, payer);
      const charged = { ...fee, id: 3001 + fees.length };
      fees.push(charged);
      return charged;
    },

    /** Gives back what was paid for a copy that ends early; what is left goes to those who earn it. */
    conclude(copy: Copy, time = Date.now()): void {
      for (const fee of fees.filter(
        (one) => one.copy === copy && !one.settledAt && !one.refundedAt,
      )) {
        if (time - copy.createdAt > FREE_DAYS * DAY) settle(fee, time);
        else {
          fee.refundedAt = time;
          const payer = payerOf(fee);
          const amount = book.rates.convert(fee.amount, 'USD', payer.currency);
          if (amount > 0) past.pay('copyFee', time, amount, undefined, payer);
        }
      }
    },
  };
}

export type Fees = ReturnType<typeof createFees>;
