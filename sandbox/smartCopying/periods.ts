import { DAY } from '../market/clock';

import type { SmartTerms } from './records';

/** The settlement period that a time lies in: so many days, or calendar months, counted from the signal's first day. */
export function periodAt(
  {
    createdAt,
    terms: { settlement },
  }: { createdAt: number; terms: Pick<SmartTerms, 'settlement'> },
  time: number,
): { start: number; end: number } {
  const first = new Date(createdAt);
  if (settlement.type === 'days') {
    const day = first.setUTCHours(0, 0, 0, 0);
    const length = settlement.value * DAY;
    const start = day + Math.floor((time - day) / length) * length;
    return { start, end: start + length };
  }
  /** Counted from the start of the millennium. */
  const monthOf = (date: Date) => (date.getUTCFullYear() - 2000) * 12 + date.getUTCMonth();
  const passed = monthOf(new Date(time)) - monthOf(first);
  const month = monthOf(first) + passed - (passed % settlement.value);
  return { start: Date.UTC(2000, month), end: Date.UTC(2000, month + settlement.value) };
}
