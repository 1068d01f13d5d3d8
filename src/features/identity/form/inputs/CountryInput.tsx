import { CountryPicker } from '@/components/forms/CountryPicker';
import { convertCountryToCountryData } from '@/core/countries/countryService';
import type { CountryData } from '@/core/types';

import { chooseCountry, findCountryInList } from '../countryFields';
import { fieldPrompt } from '../fieldChecks';
import { asText } from '../formValues';

import { boxOf, type StepInputProps } from './inputProps';

/** What the picker shows of a saved text. One that no list knows stays readable. */
function shownCountry(text: string, { countries }: StepInputProps['form']): CountryData | null {
  const country = findCountryInList(countries, text);
  if (country) return convertCountryToCountryData(country);
  return text ? { id: '', code: '', name: text } : null;
}

export function CountryInput({
  form,
  item,
  value,
  onChange,
  error,
  isShareholder,
}: StepInputProps) {
  return (
    <CountryPicker
      selectedCountry={shownCountry(asText(value), form)}
      onCountryChange={(country) =>
        isShareholder
          ? onChange(country.name)
          : form.set(chooseCountry(item, country.name, form.step))
      }
      enableDefaultSelection={false}
      aria-label={item.title}
      placeholder={fieldPrompt(item)}
      className={boxOf(error)}
    />
  );
}
