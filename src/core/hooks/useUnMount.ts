import { useEffect } from 'react';

import { useLatest } from './useLatest';

/** Calls back once, when the component goes away. */
export function useUnMount(callback: () => void): void {
  const latest = useLatest(callback);
  useEffect(() => () => latest.current(), [latest]);
}
