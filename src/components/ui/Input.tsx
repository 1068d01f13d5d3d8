import { createContext, use, useLayoutEffect, useState, type ReactNode, type Ref } from 'react';
import {
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type ViewProps,
  type ViewStyle,
} from 'react-native';

import { useColorMode, useColors } from '@/components/theme/ColorMode';
import { FIELD_TEXT_SCALE } from '@/components/theme/screenSize';

import { cn } from './cn';
import { closingKey } from './numberPad';
import { useSpokenName } from './useSpokenName';
import { useTypedText } from './useTypedText';
import { WrongFieldContext } from './wrongField';

/** What the box tells its field, and the field its box. */
interface Box {
  isEditable: boolean;
  setFocused: (isFocused: boolean) => void;
  setLocked: (isLocked: boolean) => void;
}

const BoxContext = createContext<Box | undefined>(undefined);

interface InputProps {
  isDisabled?: boolean;
  isReadOnly?: boolean;
  isInvalid?: boolean;
  /** Classes for a state: `data-[focus=true]:…`, `data-[invalid=true]:…`, `data-[disabled=true]:…`. */
  className?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The bordered box of a form field: one `InputField` with slots before and after it. */
export function Input({
  isDisabled = false,
  isReadOnly = false,
  isInvalid = false,
  className,
  style,
  children,
}: InputProps) {
  const [isFocused, setFocused] = useState(false);
  const [isLocked, setLocked] = useState(false);
  const isEditable = !isDisabled && !isReadOnly;
  const isInWrongField = use(WrongFieldContext);

  return (
    <BoxContext value={{ isEditable, setFocused, setLocked }}>
      <View
        data-focus={isFocused}
        data-invalid={isInvalid || isInWrongField}
        data-disabled={isDisabled}
        className={cn(
          'h-12 flex-row items-center gap-2 overflow-hidden rounded-lg border border-border-100 px-3',
          'data-[focus=true]:border-primary-950 data-[invalid=true]:border-error-500',
          isLocked && 'bg-background-100',
          className,
        )}
        style={style}
      >
        {children}
      </View>
    </BoxContext>
  );
}

/** Holds an icon, a unit or a control before or after the field. */
export function InputSlot({ className, ...rest }: ViewProps) {
  return <View className={cn('flex-row items-center justify-center', className)} {...rest} />;
}

interface InputFieldProps extends TextInputProps {
  type?: 'text' | 'password';
  ref?: Ref<TextInput>;
}

export function InputField({
  type = 'text',
  editable = true,
  secureTextEntry,
  placeholderTextColor,
  className,
  value,
  onChangeText,
  onFocus,
  onBlur,
  ...rest
}: InputFieldProps) {
  const colors = useColors();
  const { colorMode } = useColorMode();
  const text = useTypedText({ value, onChangeText });
  const box = use(BoxContext);
  const isEditable = editable && (box?.isEditable ?? true);
  const setLocked = box?.setLocked;
  const { 'aria-label': label, placeholder, multiline } = rest;
  const isHidden = secureTextEntry ?? type === 'password';
  // Of a hidden text the label is read.
  const shown = isHidden ? undefined : text.value || placeholder;
  const name = useSpokenName(label ?? placeholder, shown);

  useLayoutEffect(() => setLocked?.(!isEditable), [setLocked, isEditable]);

  return (
    <>
      <TextInput
        editable={isEditable}
        secureTextEntry={isHidden}
        maxFontSizeMultiplier={multiline ? undefined : FIELD_TEXT_SCALE}
        keyboardAppearance={colorMode}
        placeholderTextColor={placeholderTextColor ?? colors.typography200}
        // A size without a line height: with one, iOS sets the text too low.
        className={cn(
          'h-full min-w-0 flex-1 p-0 text-[14px] text-text-900 web:text-ellipsis web:outline-none',
          isEditable ? 'bg-transparent' : 'bg-background-100',
          className,
        )}
        onFocus={(event) => {
          box?.setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          box?.setFocused(false);
          onBlur?.(event);
        }}
        accessibilityLabelledBy={name?.id}
        {...text}
        {...rest}
        {...closingKey(rest)}
      />
      {name?.text}
    </>
  );
}
InputField.displayName = 'InputField';
