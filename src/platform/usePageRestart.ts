import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState } from 'react-native';

/** Milliseconds. A page that ends as soon as it is there would otherwise begin again and again. */
const LEAST_LIFE = 60_000;

/**
 * Phones end web pages to save memory, mostly behind another app, and leave them white. Their view is of
 * no use any more: another one opens the page once the app is in front. It begins at its first address,
 * so that no form is sent a second time.
 */
export function usePageRestart(onRestart: (() => void) | undefined) {
  const [restarts, setRestarts] = useState(0);
  const isLost = useRef(false);
  // The time of the last one since the app came to the front.
  const restartedAt = useRef(-Infinity);

  function restart(): void {
    const isTooSoon = Date.now() - restartedAt.current < LEAST_LIFE;
    if (!isLost.current || isTooSoon || AppState.currentState === 'background') return;
    isLost.current = false;
    restartedAt.current = Date.now();
    setRestarts((count) => count + 1);
    onRestart?.();
  }
  const comeBack = useEffectEvent(() => {
    restartedAt.current = -Infinity;
    restart();
  });
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') comeBack();
    });
    return () => subscription.remove();
  }, []);

  return {
    /** The key of the view. */
    viewKey: restarts,
    lose(): void {
      isLost.current = true;
      restart();
    },
  };
}
