import { useEffect, useEffectEvent, useState } from 'react';

import { globalDialogs } from '@/components/dialogs/globalDialogs';
import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import { hasFundPassword, isVerified } from '@/core/memberStatus';
import { NavigationService } from '@/core/navigation/NavigationService';
import { getWithdrawLimit, tellWithdrawLimit } from '@/shared/funding/withdrawLimit';
import { useAppSelector } from '@/store/hooks';
import { forceUpdateUserInfo } from '@/store/session';
import { selectUserInfo } from '@/store/slice/AuthSlice';

/**
 * Who withdraws needs a verified identity and a fund password. Each time the screen comes into view,
 * and whenever one of them changes there, the member hears what is missing. While withdrawals are
 * barred, the screen closes.
 */
export function useWithdrawGate(onPasswordMissing: () => void) {
  const member = useAppSelector(selectUserInfo);
  const [isKnown, hasPassword] = [isVerified(member), hasFundPassword(member)];
  const isInFront = useScreenFocus();
  const [isFresh, setFresh] = useState(false);

  useEffect(() => {
    if (!isInFront) return;
    let isAwaited = true;
    // What was stored holds if the server cannot be asked.
    void forceUpdateUserInfo().then(() => {
      if (isAwaited) setFresh(true);
    });
    // Buttons ask before they lead here; links don't. The server judges what cannot be asked now.
    void getWithdrawLimit({ isBackground: true }).then(
      (limit) => {
        if (!isAwaited || limit.seconds <= 0) return;
        // First, for the dialog closes with the screen over which it opens.
        NavigationService.goBack();
        tellWithdrawLimit(limit);
      },
      () => {},
    );
    return () => {
      isAwaited = false;
      // However the screen was left, its question goes with it.
      globalDialogs.kyc.close();
      setFresh(false);
    };
  }, [isInFront]);

  const tell = useEffectEvent(() => {
    if (!isKnown) globalDialogs.kyc.open(null, 'goBack');
    else if (!hasPassword) onPasswordMissing();
  });
  useEffect(() => {
    if (isFresh) tell();
  }, [isFresh, isKnown, hasPassword]);

  return { hasPassword, isPassed: isFresh && isKnown && hasPassword };
}
