import { Decimal } from 'decimal.js';

import type { Market } from '../market';

import type { Holding, Product } from './records';

/** Finer than any amount, and coarser than what divisions leave. */
const NOISE = 8;

/**
 * Who has which part of a product's account. Parts are counted in units, so that results of the
 * account change the value of them all alike. What no investor has is the manager's.
 */
export function createStakes({ book, figuresOf, start }: Market) {
  const changes = new Map<Product, { time: number; units: Decimal; holding?: Holding }[]>();

  function unitsIn(product: Product, time: number, owner?: Holding): Decimal {
    const counted = (changes.get(product) ?? []).filter(
      (change) => change.time <= time && (!owner || change.holding === owner),
    );
    return Decimal.sum(0, ...counted.map(({ units }) => units));
  }

  /** Open positions count from the start of the sandbox on. */
  const worthOf = ({ account }: Product, time: number): number =>
    time < start ? book.balanceOf(account, time) : figuresOf(account).EQUITY;

  function priceOf(product: Product, time: number): Decimal {
    const units = unitsIn(product, time);
    const worth = worthOf(product, time);
    return units.gt(0) && worth > 0 ? new Decimal(worth).div(units) : new Decimal(1);
  }

  function write(product: Product, time: number, units: Decimal, holding?: Holding): void {
    changes.set(product, [...(changes.get(product) ?? []), { time, units, holding }]);
  }

  return {
    /** In whole cents: what they leave is the manager's. */
    valueOf(holding: Holding, time = Date.now()): number {
      return unitsIn(holding.product, time, holding)
        .times(priceOf(holding.product, time))
        .toDecimalPlaces(NOISE)
        .toDecimalPlaces(2, Decimal.ROUND_DOWN)
        .toNumber();
    },

    /** Has to hear of money before it comes, or goes as a negative amount. Without a holding it is the manager's. */
    add(product: Product, amount: Decimal.Value, time: number, holding?: Holding): void {
      write(product, time, new Decimal(amount).div(priceOf(product, time)), holding);
    },

    /** Leaves the manager what is less than a cent. */
    end(holding: Holding, time: number): void {
      const rest = unitsIn(holding.product, time, holding);
      write(holding.product, time, rest.negated(), holding);
      write(holding.product, time, rest);
    },
  };
}

export type Stakes = ReturnType<typeof createStakes>;
