import { useTranslation } from 'react-i18next';
import { Pressable, Text, type TextInputProps } from 'react-native';

import { useSendCode } from '@/components/hooks/useSendCode';
import { CONTROL_TEXT_SCALE } from '@/components/theme/screenSize';
import { cn } from '@/components/ui/cn';
import { Input } from '@/components/ui/Input';
import { toLatinDigits } from '@/core/format/latinDigits';
import { tellRefusal } from '@/core/http/client';

import { FilteredField } from './FilteredField';

interface VerificationCodeInputProps extends Pick<
  TextInputProps,
  'value' | 'onChangeText' | 'onBlur' | 'onFocus' | 'placeholder' | 'maxLength' | 'aria-label'
> {
  /** Sends the code. It rejects when nothing was sent; otherwise the countdown starts. */
  onSendCode?: () => Promise<unknown>;
  /** Asked before a code is sent; only true lets it go. */
  onValidateBeforeSend?: () => boolean;
  countdownSeconds?: number;
  /** Whom the countdown concerns, where that can change. */
  recipient?: string;
  sendButtonText?: string;
  sendingText?: string;
  /** "{{count}}" or "{count}" stands for the seconds. */
  resendTemplate?: string;
  className?: string;
  /** Disables the link, not the field. */
  disabled?: boolean;
}

/** A text field for a code, with the link that sends one at its end. */
export function VerificationCodeInput({
  placeholder,
  maxLength = 6,
  onSendCode,
  onValidateBeforeSend,
  countdownSeconds = 60,
  recipient,
  sendButtonText,
  sendingText,
  resendTemplate,
  className,
  disabled = false,
  ...field
}: VerificationCodeInputProps) {
  const { t } = useTranslation();
  const { isSending, secondsLeft, isReady, send } = useSendCode(async () => {
    try {
      await onSendCode?.();
      return countdownSeconds;
    } catch (failure) {
      tellRefusal(failure);
      return 0;
    }
  }, recipient);
  const isEnabled = isReady && !disabled;

  /** A limit of the phone's own would cut a pasted code before its blanks are gone. */
  function filter(typed: string): string {
    const code = toLatinDigits(typed).replace(/\s/g, '');
    const { value = '' } = field;
    // Another digit in the middle would push out the last.
    const isFull = value.length === maxLength && code.length > maxLength;
    return isFull ? value : code.slice(0, maxLength);
  }

  let label = sendButtonText ?? t('code.sendCode');
  if (secondsLeft > 0) {
    const template = resendTemplate ?? t('code.resendTemplate');
    label = template.replace(/\{\{count\}\}|\{count\}/, String(secondsLeft));
  }
  if (isSending) label = sendingText ?? t('code.sending');

  return (
    <Input className={cn('pe-0', className)}>
      <FilteredField
        filter={filter}
        placeholder={placeholder ?? t('code.codePlaceholder')}
        keyboardType="number-pad"
        textContentType="oneTimeCode"
        autoComplete="one-time-code"
        {...field}
      />
      <Pressable
        role="button"
        disabled={!isEnabled}
        onPress={() => {
          if (!onValidateBeforeSend || onValidateBeforeSend() === true) void send();
        }}
        className="h-full justify-center px-3"
      >
        <Text
          maxFontSizeMultiplier={CONTROL_TEXT_SCALE}
          className={cn('text-xs', isEnabled ? 'text-info-500' : 'text-text-300')}
        >
          {label}
        </Text>
      </Pressable>
    </Input>
  );
}
