import type { Ref } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

import { useColors } from '@/components/theme/ColorMode';
import { cn } from '@/components/ui/cn';
import { Input, InputSlot } from '@/components/ui/Input';
import { toLatinDigits } from '@/core/format/latinDigits';
import type { Country } from '@/core/types';

import { CountrySelector } from './CountrySelector';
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
  /** Also hears of the default country, and of the chosen one in a new language. */
  onCountryChange?: (country: Country) => void;
  placeholder?: string;
  disabled?: boolean;
  className?: string;
}

/** A phone number: its country, and the digits without the dial code. */
export function PhoneInput({
  selectedCountry,
  onCountryChange,
  placeholder = '请输入手机号',
  disabled = false,
  className,
  ...field
}: PhoneInputProps) {
  const colors = useColors();
  return (
    <Input isDisabled={disabled} className={cn(!disabled && 'bg-background-0', className)}>
      <InputSlot className="h-6 border-e border-border-200 pe-2">
        <CountrySelector
          selectedCountry={selectedCountry}
          onSelect={onCountryChange}
          disabled={disabled}
        />
      </InputSlot>
      <FilteredField
        filter={(typed) => toLatinDigits(typed).replace(/\D/g, '')}
        placeholder={placeholder}
        placeholderTextColor={colors.text400}
        keyboardType="phone-pad"
        autoComplete="tel-national"
        autoCorrect={false}
        autoCapitalize="none"
        {...field}
      />
    </Input>
  );
}
