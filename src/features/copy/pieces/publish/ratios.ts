import { Decimal } from 'decimal.js';

import { readDecimal } from '@/components/forms/decimalText';
import type { FieldErrors } from '@/components/forms/useFieldErrors';
import { filterWholeNumber, isWholeNumber } from '@/components/forms/wholeNumber';

import { restrictToPositiveNumbers } from '../limiters';

/** Percent that one sharer or inviter can have. */
const LEAST = 1;
const MOST = 50;
const MOST_OF_ALL = 100;

/** Who earns on followers beside the publisher, as their shares are typed. */
export interface Ratios {
  hasSharers: boolean;
  share1: string;
  share2: string;
  hasInviters: boolean;
  /** How many levels of inviters have a share. */
  levels: number;
  /** By level, from 0. */
  [rate: `invite${number}`]: string;
}

export const NO_RATIOS: Ratios = {
  hasSharers: false,
  share1: '',
  share2: '',
  hasInviters: false,
  levels: 1,
};

export const inviteRates = (ratios: Ratios): string[] =>
  ratios.hasInviters
    ? Array.from({ length: ratios.levels }, (_, level) => ratios[`invite${level}`] ?? '')
    : [];

/** The number in a field, 0 without one. */
export const typedNumber = (text: string): number => readDecimal(text)?.toNumber() ?? 0;

/** The shares as the server takes them, with the levels of inviters from 1. Empty levels are left out. */
export const toShares = (ratios: Ratios) => ({
  share1_value: ratios.hasSharers ? typedNumber(ratios.share1) : 0,
  share2_value: ratios.hasSharers ? typedNumber(ratios.share2) : 0,
  commission_value: inviteRates(ratios).flatMap((rate, level) =>
    rate ? { level: String(level + 1), value: typedNumber(rate) } : [],
  ),
});

const toLevels = (rates: readonly string[]): Partial<Ratios> => ({
  ...Object.fromEntries(rates.map((rate, level) => [`invite${level}`, rate])),
  levels: rates.length,
});

export const addInviterLevel = (ratios: Ratios): Partial<Ratios> =>
  toLevels([...inviteRates(ratios), '']);

/** Those above it move up. */
export const removeInviterLevel = (ratios: Ratios, removed: number): Partial<Ratios> =>
  toLevels(inviteRates(ratios).filter((_, level) => level !== removed));

type Messages = Record<'total' | 'range' | 'oneShare' | 'missing', string>;

/**
 * What is wrong with the shares of sharers and inviters. Some products let a level of inviters have none
 * while one above it has.
 */
export function checkRatios(
  ratios: Ratios,
  messages: Messages,
  { allowsGaps = false }: { allowsGaps?: boolean } = {},
): FieldErrors<Extract<keyof Ratios, string>> {
  const { hasSharers, share1, share2 } = ratios;
  const sharers = hasSharers ? { share1, share2 } : {};
  const rates = inviteRates(ratios);
  const inviters = Object.fromEntries(rates.map((rate, level) => [`invite${level}`, rate]));
  const highest = rates.findLastIndex((rate) => rate !== '');
  const isMissing = rates.map((rate, level) => rate === '' && !(allowsGaps && level < highest));
  const all = { ...sharers, ...inviters };
  const total = Object.values(all).reduce(
    (sum, rate) => sum.plus(readDecimal(rate) ?? 0),
    new Decimal(0),
  );
  if (total.greaterThan(MOST_OF_ALL)) {
    return Object.fromEntries(Object.keys(all).map((name) => [name, messages.total]));
  }

  const isOutside = (rate: string): boolean =>
    rate !== '' && !(Number(readDecimal(rate)) >= LEAST && Number(readDecimal(rate)) <= MOST);
  const found: FieldErrors<Extract<keyof Ratios, string>> = {};
  for (const [name, rate] of Object.entries(all)) {
    if (isOutside(rate)) found[name as 'share1'] = messages.range;
  }
  rates.forEach((rate, level) => {
    if (isMissing[level]) found[`invite${level}`] = messages.missing;
    else if (rate !== '' && !isWholeNumber(rate)) found[`invite${level}`] = messages.range;
  });
  if (hasSharers && !share1 && !share2) found.share2 = messages.oneShare;
  return found;
}

/** Whole percent, as the field shows them, or a number that is none, which the check refuses. */
export function filterInviteRate(typed: string): string {
  let shown = filterWholeNumber(typed);
  if (isWholeNumber(shown)) restrictToPositiveNumbers(shown, (text) => (shown = text), 0, MOST);
  return shown;
}
