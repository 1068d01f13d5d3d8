import { Decimal } from 'decimal.js';

import type { Account } from '../book/records';
import type { Member } from '../broker';
import type { Market } from '../market';
import { DAY } from '../market/clock';
import { Refusal } from '../reply';

import { createFees, paidFor } from './fees';
import { inDollars } from './figures';
import { createFollowing } from './following';
import { copyStatusOf, statusOf, type Copy, type Signal, type Terms } from './records';
import { createReviews } from './reviews';

export type Months = 1 | 3 | 6 | 12;

const MONTH = 30 * DAY;

export const priceOf = (terms: Terms, months: Months): number =>
  Number({ 1: terms.fee, 3: terms.season_fee, 6: terms.half_year_fee, 12: terms.year_fee }[months]);

/** Accounts that others copy, and what follows from it: for both products that copy between accounts. */
export function createCopying(market: Market) {
  const { book } = market;
  const signals: Signal[] = [];
  const copies: Copy[] = [];
  const following = createFollowing(
    market,
    copies,
    (copy) => copyStatusOf(copy) === 1 && statusOf(copy.signal) === 9,
  );
  const fees = createFees(market);

  /** Accounts that copy, or are copied, have their own place in the lists. */
  function markAccount(account: Account): void {
    const doesCopy = copies.some((copy) => copy.account === account && copyStatusOf(copy) >= 0);
    const isCopied = signals.some((one) => one.account === account && statusOf(one) === 9);
    account.is_follow = doesCopy ? 1 : 0;
    account.is_single = isCopied ? 1 : 0;
  }

  /** From the end of what is paid for already. */
  function subscribe(
    copy: Copy,
    months: Months,
    { paidAt = Date.now(), account = copy.account } = {},
  ): void {
    const { terms } = copy.signal;
    if (terms.fee_type !== 1) return;
    const start = Math.max(paidAt, expiryOf(copy));
    fees.charge({
      copy,
      account,
      kind: 'subscription',
      amount: priceOf(terms, months),
      months,
      paidAt,
      period: [start, start + months * MONTH],
    });
  }

  const feesOf = (copy: Copy) => fees.fees.filter((fee) => fee.copy === copy);
  const tradedBy = (copy: Copy): number =>
    inDollars(
      book,
      following.dealsOf([copy]).map(([deal]) => deal),
    );
  /** The publisher's share of the profit never was the follower's. */
  const earnedBy = (copy: Copy): number =>
    new Decimal(tradedBy(copy)).minus(paidFor('profit', feesOf(copy))).toNumber();
  const expiryOf = (copy: Copy): number =>
    Math.max(0, ...feesOf(copy).map(({ period: [, end] }) => end));

  /** Charges the publisher's part of what a copy has earned since the last time. */
  function shareProfit(copy: Copy, time = Date.now()): void {
    const { terms } = copy.signal;
    const paid = paidFor('profit', feesOf(copy));
    const due = book.rates.round((tradedBy(copy) * terms.profit_fee) / 100 - paid, 'USD');
    if (terms.fee_type !== 2 || due <= 0) return;
    const start = Math.max(copy.createdAt, expiryOf(copy));
    const { account } = copy;
    const fee = { copy, account, kind: 'profit', months: 0, amount: due, paidAt: time } as const;
    fees.settle(fees.charge({ ...fee, period: [start, time] }), time);
  }

  /** Only those who pay by their profit have their positions closed. */
  function endCopy(copy: Copy, time = Date.now()): void {
    copy.closedAt = time;
    if (copy.signal.terms.fee_type === 2) {
      following.closeAll(copy);
      shareProfit(copy, time);
    }
    fees.conclude(copy, time);
    markAccount(copy.account);
  }

  const reviews = createReviews(book, ({ account }) => markAccount(account));

  return {
    signals: signals as readonly Signal[],
    copies: copies as readonly Copy[],
    ...following,
    ...fees,
    feesOf,
    expiryOf,
    earnedBy,
    shareProfit,
    subscribe,
    endCopy,

    publish(details: Omit<Signal, 'id' | 'review' | 'changes'>): Signal {
      const id = 6001 + signals.length;
      const signal = { ...details, id, review: reviews.open(details), changes: [] };
      signals.push(signal);
      return signal;
    },

    changeProfile: reviews.changeProfile,

    cancelSignal(signal: Signal): void {
      if (market.positionsOf(signal.account).length > 0 && statusOf(signal) === 9) {
        throw new Refusal(422, 'Please close all orders first');
      }
      signal.closedAt = Date.now();
      markAccount(signal.account);
      for (const copy of copies) {
        if (copy.signal === signal && copyStatusOf(copy) >= 0) endCopy(copy);
      }
    },

    /** The member pays before anything is copied. */
    startCopy(details: Omit<Copy, 'id'>, months: Months): Copy {
      const copy: Copy = { ...details, id: 9001 + copies.length };
      subscribe(copy, months, { paidAt: copy.createdAt });
      copies.push(copy);
      markAccount(copy.account);
      return copy;
    },

    changeCopy(copy: Copy, account: Account, settings: Copy['settings']): void {
      const left = copy.account;
      Object.assign(copy, { account, settings });
      for (const one of [left, account]) markAccount(one);
    },

    copiesOf: (member: Member): Copy[] => copies.filter((copy) => copy.member === member),
  };
}

export type Copying = ReturnType<typeof createCopying>;
