import { useEffect, useEffectEvent, useRef } from 'react';

import failureSound from '@/assets/sounds/stops.wav';
import successSound from '@/assets/sounds/success.wav';
import { useAppActive } from '@/core/hooks/useAppActive';
import { useAppEvent } from '@/core/hooks/useAppEvent';
import { useAskingAgain } from '@/core/hooks/useAskingAgain';
import { createSoundPlayer } from '@/platform/sounds';
import { store } from '@/store';
import { useAppSelector } from '@/store/hooks';
import { getLogin } from '@/store/session';
import { renewSymbolInfo, selectDefaultAccount } from '@/store/slice/AccountSlice';
import { selectToken } from '@/store/slice/AuthSlice';
import { fetchFollowSettings } from '@/store/slice/FollowSettingSlice';
import { audioService } from '@/store/trading/audioService';
import { useTrade } from '@/store/trading/useTrade';
import { webSocketManager } from '@/store/trading/webSocketManager';

/** Without an account there are no prices. */
function useMissingAccount(): void {
  const { renewAccount } = useTrade();
  const isMissing = useAppSelector(selectDefaultAccount) === null;
  useAskingAgain(isMissing, () => {
    // The answer to a start-up may still be on its way.
    if (!store.getState().account.isSkeletonLoading) void renewAccount({ isBackground: true });
  });
}

/** Ties the current trading account and its socket to the login and to the app's being in front. */
export function useTradingSession(): void {
  const token = useAppSelector(selectToken);
  const { initAccount, updateAccount, renewAccount, findGateway } = useTrade();
  useMissingAccount();
  useAppEvent('gateway:missing', findGateway);

  const followed = useRef<ReturnType<typeof getLogin>>(undefined);
  const followToken = useEffectEvent(() => {
    // With the new token of a login that goes on, the market list stays on its tab.
    if (followed.current === getLogin()) void renewAccount({ isBackground: true });
    else void (webSocketManager.isConnected() ? updateAccount() : initAccount());
    followed.current = getLogin();
    void store.dispatch(fetchFollowSettings());
  });
  useEffect(() => followToken(), [token]);

  useEffect(() => {
    audioService.initializeSuccessPlayer(createSoundPlayer(successSound));
    audioService.initializeFailedPlayer(createSoundPlayer(failureSound));
  }, []);

  useAppActive(
    () => {
      const account = store.getState().account.defaultAccount;
      if (account && !webSocketManager.isConnected()) webSocketManager.connect(account);
      void store.dispatch(renewSymbolInfo());
    },
    () => webSocketManager.disconnect(true),
  );
}
