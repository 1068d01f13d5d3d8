import { useCallback, useRef } from 'react';

/**
 * Passes a call on unless another was passed within the interval; what is dropped is not made up for.
 * For buttons that trade or move money.
 */
export function useThrottle<Args extends unknown[]>(
  callback: (...args: Args) => void,
  interval = 1000,
): (...args: Args) => void {
  const lastPassed = useRef(-Infinity);
  return useCallback(
    (...args) => {
      const now = Date.now();
      const elapsed = now - lastPassed.current;
      // A clock that was set back must not block the button.
      if (elapsed >= 0 && elapsed < interval) return;
      lastPassed.current = now;
      callback(...args);
    },
    [callback, interval],
  );
}
