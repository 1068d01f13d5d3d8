import type { FormValue, FormValues } from './formValues';
import { isShareholderKey } from './shareholderValues';

/** What the member has changed, by field, with the moment of each change. */
export type Changes = Readonly<Record<string, { value: FormValue; at: number }>>;

/** The clock by which changes, loads and submissions are put in order. */
export const now = (): number => performance.now();

const hasShareholders = (values: object): boolean => Object.keys(values).some(isShareholderKey);

const shareholdersOf = (values: FormValues): FormValues =>
  Object.fromEntries(Object.entries(values).filter(([key]) => isShareholderKey(key)));

/** The values with the member's changes in place of those that were there at first. */
export function applyChanges(initial: FormValues, changes: Changes): FormValues {
  const changed = Object.fromEntries(
    Object.entries(changes).map(([key, { value }]) => [key, value]),
  );
  if (!hasShareholders(changes)) return { ...initial, ...changed };
  const own = Object.entries(initial).filter(([key]) => !isShareholderKey(key));
  return { ...Object.fromEntries(own), ...changed };
}

/**
 * Adds a change. The shareholders count as one value, since those of another list would get each
 * other's names.
 */
export function recordChange(
  changes: Changes,
  initial: FormValues,
  part: FormValues,
  at: number,
): Changes {
  const whole = hasShareholders(part)
    ? { ...shareholdersOf(applyChanges(initial, changes)), ...part }
    : part;
  const added = Object.entries(whole).map(([key, value]) => [key, { value, at }]);
  return { ...changes, ...Object.fromEntries(added) };
}

export const changesSince = (changes: Changes, time: number): Changes =>
  Object.fromEntries(Object.entries(changes).filter(([, { at }]) => at >= time));
