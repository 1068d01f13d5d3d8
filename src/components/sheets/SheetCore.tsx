import { useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';

import { SheetPortal } from './portals';
import { SheetPanel, type SheetPanelProps } from './SheetPanel';

export interface SheetCoreProps extends Omit<SheetPanelProps, 'dismissals' | 'onLeft'> {
  /** Called when the sheet has left the screen, whatever closed it. */
  onClosed?: () => void;
  /** The portal host to draw into; without it the default one. */
  hostName?: string;
}

/**
 * What every bottom sheet of the app rests on. The owner says whether it is open. The content is
 * made afresh at each opening; it sees the providers of the app's root and the navigation of the
 * owner's screen, but no other provider around the owner.
 */
export function SheetCore({ onClosed, hostName, onDismiss, ...panel }: SheetCoreProps) {
  const { isOpen } = panel;
  const [isDrawn, setIsDrawn] = useState(isOpen);
  const [dismissals, setDismissals] = useState(0);
  if (isOpen && !isDrawn) setIsDrawn(true);

  // The keyboard belongs to what the sheet covers, or leaves with the sheet.
  useLayoutEffect(() => {
    if (isDrawn) Keyboard.dismiss();
  }, [isOpen, isDrawn]);

  if (!isDrawn) return null;
  return (
    <SheetPortal hostName={hostName || undefined}>
      <SheetPanel
        {...panel}
        dismissals={dismissals}
        onDismiss={() => {
          onDismiss();
          setDismissals((count) => count + 1);
        }}
        onLeft={() => {
          setIsDrawn(false);
          onClosed?.();
        }}
      />
    </SheetPortal>
  );
}
