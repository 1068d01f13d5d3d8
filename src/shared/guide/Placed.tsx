import { useRef, type ReactNode } from 'react';
import { View } from 'react-native';

interface PlacedProps {
  /** Called with the upper edge's place in the window whenever the content has been laid out. */
  onPlaced?: (top: number) => void;
  children: ReactNode;
}

/** For what a guide points at. */
export function Placed({ onPlaced, children }: PlacedProps) {
  const view = useRef<View>(null);
  const measure = () => view.current?.measureInWindow((_left, top) => onPlaced?.(top));
  return (
    // The window's places are right one frame later.
    <View ref={view} collapsable={false} onLayout={() => requestAnimationFrame(measure)}>
      {children}
    </View>
  );
}
