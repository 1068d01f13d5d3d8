import { useRef, type ReactNode, type RefObject } from 'react';
import { View } from 'react-native';

import type { ControlPlace } from '@/components/dialogs/GuideDialog';

interface PlacedProps {
  /** Called with the upper edge's place in the window whenever the content has been laid out. */
  onPlaced?: (top: number, place: ControlPlace) => void;
  /** What is measured in place of the whole content. */
  of?: RefObject<View | null>;
  children: ReactNode;
}

/** For what a guide points at. */
export function Placed({ onPlaced, of, children }: PlacedProps) {
  const view = useRef<View>(null);
  const measure = () =>
    (of ?? view).current?.measureInWindow((left, top, width) =>
      onPlaced?.(top, { left, top, width }),
    );
  return (
    // The window's places are right one frame later.
    <View ref={view} collapsable={false} onLayout={() => requestAnimationFrame(measure)}>
      {children}
    </View>
  );
}
