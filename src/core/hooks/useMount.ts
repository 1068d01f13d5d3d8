// Belongs to the hooks for screens (`components/hooks`), of which none needs it at present.
import { useEffect, useEffectEvent } from 'react';

/** Calls back once, right after the first render. */
export function useMount(callback: () => void): void {
  const onMount = useEffectEvent(callback);
  useEffect(() => onMount(), []);
}
