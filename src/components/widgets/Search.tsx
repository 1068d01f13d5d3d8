import { useState } from 'react';

import { useColorMode, useColors } from '@/components/theme/ColorMode';
import { Icon } from '@/components/theme/Icon';
import { Input, InputField, InputSlot } from '@/components/ui/Input';

interface SearchProps {
  value?: string;
  placeholder?: string;
  onChangeText?: (text: string) => void;
}

/** Keeps its own text; a new `value` replaces it. */
export function Search({ value, placeholder = '请输入', onChangeText }: SearchProps) {
  const colors = useColors();
  const { colorMode } = useColorMode();
  const [text, setText] = useState(value ?? '');
  const [lastValue, setLastValue] = useState(value);

  if (value !== lastValue) {
    setLastValue(value);
    if (value !== undefined) setText(value);
  }

  return (
    <Input className="h-11 rounded-lg border-0 bg-background-100">
      <InputSlot>
        <Icon name="Search" size={20} color={colorMode === 'light' ? '#787879' : '#fff'} />
      </InputSlot>
      <InputField
        role="searchbox"
        value={text}
        placeholder={placeholder}
        placeholderTextColor={colors.text500}
        onChangeText={(next) => {
          setText(next);
          onChangeText?.(next);
        }}
      />
    </Input>
  );
}
