import { useLayoutEffect, useRef, useState, type Ref } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

import { useColors } from '@/components/theme/ColorMode';
import { InputField } from '@/components/ui/Input';

interface FilteredFieldProps extends TextInputProps {
  ref?: Ref<TextInput>;
  /** What the field shows of a text that was typed or pasted. */
  filter: (typed: string) => string;
}

/**
 * What iPhones write while a Chinese character is composed: a thin space between the syllables, the
 * keys of the nine-key pad, Zhuyin letters and strokes.
 */
const COMPOSING = /[\u2006\u278B-\u2792\u3105-\u312F\u31C0-\u31E3]/;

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
export function FilteredField({
  value: kept = '',
  onChangeText,
  onBlur,
  filter,
  ...rest
}: FilteredFieldProps) {
  const colors = useColors();
  /** A field whose text is changed ends the composing, so it shows what only its owner gets filtered. */
  const [composed, setComposed] = useState<{ typed: string; kept: string }>();
  const value = composed?.kept === kept ? composed.typed : kept;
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
    const text = filter(typed.replaceAll('\u2006', ' '));
    const isComposing = COMPOSING.test(typed);
    setComposed(isComposing ? { typed, kept: text } : undefined);
    if (text !== typed && !isComposing) {
      const unchanged = countUnchanged(typed, value);
      // Some filters refuse the whole text, and would answer with what stands there for its beginning, too.
      const position =
        text === value
          ? value.length - unchanged
          : filter(typed.slice(0, typed.length - unchanged)).length;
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
      onBlur={(event) => {
        setComposed(undefined);
        onBlur?.(event);
      }}
      {...rest}
    />
  );
}
