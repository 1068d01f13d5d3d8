import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';

import { formatBanTime } from '@/core/format/duration';
import { useCountdown } from '@/core/hooks/useCountdown';
import { useAppSelector } from '@/store/hooks';
import { selectWithdrawBanTime, selectWithdrawRiskSecurityText } from '@/store/slice/AuthSlice';

import { ActionsheetSuccess } from './ActionsheetSuccess';
import { globalDialogs } from './globalDialogs';
import { Highlighted } from './Highlighted';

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

  return (
    <ActionsheetSuccess
      ref={place}
      title={t('withdraw.dialogs.withdrawLimit.title')}
      label={
        <Highlighted text={t('withdraw.dialogs.withdrawLimit.message', { operationType, time })} />
      }
      isShowCancelButton={false}
      rightButtonText={t('withdraw.dialogs.withdrawLimit.buttonText')}
      onVisibilityChange={setIsVisible}
    />
  );
}
