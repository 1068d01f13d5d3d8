import type { KycField } from '@/core/api/identityApi';
import type { Country } from '@/core/types';

import { shareholderRecords, shareholderTemplate, type StepSources } from '../stepFields';

import { findCountryInList } from './countryFields';
import { asText, isPhoneNumber, type FormValue, type FormValues } from './formValues';
import { countryOfDialCode, parsePhoneFromSaved } from './phoneNumber';

const PREFIX = 'stockholder_@';

/** Shareholders stand among the other values of the form: "stockholder_@0_@first_name". */
export const shareholderKey = (index: number, field: string): string =>
  `${PREFIX}${index}_@${field}`;

export const isShareholderKey = (key: string): boolean => key.startsWith(PREFIX);

/** The shareholders in their order, each with its values by field. */
export function shareholdersIn(values: FormValues): FormValues[] {
  const list: Record<string, FormValue>[] = [];
  for (const [key, value] of Object.entries(values)) {
    const [, index = '', field = ''] = /^stockholder_@(\d+)_@(.*)$/s.exec(key) ?? [];
    if (field && value !== undefined) (list[Number(index)] ??= {})[field] = value;
  }
  return Array.from(list, (shareholder) => shareholder ?? {});
}

const toValues = (list: readonly FormValues[]): FormValues =>
  Object.fromEntries(
    list.flatMap((shareholder, index) =>
      Object.entries(shareholder).map(([field, value]) => [shareholderKey(index, field), value]),
    ),
  );

export const addShareholder = (values: FormValues, template: readonly KycField[]): FormValues => {
  const added = Object.fromEntries(
    template.map(({ field, type }) => [field, type === 'phone' ? { digits: '' } : '']),
  );
  return toValues([...shareholdersIn(values), added]);
};

/** The later shareholders move up with all that was entered for them. */
export function removeStockholder(values: FormValues, index: number): FormValues {
  const emptied = Object.keys(values)
    .filter(isShareholderKey)
    .map((key) => [key, undefined]);
  const rest = shareholdersIn(values).filter((_, position) => position !== index);
  return { ...Object.fromEntries(emptied), ...toValues(rest) };
}

/** A number without a dial code goes with the shareholder's country. */
function savedPhone(text: string, country: unknown, countries: readonly Country[]): FormValue {
  const { dialCode, number } = parsePhoneFromSaved(text);
  return {
    digits: number,
    country: dialCode
      ? countryOfDialCode(dialCode)
      : findCountryInList(countries, String(country ?? '')),
  };
}

/** The shareholders of a step as they were saved. */
export function savedShareholders({ steps, index, countries }: StepSources): FormValues {
  const template = shareholderTemplate(steps);
  const phones = new Set(template.filter(({ type }) => type === 'phone').map(({ field }) => field));
  const blank = Object.fromEntries(template.map(({ field }) => [field, '']));
  const list = shareholderRecords(steps[index]).map((record) =>
    Object.fromEntries(
      Object.entries({ ...blank, ...record }).map(([field, value]) => [
        field,
        phones.has(field)
          ? savedPhone(String(value ?? ''), record.country, countries)
          : ((value ?? '') as FormValue),
      ]),
    ),
  );
  return toValues(list);
}

/**
 * A country that nobody has chosen yet is the default one, and a number without a dial code goes with
 * its shareholder's country.
 */
export function presetShareholders(
  values: FormValues,
  { steps, countries, defaultCountry }: StepSources,
): FormValues {
  if (!defaultCountry) return values;
  const template = shareholderTemplate(steps);
  const preset = shareholdersIn(values).map((shareholder) => {
    const home = findCountryInList(countries, asText(shareholder.country)) ?? defaultCountry;
    return Object.fromEntries(
      template.map(({ field, type }): [string, FormValue] => {
        const value = shareholder[field];
        if (type === 'country' && field === 'country') return [field, value || defaultCountry.name];
        const needsCode = isPhoneNumber(value) && !value.country;
        return [field, needsCode ? { ...value, country: home } : value];
      }),
    );
  });
  return { ...values, ...toValues(preset) };
}
