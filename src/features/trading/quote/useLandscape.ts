import { useEffect, useState, useSyncExternalStore } from 'react';

import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import { isLandscape, lockLandscape, onTurn, unlockOrientation } from '@/platform/orientation';

/** Whether a screen is drawn for landscape: as the phone is held, or as the member has pressed since. */
export function useLandscape() {
  const isHeldSideways = useSyncExternalStore(onTurn, isLandscape);
  const [choice, setChoice] = useState<{ isHeldSideways: boolean; isWanted: boolean }>();
  const [isLocked, setIsLocked] = useState(false);
  const isInFront = useScreenFocus();
  const isWanted = choice?.isHeldSideways === isHeldSideways ? choice.isWanted : isHeldSideways;

  useEffect(() => {
    if (!isLocked || !isInFront) return;
    lockLandscape();
    return unlockOrientation;
  }, [isLocked, isInFront]);

  return {
    isLandscape: isWanted,
    toggle(): void {
      setChoice({ isHeldSideways, isWanted: !isWanted });
      setIsLocked(!isWanted);
    },
  };
}
