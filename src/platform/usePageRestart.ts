import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState } from 'react-native';

/**
 * Phones end web pages to save memory, mostly behind another app, and leave them white. Their view is of
 * no use any more: another one opens the page once the app is in front. It begins at its first address,
 * so that no form is sent a second time.
 */
export function usePageRestart(onRestart: (() => void) | undefined) {
  const [restarts, setRestarts] = useState(0);
  const isLost = useRef(false);
  // Once for each time in front: a page that ends as soon as it is there would do so for ever.
  const mayRestart = useRef(true);

  function restart(): void {
    if (!isLost.current || !mayRestart.current || AppState.currentState === 'background') return;
    isLost.current = false;
    mayRestart.current = false;
    setRestarts((count) => count + 1);
    onRestart?.();
  }
  const comeBack = useEffectEvent(() => {
    mayRestart.current = true;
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
