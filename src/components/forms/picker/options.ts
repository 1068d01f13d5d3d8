import { toLatinDigits } from '@/core/format/latinDigits';
import { toSearchText } from '@/core/format/searchText';

export type PickerValue = string | number;

export interface PickerOption {
  label: string;
  /** What tells the options apart; a number and its text are two values. */
  value: PickerValue;
  disabled?: boolean;
}

/** A choice as callers hand it in: the value, or the option that has it. */
export type GivenChoice = PickerValue | { value: PickerValue } | null | false;

const valueOf = (given: GivenChoice | undefined): PickerValue =>
  given && typeof given === 'object' ? given.value : given || (given === 0 ? 0 : '');

/**
 * The values of a choice. A single one that is empty counts as the empty text, which an option such
 * as "All" may have.
 */
export function readChoice(
  given: GivenChoice | readonly GivenChoice[] | undefined,
  isMultiple: boolean,
): PickerValue[] {
  if (isMultiple) return Array.isArray(given) ? given.map(valueOf) : [];
  return [valueOf(given as GivenChoice)];
}

/** The options whose values are chosen, in their own order. */
export const chosenOptions = <Option extends PickerOption>(
  options: readonly Option[],
  values: readonly PickerValue[],
): Option[] => options.filter(({ value }) => values.includes(value));

export const joinLabels = (options: readonly PickerOption[]): string =>
  options.map(({ label }) => label).join(', ');

export const toggleValue = <Value>(values: readonly Value[], value: Value): Value[] =>
  values.includes(value) ? values.filter((other) => other !== value) : [...values, value];

/** The options whose label holds the text, in any case. What has no name is not found. */
export function searchByLabel<Option extends { label?: string }>(
  options: readonly Option[],
  text: string,
): readonly Option[] {
  const wanted = toSearchText(text).toLowerCase();
  const holdsIt = (label: string) => toLatinDigits(label).toLowerCase().includes(wanted);
  return wanted ? options.filter(({ label }) => label && holdsIt(label)) : options;
}
