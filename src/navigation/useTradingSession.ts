import { useEffect, useEffectEvent } from 'react';

import failureSound from '@/assets/sounds/stops.wav';
import successSound from '@/assets/sounds/success.wav';
import { appEvents } from '@/core/events';
import { useAppActive } from '@/core/hooks/useAppActive';
import { createSoundPlayer } from '@/platform/sounds';
import { store } from '@/store';
import { useAppSelector } from '@/store/hooks';
import { selectDefaultAccount } from '@/store/slice/AccountSlice';
import { selectToken } from '@/store/slice/AuthSlice';
import { fetchFollowSettings } from '@/store/slice/FollowSettingSlice';
import { audioService } from '@/store/trading/audioService';
import { useTrade } from '@/store/trading/useTrade';
import { webSocketManager } from '@/store/trading/webSocketManager';

const FIRST_WAIT = 3000;
const LONGEST_WAIT = 60_000;

/** Without an account there are no prices: asks for it again, ever more rarely, until there is one. */
function useMissingAccount(): void {
  const { renewAccount } = useTrade();
  const isMissing = useAppSelector(selectDefaultAccount) === null;
  useEffect(() => {
    if (!isMissing) return;
    let wait = FIRST_WAIT;
    let timer: ReturnType<typeof setTimeout>;
    function askLater(): void {
      clearTimeout(timer);
      timer = setTimeout(() => {
        // The answer to a start-up may still be on its way.
        if (!store.getState().account.isSkeletonLoading) void renewAccount({ isBackground: true });
        wait = Math.min(wait * 2, LONGEST_WAIT);
        askLater();
      }, wait);
    }
    function onNetwork(): void {
      wait = FIRST_WAIT;
      askLater();
    }
    askLater();
    appEvents.on('network:reconnected', onNetwork);
    return () => {
      clearTimeout(timer);
      appEvents.off('network:reconnected', onNetwork);
    };
  }, [isMissing, renewAccount]);
}

/** Ties the current trading account and its socket to the login and to the app's being in front. */
export function useTradingSession(): void {
  const token = useAppSelector(selectToken);
  const { initAccount, updateAccount } = useTrade();
  useMissingAccount();

  const followLogin = useEffectEvent(() => {
    void (webSocketManager.isConnected() ? updateAccount() : initAccount());
    void store.dispatch(fetchFollowSettings());
  });
  useEffect(() => followLogin(), [token]);

  useEffect(() => {
    audioService.initializeSuccessPlayer(createSoundPlayer(successSound));
    audioService.initializeFailedPlayer(createSoundPlayer(failureSound));
  }, []);

  useAppActive(
    () => {
      const account = store.getState().account.defaultAccount;
      if (account && !webSocketManager.isConnected()) webSocketManager.connect(account);
    },
    () => webSocketManager.disconnect(true),
  );
}
