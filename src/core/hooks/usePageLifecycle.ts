import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { useLatest } from './useLatest';

/**
 * Calls back each time the screen comes into view, the first included, and each time it leaves. The
 * screen that leaves always hears of it before the one that comes.
 */
export function usePageLifecycle(onFocus?: () => void, onBlur?: () => void): void {
  const callbacksRef = useLatest({ onFocus, onBlur });
  useFocusEffect(
    // A new function would count as a new focus.
    useCallback(() => {
      let phase: 'coming' | 'here' | 'gone' = 'coming';
      // A screen that has just been created counts as focused before the last one is told.
      queueMicrotask(() => {
        if (phase === 'gone') return;
        phase = 'here';
        callbacksRef.current.onFocus?.();
      });
      return () => {
        const wasHere = phase === 'here';
        phase = 'gone';
        if (wasHere) callbacksRef.current.onBlur?.();
      };
    }, [callbacksRef]),
  );
}
