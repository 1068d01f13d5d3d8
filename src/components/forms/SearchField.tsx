import { useTranslation } from 'react-i18next';
import { Keyboard, Pressable, type TextInputProps } from 'react-native';

import { useColors } from '@/components/theme/ColorMode';
import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { Input, InputField } from '@/components/ui/Input';

import { ClearButton } from './ClearButton';

interface SearchFieldProps extends Pick<TextInputProps, 'maxLength' | 'onBlur'> {
  placeholder: string;
  text: string;
  onChange: (text: string) => void;
  /** Called by the keyboard's search key, and with the text at once when that has been emptied. */
  onSearch?: (text?: string) => void;
  /** Has a magnifier at its end that searches too, and a box that stands out from the page. */
  hasButton?: boolean;
  /** Classes of the box. */
  className?: string;
}

/** Leaves the button before it its own. */
const BUTTON_ROOM = { top: 14, bottom: 14, left: 4, right: 12 };

/** The search above a list. */
export function SearchField({
  placeholder,
  text,
  onChange,
  onSearch,
  hasButton = false,
  className,
  ...field
}: SearchFieldProps) {
  const { t } = useTranslation();
  const colors = useColors();
  const magnifier = <Icon name="Search" size={16} color={colors.text500} />;

  function change(next: string): void {
    onChange(next);
    if (!next.trim() && text.trim()) onSearch?.(next);
  }
  function press(): void {
    Keyboard.dismiss();
    onSearch?.();
  }
  return (
    <Input className={cn(hasButton && 'border-border-200 bg-background-0', className)}>
      {!hasButton && magnifier}
      <InputField
        role="searchbox"
        aria-label={placeholder}
        placeholder={placeholder}
        placeholderTextColor={colors.text500}
        autoCorrect={false}
        autoComplete="off"
        autoCapitalize="none"
        spellCheck={false}
        enterKeyHint="search"
        value={text}
        onChangeText={change}
        onSubmitEditing={() => onSearch?.()}
        {...field}
      />
      {text !== '' && <ClearButton onPress={() => change('')} />}
      {hasButton && (
        <Pressable role="button" aria-label={t('search')} hitSlop={BUTTON_ROOM} onPress={press}>
          {magnifier}
        </Pressable>
      )}
    </Input>
  );
}
