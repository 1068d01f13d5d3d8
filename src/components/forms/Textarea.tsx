import type { ReactNode, Ref } from 'react';
import type { StyleProp, TextInput, TextInputProps, TextStyle } from 'react-native';

import { useColors } from '@/components/theme/ColorMode';
import { cn } from '@/components/ui/cn';
import { Input, InputField } from '@/components/ui/Input';

interface TextareaProps extends TextInputProps {
  ref?: Ref<TextInput>;
  inputStyle?: StyleProp<TextStyle>;
  /** Drawn in the box after the text, such as a counter. */
  children?: ReactNode;
}

/** A field for several lines of text. */
export function Textarea({
  editable = true,
  className,
  style,
  inputStyle,
  placeholderTextColor,
  children,
  ...rest
}: TextareaProps) {
  const colors = useColors();
  return (
    <Input
      className={cn(
        'h-auto min-h-24 flex-col items-stretch gap-0 border-border-200 px-0',
        editable && 'bg-background-0',
        className,
      )}
      style={style}
    >
      <InputField
        editable={editable}
        placeholderTextColor={placeholderTextColor ?? colors.text500}
        textAlignVertical="top"
        className="h-auto p-3 text-[12px] web:resize-none"
        style={inputStyle}
        {...rest}
        multiline
        submitBehavior="newline"
        blurOnSubmit={false}
      />
      {children}
    </Input>
  );
}
