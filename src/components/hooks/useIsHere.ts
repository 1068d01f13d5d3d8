import { useEffect, useRef, type RefObject } from 'react';

import { useScreenFocus } from './useScreenFocus';

/** Whether the screen around the caller is still in front, for code that waits for an answer. */
export function useIsHere(): Readonly<RefObject<boolean>> {
  const isInFront = useScreenFocus();
  const isHere = useRef(false);
  useEffect(() => {
    isHere.current = isInFront;
    return () => {
      isHere.current = false;
    };
  }, [isInFront]);
  return isHere;
}
