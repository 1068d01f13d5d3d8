import type { KycField } from '@/core/api/identityApi';

import { parseImagePathsFromKycValue } from './stepFields';

/** The choices of a field, and what was saved before they changed. */
export function optionsOf({ extra }: KycField, chosen: readonly string[]) {
  const offered = Array.isArray(extra) ? extra.map(({ value }) => String(value)) : [];
  return [...new Set([...offered, ...chosen.filter(Boolean)])].map((value) => ({
    label: value,
    value,
  }));
}

/** Several choices are saved as files are: as a list or as one text. */
export function readChoices(saved: unknown, { extra }: KycField): string[] {
  const isOption = Array.isArray(extra) && extra.some(({ value }) => value === saved);
  return isOption ? [String(saved)] : parseImagePathsFromKycValue(saved);
}
