import { getAlignedRangePastFuture } from '@/core/format/date';

/** The periods that a poster can be about, by their days, in the order of the choice. */
export const PERIOD_NAMES = [
  [365, 'oneYear'],
  [7, 'sevenDays'],
  [30, 'thirtyDays'],
  [60, 'sixtyDays'],
  [90, 'ninetyDays'],
  [180, 'oneEightyDays'],
] as const;

/** Until the moment when it was chosen, in unix seconds. */
export const periodOfLast = (days: number) => ({ days, ...getAlignedRangePastFuture(days) });

export type PosterPeriod = ReturnType<typeof periodOfLast>;

export const periodName = (days: number) =>
  PERIOD_NAMES.find(([length]) => length === days)?.[1] ?? 'oneYear';
