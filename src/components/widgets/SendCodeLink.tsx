import { Pressable, Text } from 'react-native';

import { useSendCode } from '@/components/hooks/useSendCode';
import { cn } from '@/components/ui/cn';
import { formatSecondsToMMSS } from '@/core/format/duration';
import { isSettled } from '@/core/http/client';
import { failureMessage } from '@/core/http/envelope';
import { Toast } from '@/core/toast';

const RESEND_SECONDS = 60;
/** The server's answer when a code was sent a moment ago. */
const ASKED_TOO_SOON = 20014;

interface SendCodeLinkProps {
  /** Asks the server for a code. False means that nothing was sent. */
  onSendCode?: () => unknown;
  texts: { send: string; sending: string; failed: string };
}

/** The seconds that the server still wants to wait, when that is why the request failed. */
function cooldownOf(failure: unknown): number {
  const { code, data } = (failure ?? {}) as {
    code?: unknown;
    data?: { sy_get_code_time?: unknown } | null;
  };
  return code === ASKED_TOO_SOON ? Number(data?.sy_get_code_time) || 0 : 0;
}

/** Why the server sent no code, in its own words. What went wrong on the phone has none for the user. */
const reasonOf = (failure: unknown): string | undefined =>
  failureMessage(
    failure instanceof Error
      ? (failure as { response?: { data?: unknown } }).response?.data
      : failure,
  );

/** Sends a verification code and then counts down to the next one. */
export function SendCodeLink({ onSendCode, texts }: SendCodeLinkProps) {
  const { isSending, secondsLeft, isReady, send } = useSendCode(async () => {
    try {
      return (await onSendCode?.()) === false ? 0 : RESEND_SECONDS;
    } catch (failure) {
      const cooldown = cooldownOf(failure);
      if (cooldown === 0 && !isSettled(failure)) Toast.error(reasonOf(failure) ?? texts.failed);
      return cooldown;
    }
  });

  let label = texts.send;
  if (secondsLeft > 0) label = formatSecondsToMMSS(secondsLeft);
  if (isSending) label = texts.sending;

  return (
    <Pressable role="button" disabled={!isReady} hitSlop={17} onPress={send} className="px-1">
      <Text className={cn('text-[10px]', isReady ? 'text-info-500' : 'text-text-500')}>
        {label}
      </Text>
    </Pressable>
  );
}
