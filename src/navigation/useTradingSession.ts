import { useEffect, useEffectEvent } from 'react';

import failureSound from '@/assets/sounds/stops.wav';
import successSound from '@/assets/sounds/success.wav';
import { useAppActive } from '@/core/hooks/useAppActive';
import { createSoundPlayer } from '@/platform/sounds';
import { store } from '@/store';
import { useAppSelector } from '@/store/hooks';
import { selectToken } from '@/store/slice/AuthSlice';
import { fetchFollowSettings } from '@/store/slice/FollowSettingSlice';
import { audioService } from '@/store/trading/audioService';
import { useTrade } from '@/store/trading/useTrade';
import { webSocketManager } from '@/store/trading/webSocketManager';

/** Ties the current trading account and its socket to the login and to the app's being in front. */
export function useTradingSession(): void {
  const token = useAppSelector(selectToken);
  const { initAccount, updateAccount } = useTrade();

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
