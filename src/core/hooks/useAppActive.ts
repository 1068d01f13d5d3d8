import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

/** Calls back each time the app comes to the foreground or leaves it, but not for the state it starts in. */
export function useAppActive(onForeground?: () => void, onBackground?: () => void): void {
  const onChange = useEffectEvent((state: string) => {
    if (state === 'active') onForeground?.();
    else if (/inactive|background/.test(state)) onBackground?.();
  });

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => onChange(state));
    return () => subscription.remove();
  }, []);
}
