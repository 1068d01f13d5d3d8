import { useLayoutEffect, useRef, useState, type Ref } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

import { useColors } from '@/components/theme/ColorMode';
import { InputField } from '@/components/ui/Input';

interface FilteredFieldProps extends TextInputProps {
  ref?: Ref<TextInput>;
  /** What the field shows of a text that was typed or pasted. */
  filter: (typed: string) => string;
}

/** How many characters of a text stand behind the place where it became another. */
function countUnchanged(text: string, other: string): number {
  const shorter = Math.min(text.length, other.length);
  let start = 0;
  while (start < shorter && text[start] === other[start]) start++;
  let end = 0;
  while (end < shorter - start && text.at(-1 - end) === other.at(-1 - end)) end++;
  return end;
}

/** A text field that refuses or replaces some of what is typed, which leaves the caret in its place. */
export function FilteredField({ value = '', onChangeText, filter, ...rest }: FilteredFieldProps) {
  const colors = useColors();
  /** Set for a moment, once the field shows the filtered text. */
  const [caret, setCaret] = useState<{ start: number; end: number }>();
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** Until the caret is there, what the field tells of it is about its jump to the end of the new text. */
  const isPlaced = useRef(false);
  useLayoutEffect(() => {
    isPlaced.current = caret !== undefined;
  }, [caret]);

  const change = (typed: string) => {
    // A quick typist has moved on: the caret is where the new text ends.
    clearTimeout(settling.current);
    setCaret(undefined);
    const text = filter(typed);
    if (text !== typed) {
      const beforeCaret = typed.slice(0, typed.length - countUnchanged(typed, value));
      const position = filter(beforeCaret).length;
      settling.current = setTimeout(() => setCaret({ start: position, end: position }));
    }
    onChangeText?.(text);
  };

  return (
    <InputField
      placeholderTextColor={colors.text400}
      value={value}
      onChangeText={change}
      selection={caret}
      onSelectionChange={() => {
        if (isPlaced.current) setCaret(undefined);
      }}
      {...rest}
    />
  );
}
