import { NavigationContext } from '@react-navigation/native';
import { use, useSyncExternalStore } from 'react';

/** Whether the screen around the caller is in front. Outside any screen it always is. */
export function useScreenFocus(): boolean {
  const navigation = use(NavigationContext);
  return useSyncExternalStore(
    (listener) => {
      const unsubscribe = [
        navigation?.addListener('focus', listener),
        navigation?.addListener('blur', listener),
      ];
      return () => unsubscribe.forEach((end) => end?.());
    },
    () => navigation?.isFocused() ?? true,
  );
}
