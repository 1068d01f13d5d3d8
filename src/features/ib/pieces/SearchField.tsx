import { ClearButton } from '@/components/forms/ClearButton';
import { useColors } from '@/components/theme/ColorMode';
import { Icon } from '@/components/theme/Icon';
import { Input, InputField } from '@/components/ui/Input';

interface SearchFieldProps {
  placeholder: string;
  text: string;
  onChange: (text: string) => void;
  /** Called by the keyboard's search key, and with the text at once when that has been emptied. */
  onSearch?: (text?: string) => void;
}

/** The search above a list of the broker's. */
export function SearchField({ placeholder, text, onChange, onSearch }: SearchFieldProps) {
  const colors = useColors();
  function change(next: string): void {
    onChange(next);
    if (!next.trim() && text.trim()) onSearch?.(next);
  }
  return (
    <Input>
      <Icon name="Search" size={16} color={colors.text500} />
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
      />
      {text !== '' && <ClearButton onPress={() => change('')} />}
    </Input>
  );
}
