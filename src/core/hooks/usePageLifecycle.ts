import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { useLatest } from './useLatest';

/** Calls back each time the screen comes into view, the first included, and each time it leaves. */
export function usePageLifecycle(onFocus?: () => void, onBlur?: () => void): void {
  const callbacksRef = useLatest({ onFocus, onBlur });
  useFocusEffect(
    // A new function would count as a new focus.
    useCallback(() => {
      callbacksRef.current.onFocus?.();
      return () => callbacksRef.current.onBlur?.();
    }, [callbacksRef]),
  );
}
