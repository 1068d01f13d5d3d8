import type { PriceChange } from './types';

/** For a signed figure, such as a profit. */
export function getPriceColor(value: number): string {
  if (value > 0) return 'text-success-500';
  return value < 0 ? 'text-error-500' : 'text-text-900';
}

const TEXT: Partial<Record<PriceChange, string>> = {
  up: 'text-success-500',
  down: 'text-error-500',
};
const BADGE: Partial<Record<PriceChange, string>> = {
  up: 'bg-success-500 text-white',
  down: 'bg-error-500 text-white',
};

export const getPriceTextChangeColor = (change: PriceChange | undefined): string =>
  (change && TEXT[change]) ?? 'text-text-950';

/** For a filled badge. */
export const getPriceChangeColor = (change: PriceChange | undefined): string =>
  (change && BADGE[change]) ?? 'text-text-950';

/** Text colours that stand out from the page in both modes, also in small print. */
const TONES = { up: 'text-success-600', down: 'text-error-600', unchanged: 'text-text-950' };

export const toneOf = (change: PriceChange = 'unchanged'): string => TONES[change];

/** For a profit or a loss. */
export function toneOfAmount(amount: number): string {
  if (amount > 0) return TONES.up;
  return amount < 0 ? TONES.down : TONES.unchanged;
}
