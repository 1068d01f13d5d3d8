import { useEffect, useEffectEvent, useState, type Ref } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

import { cn } from '@/components/ui/cn';
import { Input, InputSlot } from '@/components/ui/Input';
import { countryList } from '@/core/countries/countryList';
import type { Country } from '@/core/types';

import { filterPhone, splitInternational } from './country/internationalNumber';
import { CountryButton, usePhoneCountry } from './CountrySelector';
import { FilteredField } from './FilteredField';

interface PhoneInputProps extends Pick<
  TextInputProps,
  'onBlur' | 'onFocus' | 'onSubmitEditing' | 'returnKeyType' | 'submitBehavior' | 'aria-label'
> {
  ref?: Ref<TextInput>;
  /** The digits after the dial code. */
  value?: string;
  onChangeText?: (digits: string) => void;
  selectedCountry?: Country;
  /** Also hears of the default country, and of the chosen one in a new language: `isChosen` is false then. */
  onCountryChange?: (country: Country, isChosen: boolean) => void;
  /** Whether a field without a country takes the default one. */
  enableDefaultSelection?: boolean;
  placeholder?: string;
  disabled?: boolean;
  className?: string;
}

/** A phone number: its country, which a leading "+" sets too, and the digits without the dial code. */
export function PhoneInput({
  value,
  onChangeText,
  selectedCountry,
  onCountryChange,
  enableDefaultSelection = true,
  placeholder = '请输入手机号',
  disabled = false,
  className,
  ...field
}: PhoneInputProps) {
  const choice = usePhoneCountry({
    selectedCountry,
    onSelect: onCountryChange,
    takesDefault: enableDefaultSelection,
  });
  const { country, countries, isLoading } = choice;
  const isMissing = countries.length === 0 && !isLoading;

  /** Begins with "+", and stands in the field until its dial code is known. */
  const [number, setNumber] = useState<string>();
  const parts = number
    ? splitInternational(number, isMissing ? countryList : countries, country)
    : undefined;
  // One after the other: an owner that keeps both in one value would lose the first change.
  const take = useEffectEvent(() => {
    if (!parts) return;
    // Also the one that was there already: now the user has chosen it.
    choice.select(parts.country);
    if (parts.country.short !== country?.short) return;
    // A quick typist has added the next digit by now.
    setNumber((newest) => (newest === number ? undefined : newest));
    onChangeText?.(parts.digits);
  });
  // eslint-disable-next-line react-hooks/set-state-in-effect -- the country has to be drawn first
  useEffect(() => take(), [parts?.country.short, parts?.digits, country?.short]);

  function change(text: string): void {
    const isInternational = text.startsWith('+');
    setNumber(isInternational ? text : undefined);
    onChangeText?.(isInternational ? '' : text);
  }

  return (
    <Input isDisabled={disabled} className={cn(!disabled && 'bg-background-0', className)}>
      <InputSlot className="h-6 border-e border-border-200 pe-2">
        <CountryButton choice={choice} disabled={disabled} />
      </InputSlot>
      <FilteredField
        value={number ?? value}
        onChangeText={change}
        filter={filterPhone}
        placeholder={placeholder}
        keyboardType="phone-pad"
        autoComplete="tel-national"
        autoCorrect={false}
        autoCapitalize="none"
        {...field}
      />
    </Input>
  );
}
