import { useState } from 'react';
import type { GestureResponderEvent, ViewProps } from 'react-native';

/** Milliseconds and points between two presses that a finger means as one. */
const HASTE = 500;
const SPOT = 40;

function createGuard(getScene: () => string): ViewProps {
  let last = { pageX: NaN, pageY: NaN, timestamp: NaN };
  /** What lay under the finger at first; nothing once it has changed. */
  let scene: string | undefined;

  const isSamePress = ({ pageX, pageY, timestamp }: typeof last): boolean =>
    timestamp - last.timestamp < HASTE && Math.hypot(pageX - last.pageX, pageY - last.pageY) < SPOT;

  return {
    onStartShouldSetResponderCapture({ nativeEvent }: GestureResponderEvent) {
      const now = getScene();
      if (!isSamePress(nativeEvent)) scene = now;
      else if (scene !== now) scene = undefined;
      return scene === undefined;
    },
    // A finger that scrolls or drags something ends in another way.
    onTouchEndCapture({ nativeEvent: { pageX, pageY, timestamp } }) {
      last = { pageX, pageY, timestamp };
    },
  };
}

/**
 * Presses that follow each other on one spot within half a second are one press. Once another scene
 * lies under the finger, the rest of them go nowhere. For the view that holds the whole app.
 */
export function usePressGuard(getScene: () => string): ViewProps {
  const [guard] = useState(() => createGuard(getScene));
  return guard;
}
