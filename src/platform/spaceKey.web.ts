import type { KeyboardEvent } from 'react';
import type { PressableProps } from 'react-native';

/** In the browser, React Native lets the space bar press buttons only. */
export const pressedBySpace = (press: () => void) =>
  ({
    onKeyDown(event: KeyboardEvent) {
      if (event.key !== ' ') return;
      event.preventDefault();
      if (!event.repeat) press();
    },
  }) as PressableProps;
