import { useEffect, useEffectEvent } from 'react';

import { appEvents } from '../events';
import { restAfter } from '../restAfter';

/** Calls back as long as something is missing: ever more rarely, and soon after a lost network is back. */
export function useAskingAgain(isMissing: boolean, onAsk: () => unknown): void {
  const ask = useEffectEvent(onAsk);
  useEffect(() => {
    if (!isMissing) return;
    let attempts = 1;
    let timer: ReturnType<typeof setTimeout>;
    function askLater(): void {
      clearTimeout(timer);
      timer = setTimeout(() => {
        void ask();
        attempts += 1;
        askLater();
      }, restAfter(attempts));
    }
    function onNetwork(): void {
      attempts = 1;
      askLater();
    }
    askLater();
    appEvents.on('network:reconnected', onNetwork);
    return () => {
      clearTimeout(timer);
      appEvents.off('network:reconnected', onNetwork);
    };
  }, [isMissing]);
}
