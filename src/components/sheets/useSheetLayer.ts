import { useEffect, useEffectEvent, useId, useState } from 'react';

import { useLayerFocus } from '@/components/hooks/useLayerFocus';
import { isModalLayerOpen } from '@/components/ui/Overlay';
import { onBackKey } from '@/platform/backKey';

import { addOpenSheet, useOpenSheets } from './openSheets';

let opened = 0;

/** Puts the sheet above those that are open, with the back key and the screen reader's focus. */
export function useSheetLayer(isOpen: boolean, onDismiss: () => void) {
  const id = useId();
  const view = useLayerFocus();
  // The sheet that opened last lies on top, whichever host it is drawn in.
  const [zIndex] = useState(() => ++opened);
  const openSheets = useOpenSheets();

  const dismiss = useEffectEvent(() => onDismiss());
  useEffect(() => {
    if (!isOpen) return;
    const removeOpenSheet = addOpenSheet(id);
    const releaseBackKey = onBackKey(() => {
      // A dialog lies above the sheet, also one that opened first.
      if (isModalLayerOpen()) return false;
      dismiss();
      return true;
    });
    return () => {
      removeOpenSheet();
      releaseBackKey();
    };
  }, [isOpen, id]);

  return { view, zIndex, isCovered: openSheets.includes(id) && openSheets.at(-1) !== id };
}
