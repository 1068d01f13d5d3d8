import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { formatBanTime } from '@/core/format/duration';
import { useCountdown } from '@/core/hooks/useCountdown';
import { useAppSelector } from '@/store/hooks';
import { selectWithdrawBanTime, selectWithdrawRiskSecurityText } from '@/store/slice/AuthSlice';

import { ActionsheetSuccess } from './ActionsheetSuccess';
import { globalDialogs } from './globalDialogs';

const { close, place } = globalDialogs.withdrawLimit;

/** Tells why and for how long withdrawals are blocked; closes when the time is over. */
export function WithdrawLimitDialog() {
  const { t } = useTranslation('withdraw');
  const banTime = useAppSelector(selectWithdrawBanTime) ?? 0;
  const operationType = useAppSelector(selectWithdrawRiskSecurityText) ?? '';
  const [isVisible, setIsVisible] = useState(false);
  const { secondsLeft, start } = useCountdown(0, close);

  const restart = useEffectEvent(start);
  // Before the first frame, which must not show the time of the last opening.
  useLayoutEffect(() => restart(isVisible ? banTime : 0), [isVisible, banTime]);

  const time = formatBanTime(isVisible && banTime > 0 ? secondsLeft : banTime);
  const [before, highlight, after] = t('withdraw.dialogs.withdrawLimit.message', {
    operationType,
    time,
  }).split(/<\/?highlight>/);

  return (
    <ActionsheetSuccess
      ref={place}
      title={t('withdraw.dialogs.withdrawLimit.title')}
      label={
        <Text className="text-center text-sm text-text-900">
          {before}
          <Text className="text-warning-500">{highlight}</Text>
          {after}
        </Text>
      }
      isShowCancelButton={false}
      rightButtonText={t('withdraw.dialogs.withdrawLimit.buttonText')}
      onVisibilityChange={setIsVisible}
    />
  );
}
