import type { TextInputProps } from 'react-native';

import { useColors } from '@/components/theme/ColorMode';
import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { Input, InputField, InputSlot } from '@/components/ui/Input';

import { ClearButton } from '../ClearButton';

interface PickerSearchProps extends Pick<
  TextInputProps,
  'value' | 'placeholder' | 'editable' | 'maxLength' | 'onBlur' | 'onSubmitEditing'
> {
  onChangeText: (text: string) => void;
  /** Hears of the button that empties the field; without it that counts as typing. */
  onClear?: () => void;
  /** Classes of the box. */
  className?: string;
}

/** The search field in the head of a picker. */
export function PickerSearch({
  value,
  placeholder,
  onChangeText,
  onClear = () => onChangeText(''),
  className,
  ...rest
}: PickerSearchProps) {
  const colors = useColors();
  return (
    <Input className={cn('mx-1 mt-3 h-11 border-0 bg-background-100', className)}>
      <InputSlot>
        <Icon name="Search" size={20} color={colors.text500} />
      </InputSlot>
      <InputField
        role="searchbox"
        aria-label={placeholder}
        value={value}
        placeholder={placeholder}
        placeholderTextColor={colors.text500}
        returnKeyType="search"
        autoCorrect={false}
        autoCapitalize="none"
        onChangeText={onChangeText}
        {...rest}
      />
      {!!value && <ClearButton onPress={onClear} />}
    </Input>
  );
}
