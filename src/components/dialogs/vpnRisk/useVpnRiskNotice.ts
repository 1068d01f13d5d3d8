import { useEffect, useEffectEvent, useState } from 'react';

import { useAppActive } from '@/core/hooks/useAppActive';
import { watchNetwork } from '@/platform/network';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn, selectToken, selectUserId } from '@/store/slice/AuthSlice';

import type { AlertDialogRef } from '../ActionsheetSuccess';

import { VPN_RISK_NOTICE_CONFIG } from './config';
import { VpnRiskWatch } from './VpnRiskWatch';

/** After a sign-in, until the first screen has settled. */
const LOGIN_DELAY_MS = 800;

/** Watches a signed-in member's network on every occasion that may have changed it. */
export function useVpnRiskNotice(dialog: AlertDialogRef) {
  const id = useAppSelector(selectUserId);
  const token = useAppSelector(selectToken);
  const isWatching = useAppSelector(selectIsLoggedIn) && VPN_RISK_NOTICE_CONFIG.enabled;
  const identity = id ?? token;
  const [watch] = useState(() => new VpnRiskWatch(dialog));

  const check = (source: string) => {
    if (isWatching) void watch.check({ id, token }, source);
  };
  const checkNow = useEffectEvent(check);

  useEffect(() => {
    if (!isWatching) return;
    const timer = setTimeout(() => checkNow('login'), LOGIN_DELAY_MS);
    return () => clearTimeout(timer);
  }, [isWatching, identity]);

  useEffect(() => {
    if (!isWatching) return;
    const timer = setInterval(() => checkNow('poll'), VPN_RISK_NOTICE_CONFIG.pollIntervalMs);
    const stopWatching = watchNetwork(({ isConnected }) => {
      if (isConnected) checkNow('network');
    });
    return () => {
      clearInterval(timer);
      stopWatching();
    };
  }, [isWatching]);

  useAppActive(() => check('app-active'));

  return { persistVpnRiskNoticeSnoozeForToday: () => watch.snoozeForToday({ id, token }) };
}
