import { Decimal } from 'decimal.js';

import { CURRENCY_RATE } from '../../src/core/trading/constants';

/** Units per dollar of the currencies that no symbol prices. */
const FIXED: Record<string, number | undefined> = {
  ...CURRENCY_RATE,
  USDT: 1,
  HKD: 7.8,
  VND: 25_400,
};

const WITHOUT_DECIMALS = new Set(['JPY', 'VND']);

interface Member {
  id: number;
}

/** The bid of a symbol at a time, now unless it is given; undefined when there is no such symbol. */
type BidOf = (symbol: string, time?: number) => number | undefined;

/** What currencies are worth to each other: for positions, payments and totals alike. */
export function createRates(bidOf: BidOf) {
  function perDollar(currency: string, time?: number): number {
    const fixed = FIXED[currency];
    if (fixed) return fixed;
    const direct = bidOf(`USD${currency}`, time);
    const inverse = direct ?? bidOf(`${currency}USD`, time);
    if (!inverse) throw new Error(`No rate for ${currency}`);
    return direct ?? 1 / inverse;
  }
  const round = (amount: Decimal.Value, currency: string, rounding = Decimal.rounding): number =>
    new Decimal(amount)
      .toDecimalPlaces(WITHOUT_DECIMALS.has(currency) ? 0 : 2, rounding)
      .toNumber() + 0;
  const rate = (from: string, to: string, time?: number): number =>
    from === to ? 1 : perDollar(to, time) / perDollar(from, time);

  const quotes = new Map<string, number>();
  const quoteName = ({ id }: Member, from: string, to: string) => `${id} ${from} ${to}`;

  return {
    /** To as many decimals as the currency has. */
    round,
    rate,
    /** Tells a member the rate. Their payments hold to it while the market moves on. */
    quote(member: Member, from: string, to: string): number {
      const told = Number(rate(from, to).toPrecision(6));
      quotes.set(quoteName(member, from, to), told);
      return told;
    },
    /** What the member was told last; the present rate if nothing. */
    quoted: (member: Member, from: string, to: string): number =>
      quotes.get(quoteName(member, from, to)) ?? rate(from, to),
    convert(amount: Decimal.Value, from: string, to: string, time?: number): number {
      if (from === to) return round(amount, to);
      const dollars = new Decimal(amount).div(perDollar(from, time));
      return round(dollars.times(perDollar(to, time)), to);
    },
  };
}

export type Rates = ReturnType<typeof createRates>;
