import { useEffect, useEffectEvent, useRef } from 'react';

import { useScreenFocus } from './useScreenFocus';

/** Calls back each time the member comes back to the screen, not when it opens. */
export function useReturn(onReturn: () => unknown): void {
  const isInFront = useScreenFocus();
  const wasCovered = useRef(false);
  const tell = useEffectEvent(onReturn);
  useEffect(() => {
    if (isInFront && wasCovered.current) void tell();
    wasCovered.current = !isInFront;
  }, [isInFront]);
}
