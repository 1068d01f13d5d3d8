import type { PriceChange } from './types';

/** The change of a price since yesterday's close, as "▲ 0.34%". Before the first quote it is none. */
export function changeText(percent = '0'): { text: string; direction: PriceChange } {
  const value = Number(percent);
  const amount = `${Math.abs(value).toFixed(2)}%`;
  if (value > 0) return { text: `▲ ${amount}`, direction: 'up' };
  if (value < 0) return { text: `▼ ${amount}`, direction: 'down' };
  return { text: amount, direction: 'unchanged' };
}
