import { Decimal } from 'decimal.js';

/** The result of a computation; undefined when a figure is missing or no number, or by 0 division. */
export function tryDecimal(compute: () => Decimal): Decimal | undefined {
  try {
    const result = compute();
    return result.isFinite() ? result : undefined;
  } catch {
    return undefined;
  }
}
