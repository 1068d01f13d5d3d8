import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { Platform, Pressable, Text, View, type TextInput } from 'react-native';

import { InputField } from '@/components/ui/Input';
import { useRevealedMessage } from '@/components/ui/reveal';
import { ErrorMessage } from '@/components/widgets/ErrorMessage';
import { SendCodeLink } from '@/components/widgets/SendCodeLink';
import { toLatinDigits } from '@/core/format/latinDigits';
import { useSyncedState } from '@/core/hooks/useSyncedState';

import { CodeCells } from './CodeCells';

const LENGTH = 6;

export interface VerificationCodeInputRef {
  /** Marks the code as accepted and locks it, or takes that back. */
  setSuccess: (isAccepted: boolean) => void;
  /**
   * Shows the message and unlocks the code; an empty one only goes away. A code that could not be
   * checked can be sent again as it is.
   */
  setError: (message: string, isUnchecked?: boolean) => void;
  clearCode: () => void;
  getValue: () => string;
}

export interface VerificationCodeInputProps {
  ref?: Ref<VerificationCodeInputRef>;
  /** Stands above the cells, with the link that sends a code. */
  title?: string | null;
  onCodeChange?: (code: string) => void;
  onCodeComplete?: (code: string) => void;
  /**
   * Asks the server for a code. It rejects with the request's failure and gives false when nothing
   * was sent; with anything else the countdown to the next code starts.
   */
  onSendCode?: () => unknown;
  isSendCode?: boolean;
  onFocus?: () => void;
  /** Hides the digits of a secret code. */
  maskValue?: boolean;
}

/** Six cells for a six-digit code, which the owner checks and marks through the reference. */
export function CodeInput({
  ref,
  title,
  onCodeChange,
  onCodeComplete,
  onSendCode,
  isSendCode = true,
  onFocus,
  maskValue = false,
}: VerificationCodeInputProps) {
  const { t } = useTranslation(['verifyPhone', 'common']);
  const field = useRef<TextInput>(null);
  const [code, setCode, newestCode] = useSyncedState('');
  const [error, setError] = useState<{ text: string; isUnchecked?: boolean }>();
  const [isAccepted, setAccepted] = useState(false);
  const [isFocused, setFocused] = useState(false);
  /**
   * How many digits the field leaves out while it has the focus. iPhones empty a hidden one at the first
   * key, so it begins empty there, and these stay.
   */
  const [kept, setKept] = useState(0);

  const change = (next: string) => {
    if (next === newestCode.current) return;
    setCode(next);
    setKept((kept) => Math.min(kept, next.length));
    if (next.length === LENGTH) field.current?.blur();
    onCodeChange?.(next);
    if (next.length === LENGTH) onCodeComplete?.(next);
  };

  const enter = (text: string) => {
    const typed = toLatinDigits(text).replace(/\D/g, '');
    // A whole code was pasted, or filled in by the phone.
    const next = typed.length < LENGTH ? code.slice(0, kept) + typed : typed;
    if (next !== code) setError(undefined);
    change(next.slice(0, LENGTH));
  };

  useImperativeHandle(ref, () => ({
    setSuccess: setAccepted,
    setError(text, isUnchecked) {
      setError(text ? { text, isUnchecked } : undefined);
      if (text) setAccepted(false);
    },
    clearCode() {
      setError(undefined);
      setAccepted(false);
      change('');
    },
    getValue: () => newestCode.current,
  }));

  return (
    <View ref={useRevealedMessage(error)} collapsable={false}>
      {!!title && (
        <View className="mb-2 flex-row items-center justify-between gap-2">
          <Text className="shrink text-sm text-text-900">{title}</Text>
          {isSendCode && (
            <SendCodeLink
              onSendCode={onSendCode}
              texts={{ send: t('sendCode'), sending: t('sending'), failed: t('sendCodeError') }}
            />
          )}
        </View>
      )}
      {/* Codes are written from left to right in every language. */}
      <View className="max-w-[400px]" style={{ direction: 'ltr' }}>
        <InputField
          ref={field}
          value={code.slice(kept)}
          onChangeText={enter}
          onKeyPress={({ nativeEvent: { key } }) => {
            // Nothing changes in an empty field.
            if (key === 'Backspace' && kept > 0 && kept === code.length) change(code.slice(0, -1));
          }}
          editable={!isAccepted}
          aria-label={title || t('codeLabel')}
          keyboardType="number-pad"
          textContentType="oneTimeCode"
          autoComplete="one-time-code"
          secureTextEntry={maskValue}
          caretHidden
          onFocus={() => {
            // A whole code, such as a refused one, makes way for the next.
            if (maskValue && Platform.OS === 'ios') setKept(code.length % LENGTH);
            setFocused(true);
            onFocus?.();
          }}
          onBlur={() => {
            setKept(0);
            setFocused(false);
          }}
          // Invisible, though not quite: iOS hands no touches to a view that is.
          className="absolute inset-0 bg-transparent opacity-2"
        />
        <CodeCells
          code={code}
          length={LENGTH}
          isMasked={maskValue}
          isFocused={isFocused}
          isInvalid={error !== undefined}
          isAccepted={isAccepted}
          onPressDigit={(index) => {
            change(code.slice(0, index));
            field.current?.focus();
          }}
        />
      </View>
      <View className="flex-row items-center justify-between gap-3">
        <View className="shrink">
          <ErrorMessage error={error?.text} />
        </View>
        {error?.isUnchecked && onCodeComplete && (
          <Pressable
            role="button"
            hitSlop={16}
            onPress={() => {
              setError(undefined);
              onCodeComplete(code);
            }}
          >
            <Text className="mt-1 text-xs text-info-500">{t('common:retry')}</Text>
          </Pressable>
        )}
      </View>
    </View>
  );
}
