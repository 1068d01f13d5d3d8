import { useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { Icon, type IconName } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { useCountdown } from '@/core/hooks/useCountdown';
import { Toast } from '@/core/toast';

const RESEND_SECONDS = 60;
/** The server's answer when a code was sent a moment ago. */
const ASKED_TOO_SOON = 20014;

interface VerificationSectionProps {
  iconName: IconName;
  title: string;
  description?: string;
  /** Asks the server for a code. False means that nothing was sent. */
  onSendCode: () => Promise<unknown>;
  className?: string;
  /** Stands in place of the send control. */
  rightSlot?: ReactNode;
}

/** The seconds that the server still wants to wait, when that is why the request failed. */
function cooldownOf(failure: unknown): number {
  const { code, data } = (failure ?? {}) as {
    code?: unknown;
    data?: { sy_get_code_time?: unknown } | null;
  };
  return code === ASKED_TOO_SOON ? Number(data?.sy_get_code_time) || 0 : 0;
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** The row from which the user asks for a verification code. */
export function VerificationSection({
  iconName,
  title,
  description,
  onSendCode,
  className,
  rightSlot,
}: VerificationSectionProps) {
  return (
    <View className={cn('flex-row items-center gap-3 rounded-lg bg-background-50 p-3', className)}>
      <Icon name={iconName} className="text-text-900" />
      <View className="flex-1">
        <Text className="text-base text-text-900">{title}</Text>
        {!!description && <Text className="text-sm text-text-700">{description}</Text>}
      </View>
      {rightSlot ?? <SendCode onSendCode={onSendCode} />}
    </View>
  );
}

function SendCode({ onSendCode }: Pick<VerificationSectionProps, 'onSendCode'>) {
  const { t } = useTranslation('securityCenter');
  const { secondsLeft, start } = useCountdown();
  const [isSending, setSending] = useState(false);
  const isIdle = !isSending && secondsLeft === 0;

  const send = async () => {
    setSending(true);
    try {
      if ((await onSendCode()) !== false) start(RESEND_SECONDS);
    } catch (failure) {
      const cooldown = cooldownOf(failure);
      if (cooldown > 0) start(cooldown);
      else Toast.error(t('sendCodeError'));
    }
    setSending(false);
  };

  let label = t('common.sendCode');
  if (secondsLeft > 0) {
    label = `${twoDigits(Math.floor(secondsLeft / 60))}:${twoDigits(secondsLeft % 60)}`;
  }
  if (isSending) label = t('common.sending');

  return (
    <Pressable role="button" disabled={!isIdle} hitSlop={16} onPress={send} className="px-1">
      <Text className={cn('text-[10px]', isIdle ? 'text-info-500' : 'text-text-500')}>{label}</Text>
    </Pressable>
  );
}
