/*
 * Binds the shared country choice to phone countries, which are identified by `short` and shown
 * with their dial code. The choice returned by `usePhoneCountry` is the state; `CountryButton`
 * draws it and passes the same choice to the sheet that offers the others. A form that also needs
 * the choice itself calls the hook and gives the result to the button. `CountrySelector` joins the
 * two where nothing else has to reach the choice.
 */
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { CONTROL_TEXT_SCALE } from '@/components/theme/screenSize';
import { cn } from '@/components/ui/cn';
import {
  getCountryListForSelector,
  getDefaultCountryForSelector,
  searchCountriesForSelector,
} from '@/core/countries/countryService';
import type { Country } from '@/core/types';

import { CountrySheet } from './country/CountrySheet';
import { Flag } from './country/Flag';
import {
  useCountryChoice,
  type CountryChoice,
  type CountrySource,
} from './country/useCountryChoice';
import type { SearchSheetRef } from './picker/SearchSheet';

/**
 * Kept outside the components so that it stays the same object across renders. The hook, the
 * button's label and the sheet all read a country through it.
 */
const SOURCE: CountrySource<Country> = {
  codeOf: ({ short }) => short,
  nameOf: ({ mark, name }) => mark ?? name,
  getList: getCountryListForSelector,
  getDefault: getDefaultCountryForSelector,
  search: searchCountriesForSelector,
};

interface PhoneCountryOptions {
  selectedCountry?: Country;
  /** Also hears of the default country, and of the chosen one in a new language: `isChosen` is false then. */
  onSelect?: (country: Country, isChosen: boolean) => void;
  /** Whether it starts with the default country when none is given. */
  takesDefault?: boolean;
}

/** The country of a phone number, for a field that reads it from the number too. */
export const usePhoneCountry = ({
  selectedCountry,
  onSelect,
  takesDefault = true,
}: PhoneCountryOptions) =>
  useCountryChoice(SOURCE, { selected: selectedCountry, onSelect, takesDefault });

interface CountryButtonLook {
  disabled?: boolean;
  className?: string;
  showFlag?: boolean;
  showName?: boolean;
  showDialCode?: boolean;
}

/** Shows the country of a phone number, and offers the others. */
export function CountryButton({
  choice,
  disabled = false,
  className,
  showFlag = true,
  showName = false,
  showDialCode = true,
}: CountryButtonLook & { choice: CountryChoice<Country> }) {
  const { t } = useTranslation();
  // The button keeps no open state of its own: a press calls `open` on the sheet through this ref,
  // and does nothing while the ref is still null.
  const sheet = useRef<SearchSheetRef>(null);
  // Can be missing. Flag, name and dial code are then left out, and `filter(Boolean)` reduces the
  // spoken label to the title alone. With a country named Germany and a `tel` of 49, the label
  // ends in "Germany +49".
  const { country } = choice;

  return (
    <>
      <Pressable
        role="button"
        aria-label={[t('area.title'), country && `${SOURCE.nameOf(country)} +${country.tel}`]
          .filter(Boolean)
          .join(': ')}
        disabled={disabled}
        hitSlop={12}
        onPress={() => sheet.current?.open()}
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
          <Text maxFontSizeMultiplier={CONTROL_TEXT_SCALE} className="text-sm text-text-900">
            {`+${country.tel}`}
          </Text>
        )}
        <Icon name="san" size={16} className="text-text-900" />
      </Pressable>
      <CountrySheet
        ref={sheet}
        title={t('area.title')}
        source={SOURCE}
        choice={choice}
        renderLeft={({ short, tel }) => (
          <>
            <Flag code={short} width={35} height={25} />
            <Text className="min-w-12 text-sm font-medium text-text-900">{`+${tel}`}</Text>
          </>
        )}
      />
    </>
  );
}

/** Chooses the country of a phone number. */
export const CountrySelector = ({
  selectedCountry,
  onSelect,
  ...look
}: PhoneCountryOptions & CountryButtonLook) => (
  <CountryButton choice={usePhoneCountry({ selectedCountry, onSelect })} {...look} />
);
