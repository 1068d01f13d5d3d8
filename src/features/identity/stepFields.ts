import type { KycField, KycSection, KycStepForm } from '@/core/api/identityApi';
import { isRecord } from '@/core/records';
import type { Country, UserInfo } from '@/core/types';

import { asksFor } from './fieldMeaning';

/** All that the step in front is shown from. */
export interface StepSources {
  steps: readonly KycStepForm[];
  /** Of the step in front. */
  index: number;
  /** The server's list with its default first; empty until it has come. */
  countries: readonly Country[];
  /** What the pickers of shareholders begin with. */
  defaultCountry?: Country;
  member: Partial<UserInfo>;
}

/** The steps that are more than a form, by their `form_type`. */
export const FORM_TYPES = { identity: '2', agreements: '4', address: '5' } as const;

/** What the server has saved of a step, by field. */
export type SavedContent = Readonly<Record<string, unknown>>;

/** Marks the section whose fields each shareholder has too. */
export const LEGAL_PERSON = 'legal_person';

export function savedContent(step: KycStepForm | undefined): SavedContent {
  const content = step?.mydetail?.kyc_content;
  return isRecord(content) && !Array.isArray(content) ? content : {};
}

export const sectionsOf = (step: KycStepForm | undefined): KycSection[] => step?.detail ?? [];

export const fieldsOf = (step: KycStepForm | undefined): KycField[] =>
  sectionsOf(step).flatMap(({ child }) => child);

export const isAgreement = ({ type }: KycField): boolean => type === 'agrement';

export const isRequired = ({ required }: KycField): boolean => String(required) === '1';

/** The shareholders are a list of their own: this field has no value. */
export const isShareholderList = ({ type }: KycField): boolean => type === 'stockholder';

/** The fields that a shareholder has. */
export const shareholderTemplate = (steps: readonly KycStepForm[]): KycField[] =>
  steps
    .flatMap(sectionsOf)
    .findLast(({ type_desc, child }) => type_desc === LEGAL_PERSON && child.length)?.child ?? [];

/** The ones that the member fills in: fewer kinds than for the legal person. */
export const shareholderFields = (steps: readonly KycStepForm[]): KycField[] =>
  shareholderTemplate(steps).filter(
    ({ type, field }) =>
      ['text', 'phone', 'select'].includes(type) ||
      (type === 'percent' && field === 'shareholding_ratio') ||
      (type === 'country' && field === 'country'),
  );

/** The shareholders that were saved with a step, each with its values by field. */
export function shareholderRecords(step: KycStepForm | undefined): Record<string, unknown>[] {
  const { shareholder } = savedContent(step);
  return Array.isArray(shareholder) ? shareholder.map((one) => (isRecord(one) ? one : {})) : [];
}

/** The member has to agree to documents in this step, with one tick for all of them. */
export const asksToAgree = (step: KycStepForm | undefined): boolean =>
  String(step?.form_type) === FORM_TYPES.agreements && fieldsOf(step).some(isAgreement);

/** The document of an agreement. */
export const documentOf = ({ extra }: KycField): string => (typeof extra === 'string' ? extra : '');

/** Whether a field asks for a list of files, and not for a single one. */
export const takesSeveralFiles = ({ field, type }: KycField): boolean =>
  asksFor(field, 'companyPictures') || (asksFor(field, 'addressProof') && type !== 'image');

/** The files that were saved with a field. */
export const savedFiles = ({ field }: KycField, saved: unknown): string[] =>
  // One address, which may hold a comma.
  typeof saved === 'string' && saved && asksFor(field, 'documentSide')
    ? [saved]
    : parseImagePathsFromKycValue(saved);

/** Whether the form holds a list for a field: a single file would drop the others that were saved. */
export const holdsSeveralFiles = (item: KycField, saved: unknown): boolean =>
  takesSeveralFiles(item) || savedFiles(item, saved).length > 1;

/** The server saves several files as a list or as one text with commas. */
export function parseImagePathsFromKycValue(value: unknown): string[] {
  const paths = isRecord(value) ? Object.values(value) : String(value ?? '').split(',');
  return paths.map((path) => String(path ?? '').trim()).filter(Boolean);
}

const DETAIL_ADDRESS_FIELDS = [
  'address',
  'detail_address',
  'address_detail',
  'full_address',
  'street_address',
  'address_line',
  'residential_address',
];

/** An address needs more than one line. */
export const isDetailAddressField = (field: string): boolean =>
  DETAIL_ADDRESS_FIELDS.includes(field.toLowerCase());
