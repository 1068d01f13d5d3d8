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

/** The code after the first key since the field was entered, at which iPhones empty a hidden one. */
function mend(code: string, typed: string): string {
  if (typed === '') return code.slice(0, -1);
  return typed.length === 1 ? code + typed : typed;
}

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
  const isEmptied = useRef(false);

  const change = (next: string) => {
    if (next === newestCode.current) return;
    setCode(next);
    if (next.length === LENGTH) field.current?.blur();
    onCodeChange?.(next);
    if (next.length === LENGTH) onCodeComplete?.(next);
  };

  const enter = (text: string) => {
    const typed = toLatinDigits(text).replace(/\D/g, '');
    const next = (isEmptied.current ? mend(code, typed) : typed).slice(0, LENGTH);
    isEmptied.current = false;
    if (next !== code) setError(undefined);
    change(next);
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
          value={code}
          onChangeText={enter}
          editable={!isAccepted}
          aria-label={title || t('codeLabel')}
          keyboardType="number-pad"
          textContentType="oneTimeCode"
          autoComplete="one-time-code"
          secureTextEntry={maskValue}
          caretHidden
          onFocus={() => {
            isEmptied.current = maskValue && Platform.OS === 'ios';
            setFocused(true);
            onFocus?.();
          }}
          onBlur={() => setFocused(false)}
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
