import { useEffect, useEffectEvent } from 'react';

import { appEvents } from '../events';

const FIRST_WAIT = 3000;
const LONGEST_WAIT = 60_000;

/** Calls back as long as something is missing: ever more rarely, and soon after a lost network is back. */
export function useAskingAgain(isMissing: boolean, onAsk: () => unknown): void {
  const ask = useEffectEvent(onAsk);
  useEffect(() => {
    if (!isMissing) return;
    let wait = FIRST_WAIT;
    let timer: ReturnType<typeof setTimeout>;
    function askLater(): void {
      clearTimeout(timer);
      timer = setTimeout(() => {
        void ask();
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
  }, [isMissing]);
}
