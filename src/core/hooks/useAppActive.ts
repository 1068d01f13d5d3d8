import { useEffect, useEffectEvent, useRef } from 'react';
import { AppState } from 'react-native';

/**
 * Calls back each time the app comes to the foreground or leaves it, but not for the state it starts
 * in. An iPhone's own questions lie over the app without sending it to the background.
 */
export function useAppActive(
  onForeground?: (wasInBackground: boolean) => void,
  onBackground?: () => void,
): void {
  const wasInBackground = useRef(false);
  const onChange = useEffectEvent((state: string) => {
    if (state === 'active') {
      onForeground?.(wasInBackground.current);
      wasInBackground.current = false;
    } else if (/inactive|background/.test(state)) {
      wasInBackground.current ||= state === 'background';
      onBackground?.();
    }
  });

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => onChange(state));
    return () => subscription.remove();
  }, []);
}
