import { Decimal } from 'decimal.js';

import type { Movement } from '../book/records';
import type { Member } from '../broker';
import { createSharing } from '../copying/fees';
import { createRecord } from '../copying/figures';
import { createFollowing, sourceOf } from '../copying/following';
import { statusOf } from '../copying/records';
import { createReviews } from '../copying/reviews';
import type { Market } from '../market';
import { Refusal } from '../reply';

import { periodAt } from './periods';
import { copyStatusOf, type Settlement, type SmartCopy, type SmartSignal } from './records';

/** Signals of the platform, and the money from members' wallets that follows them. */
export function createSmartCopying(market: Market) {
  const { book, past } = market;
  const { rates } = book;
  const signals: SmartSignal[] = [];
  const copies: SmartCopy[] = [];
  const settlements: Settlement[] = [];
  const sharesOf = createSharing(rates);
  const following = createFollowing(
    market,
    copies,
    (copy) => !copy.closedAt && statusOf(copy.signal) === 9,
  );

  const toDollars = (amount: Decimal.Value, currency: string): number =>
    rates.round(new Decimal(amount).div(rates.rate('USD', currency)), 'USD', Decimal.ROUND_DOWN);

  /** All that was put into a copy. */
  const investedIn = ({ account }: SmartCopy): number =>
    Decimal.sum(
      0,
      ...book
        .movements(account)
        .filter(({ kind, to }) => kind === 'copy' && to.account === account)
        .map(({ to }) => to.amount),
    ).toNumber();

  /** What has left a copy for the wallet, and is not there yet. */
  const returningFrom = ({ account }: SmartCopy): number =>
    Decimal.sum(
      0,
      ...book
        .movements(account)
        .filter(({ state, from }) => state === 'waiting' && from.account === account)
        .map(({ from }) => from.amount),
    ).toNumber();

  const copiesOf = (signal: SmartSignal): SmartCopy[] =>
    copies.filter((copy) => copy.signal === signal);

  /** What can still be put into a signal. */
  const spaceIn = (signal: SmartSignal): number =>
    copiesOf(signal)
      .filter(({ closedAt }) => !closedAt)
      .reduce((left, copy) => left.minus(investedIn(copy)), new Decimal(signal.terms.capacity))
      .toNumber();

  /** Charges the publisher's part of what a copy has earned above its last high. Open positions count once they are closed. */
  function settle(copy: SmartCopy, end: number): void {
    const { account, highest, settledUntil: start } = copy;
    const time = end - 1;
    const equity = book.balanceOf(account, time);
    const due = new Decimal(equity).minus(highest).times(copy.signal.terms.performace_fee).div(100);
    const dollars = toDollars(Decimal.max(0, due), account.currency);
    const fee = rates.convert(dollars, 'USD', account.currency);
    const shares = sharesOf({ copy, amount: dollars }).filter(({ amount }) => amount > 0);
    for (const { member, amount } of shares) {
      const own = rates.convert(amount, 'USD', account.currency);
      past.pay('copyFee', time, own, account, book.walletOf(member));
    }
    settlements.push({
      id: 80_001 + settlements.length,
      copy,
      period: { start, end },
      invested: investedIn(copy),
      equity,
      highest,
      profit: createRecord(book, account).profitIn({ start, end }),
      fee,
      shares,
    });
    copy.highest = Math.max(highest, new Decimal(equity).minus(fee).toNumber());
    copy.settledUntil = end;
  }

  /** Settles the periods that have ended by a time. */
  function settleUntil(copy: SmartCopy, time: number): void {
    let { end } = periodAt(copy.signal, copy.settledUntil);
    while (end <= time) {
      settle(copy, end);
      ({ end } = periodAt(copy.signal, end));
    }
  }

  /** Puts money from the wallet into a copy, which trades in proportion from then on. */
  function invest(copy: SmartCopy, amount: number, time = Date.now()): void {
    const { account, member, signal, settings } = copy;
    const { currency } = account;
    const wallet = book.walletOf(member);
    book.write<Movement>({
      kind: 'copy',
      state: 'done',
      requestedAt: time,
      decidedAt: time,
      fee: 0,
      from: { account: wallet, amount: rates.convert(amount, currency, 'USD'), currency: 'USD' },
      to: { account, amount, currency },
      rate: rates.rate('USD', currency),
    });
    copy.highest = new Decimal(copy.highest).plus(amount).toNumber();
    const theirs = book.balanceOf(signal.account, time);
    settings.follow_times = theirs > 0 ? book.balanceOf(account, time) / theirs : 0;
  }

  function checkAmount(member: Member, signal: SmartSignal, amount: number): void {
    const { minimum_deposit } = signal.terms;
    const dollars = rates.convert(amount, signal.account.currency, 'USD');
    if (!(amount >= minimum_deposit)) throw new Refusal(422, 'The amount is below the minimum');
    if (amount > spaceIn(signal))
      throw new Refusal(422, 'The signal takes no such amount any more');
    if (dollars > book.balanceOf(book.walletOf(member))) {
      throw new Refusal(422, 'Insufficient balance');
    }
  }

  function start(
    details: Pick<SmartCopy, 'signal' | 'member' | 'sharer' | 'inviters'>,
    amount: number,
    createdAt = Date.now(),
  ): SmartCopy {
    const id = 70_001 + copies.length;
    const copy: SmartCopy = {
      ...details,
      id,
      account: book.openCopy(details.member, details.signal.account, id),
      settings: { direct: 0, follow_times: 0 },
      createdAt,
      highest: 0,
      settledUntil: createdAt,
    };
    invest(copy, amount, createdAt);
    copies.push(copy);
    return copy;
  }

  /** Sends back what a copy holds. Gives the dollars, and the way to say that they have arrived. */
  function payOut(copy: SmartCopy, time: number) {
    const { account, member } = copy;
    const { currency } = account;
    const amount = book.balanceOf(account, time);
    const dollars = toDollars(amount, currency);
    const movement = book.write<Movement>({
      kind: 'copy',
      state: 'waiting',
      requestedAt: time,
      fee: 0,
      from: { account, amount, currency },
      to: { account: book.walletOf(member), amount: dollars, currency: 'USD' },
      rate: rates.rate(currency, 'USD'),
    });
    copy.closedAt = time;
    const arrive = (decidedAt = Date.now()): void => {
      copy.returnedAt = decidedAt;
      book.write<Movement>({ ...movement, state: 'done', decidedAt });
    };
    return { dollars, arrive };
  }

  /** Gives the dollars that will come back. */
  function stop(copy: SmartCopy): number {
    following.closeAll(copy);
    const time = Date.now();
    settle(copy, time + 1);
    const { dollars, arrive } = payOut(copy, time);
    book.openCase({ memberId: copy.member.id, kind: 'investment' }, () => arrive());
    return dollars;
  }

  const reviews = createReviews(book);

  return {
    ...following,
    signals: signals as readonly SmartSignal[],
    copies: copies as readonly SmartCopy[],
    settlements: settlements as readonly Settlement[],
    changeProfile: reviews.changeProfile,
    copiesOf,
    investedIn,
    returningFrom,
    spaceIn,
    stop,

    /** Settles what has come to the end of its period since somebody looked last. */
    catchUp(): void {
      for (const copy of copies) if (!copy.closedAt) settleUntil(copy, Date.now());
    },

    publish(details: Omit<SmartSignal, 'id' | 'review' | 'changes'>): SmartSignal {
      const id = 7001 + signals.length;
      const signal = { ...details, id, review: reviews.open(details), changes: [] };
      signals.push(signal);
      return signal;
    },

    /** Ends a signal for good, and all copies with it. */
    archive(signal: SmartSignal): void {
      if (market.positionsOf(signal.account).length > 0 && statusOf(signal) === 9) {
        throw new Refusal(422, 'Please close all orders first');
      }
      for (const copy of copiesOf(signal)) if (!copy.closedAt) stop(copy);
      signal.closedAt = Date.now();
    },

    /** The running copy that a member has of a signal. */
    runningOf: (member: Member, signal: SmartSignal): SmartCopy | undefined =>
      copiesOf(signal).find((copy) => copy.member === member && copyStatusOf(copy) === 1),

    /** Takes over what the signal holds. */
    apply(details: Parameters<typeof start>[0], amount: number): void {
      checkAmount(details.member, details.signal, amount);
      const copy = start(details, amount);
      for (const position of following.missedBy(copy)) following.follow(copy, sourceOf(position));
    },
    addMoney(copy: SmartCopy, amount: number): void {
      checkAmount(copy.member, copy.signal, amount);
      invest(copy, amount);
    },

    // For what has happened before

    start,
    invest,
    settle,
    settleUntil,
    payOut,
  };
}

export type SmartCopying = ReturnType<typeof createSmartCopying>;
