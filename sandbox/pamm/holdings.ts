import { Decimal } from 'decimal.js';

import type { Account } from '../book/records';
import type { Member } from '../broker';
import { createSharing, type Share } from '../copying/fees';
import type { Market } from '../market';
import { DAY } from '../market/clock';

import type { Application, Holding, Settlement } from './records';
import { createStakes } from './stakes';

const YEAR = 365 * DAY;

/** What investors have in products, what it costs them, and how it leaves again. */
export function createHoldings(market: Market) {
  const { book, past } = market;
  const { round } = book.rates;
  const holdings: Holding[] = [];
  const settlements: Settlement[] = [];
  const stakes = createStakes(market);
  const shareOut = createSharing(book.rates);

  /** Who gets the manager's part of the profit. */
  const sharesOf = ({ holding, performance }: Settlement): Share[] =>
    shareOut({ copy: { ...holding, signal: holding.product }, amount: performance });

  /** Charges what has fallen due since the last time. */
  function settle(holding: Holding, time = Date.now()): Settlement {
    const { product, base, highWater, invested, withdrawn } = holding;
    const { account, terms } = product;
    const part = (amount: Decimal, percent: number): number =>
      round(amount.times(percent).div(100), account.currency);
    const value = new Decimal(stakes.valueOf(holding, time));
    const settlement: Settlement = {
      id: 5001 + settlements.length,
      holding,
      period: [base.time, time],
      invested,
      withdrawn,
      value: value.toNumber(),
      highWater,
      profit: value.minus(base.amount).toNumber(),
      performance: part(Decimal.max(0, value.minus(highWater)), terms.performace_fee),
      management: part(value.times(time - base.time).div(YEAR), terms.management_fee),
    };
    const { performance, management } = settlement;
    settlements.push(settlement);
    stakes.add(product, -Decimal.sum(performance, management), time, holding);
    const amount = value.minus(performance).minus(management).toNumber();
    holding.base = { time, amount };
    holding.highWater = Math.max(highWater, amount);

    const [managers, ...others] = sharesOf(settlement) as [Share, ...Share[]];
    const own = { ...managers, amount: Decimal.sum(managers.amount, management).toNumber() };
    for (const share of [own, ...others]) {
      if (share.amount <= 0) continue;
      past.pay('pammFee', time, share.amount, account, book.walletOf(share.member));
    }
    return settlement;
  }

  /** Gives what has arrived on the other side, in its currency. */
  function payOut(holding: Holding, amount: number, account: Account, time: number): number {
    const { product, base, highWater } = holding;
    const value = stakes.valueOf(holding, time);
    stakes.add(product, -amount, time, holding);
    holding.withdrawn = Decimal.sum(holding.withdrawn, amount).toNumber();
    holding.base = { ...base, amount: new Decimal(base.amount).minus(amount).toNumber() };
    if (amount === value) {
      stakes.end(holding, time);
      holding.closedAt = time;
    } else {
      const left = new Decimal(value).minus(amount).div(value);
      holding.highWater = round(left.times(highWater), product.account.currency);
    }
    // All of it may be lost.
    if (amount === 0) return 0;
    return past.pay('redemption', time, amount, product.account, account).to.amount;
  }

  return {
    holdings: holdings as readonly Holding[],
    settlements: settlements as readonly Settlement[],
    valueOf: stakes.valueOf,
    sharesOf,
    settle,
    payOut,

    holdingsOf: (member: Member): Holding[] => holdings.filter((one) => one.member === member),

    /** What managers put in themselves. */
    addOwn: stakes.add,

    /** Before the money arrives. */
    invest({ product, member, amount, sharer, inviters }: Application, time: number): void {
      let holding = holdings.find(
        (one) => one.product === product && one.member === member && !one.closedAt,
      );
      if (!holding) {
        holding = {
          id: 7001 + holdings.length,
          product,
          member,
          createdAt: time,
          lastBoughtAt: time,
          invested: 0,
          withdrawn: 0,
          base: { time, amount: 0 },
          highWater: 0,
          sharer,
          inviters,
        };
        holdings.push(holding);
      }
      stakes.add(product, amount, time, holding);
      holding.lastBoughtAt = time;
      holding.invested = Decimal.sum(holding.invested, amount).toNumber();
      holding.highWater = Decimal.sum(holding.highWater, amount).toNumber();
      const { base } = holding;
      holding.base = { ...base, amount: Decimal.sum(base.amount, amount).toNumber() };
    },
  };
}

export type Holdings = ReturnType<typeof createHoldings>;
