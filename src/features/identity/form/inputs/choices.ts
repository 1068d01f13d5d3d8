import type { KycField } from '@/core/api/identityApi';
import { i18n } from '@/core/i18n';

import { parseImagePathsFromKycValue } from '../../stepFields';

/** The server tells how an identity is reviewed by a number. */
function labelOf(field: string, value: string): string {
  if (field !== 'kyc_type' || !/^\d+$/.test(value)) return value;
  return i18n.t(value === '1' ? 'kyc:archive.auditAuto' : 'kyc:archive.auditRg');
}

/** The choices of a field, and what was saved before they changed. */
export function optionsOf({ field, extra }: KycField, chosen: readonly string[]) {
  const offered = Array.isArray(extra) ? extra.map(({ value }) => String(value)) : [];
  return [...new Set([...offered, ...chosen.filter(Boolean)])].map((value) => ({
    label: labelOf(field, value),
    value,
  }));
}

/** Several choices are saved as files are: as a list or as one text. */
export function readChoices(saved: unknown, { extra }: KycField): string[] {
  const isOption = Array.isArray(extra) && extra.some(({ value }) => value === saved);
  return isOption ? [String(saved)] : parseImagePathsFromKycValue(saved);
}
