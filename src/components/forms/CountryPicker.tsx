import { useRef, type Ref } from 'react';
import { useTranslation } from 'react-i18next';
import type { View } from 'react-native';

import {
  getCountryList,
  getDefaultCountry,
  searchCountries,
} from '@/core/countries/countryService';
import type { CountryData } from '@/core/types';

import { CountrySheet } from './country/CountrySheet';
import { Flag } from './country/Flag';
import { useCountryChoice, type CountrySource } from './country/useCountryChoice';
import { PickerTrigger } from './picker/PickerTrigger';
import type { SearchSheetRef } from './picker/SearchSheet';

const SOURCE: CountrySource<CountryData> = {
  codeOf: ({ code }) => code,
  nameOf: ({ mark, name }) => mark || name,
  getList: getCountryList,
  getDefault: getDefaultCountry,
  search: searchCountries,
};

interface CountryPickerProps {
  ref?: Ref<View>;
  /** Null empties the field; without a value it keeps its own choice. */
  selectedCountry?: CountryData | null;
  /** Also hears of the default country, and of the chosen one in a new language: `isChosen` is false then. */
  onCountryChange?: (country: CountryData, isChosen: boolean) => void;
  placeholder?: string;
  disabled?: boolean;
  className?: string;
  showFlag?: boolean;
  showName?: boolean;
  /** False leaves a field without a choice empty. */
  enableDefaultSelection?: boolean;
  /** What screen readers call the field, where a form asks for several countries. */
  'aria-label'?: string;
}

/** The form field for a country. */
export function CountryPicker({
  ref,
  selectedCountry,
  onCountryChange,
  placeholder,
  disabled = false,
  className,
  showFlag = true,
  showName = true,
  enableDefaultSelection = true,
  'aria-label': label,
}: CountryPickerProps) {
  const { t } = useTranslation();
  const sheet = useRef<SearchSheetRef>(null);
  const choice = useCountryChoice(SOURCE, {
    selected: selectedCountry,
    onSelect: onCountryChange,
    takesDefault: enableDefaultSelection,
  });
  const { country, isLoading } = choice;
  const name = country && showName ? SOURCE.nameOf(country) : '';

  return (
    <>
      <PickerTrigger
        ref={ref}
        label={label ?? t('area.title')}
        text={country ? name : placeholder || t('select.placeholder')}
        hasChoice={!!country}
        left={country && showFlag && <Flag code={country.code} width={24} height={16} />}
        disabled={disabled || isLoading}
        loading={isLoading}
        onPress={() => sheet.current?.open()}
        className={className}
      />
      <CountrySheet
        ref={sheet}
        title={t('countryPicker.title')}
        useKeyboardAvoidingView={false}
        source={SOURCE}
        choice={choice}
        renderLeft={({ code }) => showFlag && <Flag code={code} width={35} height={25} />}
      />
    </>
  );
}
