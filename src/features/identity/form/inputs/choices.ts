import type { KycField } from '@/core/api/identityApi';
import { i18n } from '@/core/i18n';
import { isRecord } from '@/core/records';

import { parseImagePathsFromKycValue } from '../../stepFields';

/** The server tells how an identity is reviewed by a number. */
function labelOf(field: string, value: string): string {
  if (field !== 'kyc_type' || !/^\d+$/.test(value)) return value;
  return i18n.t(value === '1' ? 'kyc:archive.auditAuto' : 'kyc:archive.auditRg');
}

/** Some servers number them. */
const offeredBy = ({ extra }: KycField): string[] =>
  Object.values(isRecord(extra) ? extra : []).flatMap((choice) =>
    choice ? String(choice.value) : [],
  );

/** The choices of a field, and what was saved before they changed. */
export function optionsOf(item: KycField, chosen: readonly string[]) {
  return [...new Set([...offeredBy(item), ...chosen.filter(Boolean)])].map((value) => ({
    label: labelOf(item.field, value),
    value,
  }));
}

/** Several choices are saved as files are: as a list or as one text. */
export const readChoices = (saved: unknown, item: KycField): string[] =>
  typeof saved === 'string' && saved && offeredBy(item).includes(saved)
    ? [saved]
    : parseImagePathsFromKycValue(saved);
