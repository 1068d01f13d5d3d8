import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { cn } from '@/components/ui/cn';
import { formatBanTime } from '@/core/format/duration';
import { useCountdown } from '@/core/hooks/useCountdown';

/** How often something may be submitted, and how long to wait after too many submissions. */
export interface SubmitRateLimit {
  windowSeconds: number;
  maxSubmissions: number;
  retrySeconds: number;
}

interface SubmitRateLimitHintProps extends SubmitRateLimit {
  onCountdownEnd: () => void;
  className?: string;
}

/** Says how long to wait. Another `retrySeconds` starts the countdown again. */
export function SubmitRateLimitHint(props: SubmitRateLimitHintProps) {
  return <Countdown key={props.retrySeconds} {...props} />;
}

function Countdown({
  windowSeconds,
  maxSubmissions,
  retrySeconds,
  onCountdownEnd,
  className,
}: SubmitRateLimitHintProps) {
  const { t } = useTranslation('personalData');
  const { secondsLeft } = useCountdown(retrySeconds, onCountdownEnd);
  if (secondsLeft === 0) return null;
  return (
    <Text className={cn('text-center text-xs leading-[18px] text-error-500', className)}>
      {t('submitRateLimitHint', {
        maxSubmissions,
        windowTime: formatBanTime(Math.max(0, windowSeconds)),
        retryTime: formatBanTime(secondsLeft),
      })}
    </Text>
  );
}
