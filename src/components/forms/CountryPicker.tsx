import { useRef, useState, type Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, type View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import {
  CustomActionsheet,
  type CustomActionsheetRef,
} from '@/components/sheets/CustomActionsheet';
import {
  getCountryList,
  getDefaultCountry,
  searchCountries,
} from '@/core/countries/countryService';
import type { CountryData } from '@/core/types';

import { CountryRows } from './country/CountryRows';
import { Flag } from './country/Flag';
import { useCountryChoice, type CountrySource } from './country/useCountryChoice';
import { OptionRow } from './picker/OptionRow';
import { PickerSearch } from './picker/PickerSearch';
import { PickerTrigger } from './picker/PickerTrigger';

const SOURCE: CountrySource<CountryData> = {
  codeOf: ({ code }) => code,
  getList: getCountryList,
  getDefault: getDefaultCountry,
  search: searchCountries,
};

interface CountryPickerProps {
  ref?: Ref<View>;
  /** Null empties the field; without a value it keeps its own choice. */
  selectedCountry?: CountryData | null;
  /** Also hears of the default country, and of the chosen one in a new language. */
  onCountryChange?: (country: CountryData) => void;
  placeholder?: string;
  disabled?: boolean;
  className?: string;
  showFlag?: boolean;
  showName?: boolean;
  /** False leaves a field without a choice empty. */
  enableDefaultSelection?: boolean;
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
}: CountryPickerProps) {
  const { t } = useTranslation();
  const { height } = useSafeAreaFrame();
  const sheet = useRef<CustomActionsheetRef>(null);
  const [text, setText] = useState('');
  const { country, countries, isLoading, select } = useCountryChoice(SOURCE, {
    selected: selectedCountry,
    onSelect: onCountryChange,
    takesDefault: enableDefaultSelection,
  });
  const nameOf = ({ mark, name }: CountryData) => mark || name;

  return (
    <>
      <PickerTrigger
        ref={ref}
        label={t('area.title')}
        text={country ? (showName ? nameOf(country) : '') : placeholder || t('select.placeholder')}
        hasChoice={!!country}
        left={country && showFlag && <Flag code={country.code} width={24} height={16} />}
        disabled={disabled || isLoading}
        loading={isLoading}
        onPress={() => {
          setText('');
          sheet.current?.open();
        }}
        className={className}
        // As large as the text fields beside it in a form.
        textClassName="text-sm"
      />
      <CustomActionsheet
        ref={sheet}
        title={t('countryPicker.title')}
        useKeyboardAvoidingView={false}
        subtitleComponent={
          <PickerSearch
            value={text}
            placeholder={t('countryPicker.searchPlaceholder')}
            onChangeText={setText}
          />
        }
      >
        <CountryRows
          source={SOURCE}
          countries={countries}
          text={text}
          boxStyle={{ height: height * 0.6 }}
          renderRow={(row) => (
            <OptionRow
              label={nameOf(row)}
              isChosen={row.code === country?.code}
              onPress={() => {
                sheet.current?.close();
                select(row);
              }}
              left={showFlag && <Flag code={row.code} width={35} height={25} />}
            />
          )}
          empty={
            <Text className="py-10 text-center text-sm text-text-500">
              {t('countryPicker.empty')}
            </Text>
          }
        />
      </CustomActionsheet>
    </>
  );
}
