import type { ReactNode, Ref } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

import { useColors } from '@/components/theme/ColorMode';
import { cn } from '@/components/ui/cn';
import { Input, InputField } from '@/components/ui/Input';

import { FilteredField } from './FilteredField';

interface TextareaProps extends TextInputProps {
  ref?: Ref<TextInput>;
  /** What the field shows of a text that was typed or pasted. */
  filter?: (typed: string) => string;
  /** Drawn in the box after the text, such as a counter. */
  children?: ReactNode;
}

/** A field for several lines of text. */
export function Textarea({
  editable = true,
  className,
  style,
  placeholderTextColor,
  filter,
  children,
  ...rest
}: TextareaProps) {
  const colors = useColors();
  const field = {
    editable,
    placeholderTextColor: placeholderTextColor ?? colors.text500,
    textAlignVertical: 'top',
    className: 'h-auto p-3 text-[14px] web:resize-none',
    ...rest,
    multiline: true,
    submitBehavior: 'newline',
    blurOnSubmit: false,
  } as const;
  return (
    <Input
      className={cn(
        'h-auto min-h-24 flex-col items-stretch gap-0 border-border-200 px-0',
        editable && 'bg-background-0',
        className,
      )}
      style={style}
    >
      {filter ? <FilteredField {...field} filter={filter} /> : <InputField {...field} />}
      {children}
    </Input>
  );
}
