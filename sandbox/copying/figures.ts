import { Decimal } from 'decimal.js';

import type { Book } from '../book';
import { createFlows } from '../book/flows';
import type { Account, Deal } from '../book/records';
import { DAY } from '../market/clock';

/** What a deal has changed on its account. */
export const netOf = ({ profit, interest, commission }: Deal): Decimal =>
  Decimal.sum(profit, interest, commission);

export const sumOf = (deals: Deal[], figureOf: (deal: Deal) => Decimal.Value): Decimal =>
  Decimal.sum(0, ...deals.map(figureOf));

export const inDollars = (book: Book, deals: Deal[]): number =>
  sumOf(deals, (deal) =>
    book.rates.convert(netOf(deal), deal.account.currency, 'USD', deal.closedAt),
  ).toNumber();

/** Milliseconds. */
export interface Period {
  start: number;
  end: number;
}

export const ALL_TIME: Period = { start: 0, end: Infinity };

const isIn = ({ start, end }: Period, time: number): boolean => time >= start && time < end;

/** The days of a period, or its parts of another length. They begin when the member's days do, which the start tells. */
export function daysOf({ start, end }: Period, length = DAY): Period[] {
  const count = Math.ceil((end - start) / length);
  return Array.from({ length: count }, (_, part) => ({
    start: start + part * length,
    end: start + (part + 1) * length,
  }));
}

/** Unix seconds at noon: an hour more or less in spring and autumn leaves it in its day. */
export const dateOf = ({ start }: Period): number => Math.floor((start + DAY / 2) / 1000);

/** How an account has traded, in its own currency. Returns are percent of what was paid in. */
export function createRecord(book: Book, account: Account) {
  const deals = book.deals(account).sort((a, b) => a.closedAt - b.closedAt);
  const { sum, incoming } = createFlows(book, [account]);
  const capital = sum(
    incoming.filter(({ kind }) => kind !== 'copyFee'),
    'to',
    account.currency,
  );
  const dealsIn = (period: Period) => deals.filter(({ closedAt }) => isIn(period, closedAt));
  const profitIn = (period: Period): number => sumOf(dealsIn(period), netOf).toNumber();
  const rateOf = (profit: Decimal.Value): number =>
    capital.isZero()
      ? 0
      : new Decimal(profit).div(capital).times(100).toDecimalPlaces(2).toNumber();

  /** By how much the balance has fallen from its highest point, at worst. */
  function drawdownIn(period: Period): number {
    let balance = capital.plus(profitIn({ start: 0, end: period.start }));
    let highest = balance;
    let worst = new Decimal(0);
    for (const deal of dealsIn(period)) {
      balance = balance.plus(netOf(deal));
      highest = Decimal.max(highest, balance);
      if (highest.gt(0)) worst = Decimal.max(worst, highest.minus(balance).div(highest));
    }
    return worst.times(100).toDecimalPlaces(2).toNumber();
  }

  return {
    dealsIn,
    profitIn,
    rateIn: (period: Period): number => rateOf(profitIn(period)),
    drawdownIn,
    /** From 0 to 10. */
    riskIn: (period: Period): number => Math.min(10, Math.ceil(drawdownIn(period) / 5)),

    /** What has been earned from the start of a period up to each of its days. */
    curve(period: Period): { dateh: number; earning_rate: number; earning_amount: number }[] {
      let earned = new Decimal(0);
      return daysOf(period).map((day) => {
        earned = earned.plus(profitIn(day));
        return {
          dateh: dateOf(day),
          earning_rate: rateOf(earned),
          earning_amount: earned.toNumber(),
        };
      });
    },
  };
}
