import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import {
  CustomActionsheet,
  type CustomActionsheetRef,
} from '@/components/sheets/CustomActionsheet';
import { useColors } from '@/components/theme/ColorMode';
import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import {
  getCountryListForSelector,
  getDefaultCountryForSelector,
  searchCountriesForSelector,
} from '@/core/countries/countryService';
import type { Country } from '@/core/types';

import { CountryRows } from './country/CountryRows';
import { Flag } from './country/Flag';
import { useCountryChoice, type CountrySource } from './country/useCountryChoice';
import { OptionRow } from './picker/OptionRow';
import { PickerSearch } from './picker/PickerSearch';

const SOURCE: CountrySource<Country> = {
  codeOf: ({ short }) => short,
  getList: getCountryListForSelector,
  getDefault: getDefaultCountryForSelector,
  search: searchCountriesForSelector,
};

interface CountrySelectorProps {
  selectedCountry?: Country;
  /** Also hears of the default country, and of the chosen one in a new language. */
  onSelect?: (country: Country) => void;
  disabled?: boolean;
  className?: string;
  showFlag?: boolean;
  showName?: boolean;
  showDialCode?: boolean;
}

/** Chooses the country of a phone number. */
export function CountrySelector({
  selectedCountry,
  onSelect,
  disabled = false,
  className,
  showFlag = true,
  showName = false,
  showDialCode = true,
}: CountrySelectorProps) {
  const { t } = useTranslation();
  const colors = useColors();
  const sheet = useRef<CustomActionsheetRef>(null);
  const [text, setText] = useState('');
  const { country, countries, select } = useCountryChoice(SOURCE, {
    selected: selectedCountry,
    onSelect,
    takesDefault: true,
  });

  return (
    <>
      <Pressable
        role="button"
        aria-label={[t('area.title'), country && `${country.mark ?? country.name} +${country.tel}`]
          .filter(Boolean)
          .join(': ')}
        disabled={disabled}
        hitSlop={12}
        onPress={() => {
          setText('');
          sheet.current?.open();
        }}
        className={cn(
          'flex-row items-center gap-1.5',
          disabled ? 'opacity-50' : 'active:opacity-70',
          className,
        )}
      >
        {country && showFlag && <Flag code={country.short} width={25} height={15} />}
        {country && showName && (
          <Text numberOfLines={1} className="shrink text-sm text-text-900">
            {country.name}
          </Text>
        )}
        {country && showDialCode && (
          <Text className="text-sm text-text-900">{`+${country.tel}`}</Text>
        )}
        <Icon name="san" size={16} color={colors.text900} />
      </Pressable>
      <CustomActionsheet
        ref={sheet}
        title={t('area.title')}
        snapPoints={[75]}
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
          renderRow={(row) => (
            <OptionRow
              label={row.mark ?? ''}
              isChosen={row.short === country?.short}
              onPress={() => {
                sheet.current?.close();
                select(row);
              }}
              left={
                <>
                  <Flag code={row.short} width={35} height={25} />
                  <Text className="min-w-12 text-sm font-medium text-text-900">{`+${row.tel}`}</Text>
                </>
              }
              textClassName="font-medium"
            />
          )}
          empty={
            <View className="items-center gap-2 px-4 py-10">
              <Icon name="Search" size={48} color={colors.text300} />
              <Text className="text-center text-sm text-text-900">{t('countryPicker.empty')}</Text>
              <Text className="text-center text-xs text-text-500">
                {t('countryPicker.suggest')}
              </Text>
            </View>
          }
        />
      </CustomActionsheet>
    </>
  );
}
