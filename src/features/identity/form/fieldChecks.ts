import type { FieldErrors } from '@/components/forms/useFieldErrors';
import type { KycField, KycStepForm } from '@/core/api/identityApi';
import { i18n } from '@/core/i18n';

import { asksFor } from '../fieldMeaning';
import {
  fieldsOf,
  isAgreement,
  isRequired,
  isShareholderList,
  shareholderFields,
  takesSeveralFiles,
} from '../stepFields';

import { asText, isEmpty, isPhoneNumber, type FormValue, type FormValues } from './formValues';
import { shareholderKey, shareholdersIn } from './shareholderValues';

const CHOICE_TYPES = ['select', 'radio', 'date', 'country'];

const withTitle = (text: string, title: string): string =>
  i18n.language === 'zhCn' ? `${text}${title}` : `${text} ${title}`;

/** Invites the member to fill a field, or tells that it has to be. */
export function fieldPrompt({ field, type, title }: KycField): string {
  const isChoice =
    CHOICE_TYPES.includes(type) ||
    (!asksFor(field, 'phone') && asksFor(field, 'country', 'documentType', 'birthday'));
  return withTitle(i18n.t(isChoice ? 'kyc:archive.selectPlease' : 'kyc:archive.inputTips'), title);
}

function requiredMessage(item: KycField, isShareholder: boolean): string {
  const { type, title } = item;
  if (type === 'checkbox') return i18n.t('kyc:archive.checkMulitTips');
  if (type === 'image' || type === 'file') {
    return takesSeveralFiles(item)
      ? i18n.t('kyc:archive.uploadMore')
      : withTitle(i18n.t('kyc:archive.uploadTips'), title);
  }
  if (isShareholder && type === 'percent') return i18n.t('kyc:archive.percentTips');
  if (isShareholder && type === 'phone') {
    return withTitle(i18n.t('kyc:archive.selectPlease'), title);
  }
  return fieldPrompt(item);
}

/** The digits of a number with its dial code. */
const countDigits = (value: FormValue): number =>
  (isPhoneNumber(value) ? `${value.country?.tel ?? ''}${value.digits}` : asText(value)).replace(
    /\D/g,
    '',
  ).length;

function formatMessage({ field, type }: KycField, value: FormValue): string | undefined {
  if (type === 'phone') {
    const count = countDigits(value);
    return count < 7 || count > 15 ? i18n.t('kyc:archive.errorPhoneLengthInvalid') : undefined;
  }
  if (type !== 'text') return undefined;
  const text = asText(value);
  if (asksFor(field, 'documentNumber') && !/^[A-Za-z0-9]+$/.test(text)) {
    return i18n.t('kyc:archive.inputIdnoValid');
  }
  if (asksFor(field, 'email') && !/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text)) {
    return i18n.t('kyc:archive.errorEmailInvalid');
  }
  return undefined;
}

/** A shareholder's fields are all required. */
function checkValue(item: KycField, value: FormValue, isShareholder = false): string | undefined {
  if (!isEmpty(value)) return formatMessage(item, value);
  return isShareholder || isRequired(item) ? requiredMessage(item, isShareholder) : undefined;
}

interface StepInput {
  /** Of the value. */
  key: string;
  item: KycField;
  isShareholder: boolean;
}

/** All that a step asks the member to enter. Its agreements are confirmed at once, apart from these. */
export function inputsOf(
  values: FormValues,
  steps: readonly KycStepForm[],
  index: number,
): StepInput[] {
  const fields = fieldsOf(steps[index]);
  const own = fields
    .filter((item) => !isAgreement(item) && !isShareholderList(item))
    .map((item) => ({ key: item.field, item, isShareholder: false }));
  const shareholders = fields.some(isShareholderList) ? shareholdersIn(values) : [];
  const theirs = shareholders.flatMap((_, position) =>
    shareholderFields(steps).map((item) => ({
      key: shareholderKey(position, item.field),
      item,
      isShareholder: true,
    })),
  );
  return [...own, ...theirs];
}

/** What is wrong with a step, by the key of the value. */
export const checkStep = (
  values: FormValues,
  steps: readonly KycStepForm[],
  index: number,
): FieldErrors<string> =>
  Object.fromEntries(
    inputsOf(values, steps, index).map(({ key, item, isShareholder }) => [
      key,
      checkValue(item, values[key], isShareholder),
    ]),
  );
