import type { PriceChange } from '@/core/trading/types';

/** Text colours that stand out from the page in both modes, also in small print. */
const TONES = { up: 'text-success-600', down: 'text-error-600', unchanged: 'text-text-950' };

export const toneOf = (change: PriceChange = 'unchanged'): string => TONES[change];

/** The change since yesterday's close, as "▲ 0.34%". */
export function changeText(percent: string): { text: string; direction: PriceChange } {
  const value = Number(percent);
  const amount = `${Math.abs(value).toFixed(2)}%`;
  if (value > 0) return { text: `▲ ${amount}`, direction: 'up' };
  if (value < 0) return { text: `▼ ${amount}`, direction: 'down' };
  return { text: amount, direction: 'unchanged' };
}
