import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

import { appEvents } from '@/core/events';

/**
 * Whoever loads more than what has failed begins at once. A record that is still missing then comes
 * next, and whatever stands as a failure after that is left to the button beside it: nothing is asked
 * for twice.
 */
export const TURN = { record: { patience: 300 }, button: { patience: 600 } } as const;

interface Options {
  /** Milliseconds left to others who may load the same. */
  patience?: number;
  /** What loads each time the screen comes to the front has nothing to make up for then. */
  loadsOnFocus?: boolean;
}

/**
 * Calls back when a lost network is back. Whoever is covered at that moment hears of it on coming to
 * the front; outside any screen everything is in front.
 */
export function useNetworkReturn(
  onReturn: () => unknown,
  { patience = 0, loadsOnFocus = false }: Options = {},
): void {
  const navigation = use(NavigationContext);
  const tell = useEffectEvent(onReturn);
  useEffect(() => {
    let isDue = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    function tellInFront(): void {
      if (!isDue || navigation?.isFocused() === false) return;
      isDue = false;
      clearTimeout(timer);
      if (patience > 0) timer = setTimeout(() => void tell(), patience);
      else void tell();
    }
    function onNetwork(): void {
      isDue = true;
      tellInFront();
      if (loadsOnFocus) isDue = false;
    }
    appEvents.on('network:reconnected', onNetwork);
    const stopWatching = navigation?.addListener('focus', tellInFront);
    return () => {
      appEvents.off('network:reconnected', onNetwork);
      stopWatching?.();
      clearTimeout(timer);
    };
  }, [navigation, patience, loadsOnFocus]);
}
