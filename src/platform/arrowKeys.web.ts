import type { KeyboardEvent } from 'react';
import type { ViewProps } from 'react-native';

const STEPS: Readonly<Record<string, 1 | -1>> = {
  ArrowUp: -1,
  ArrowLeft: -1,
  ArrowDown: 1,
  ArrowRight: 1,
};

/** The next value lies below, as in a list. */
export const steppedByArrows = (step: (by: 1 | -1) => void) =>
  ({
    tabIndex: 0,
    onKeyDown(event: KeyboardEvent) {
      const by = STEPS[event.key];
      if (!by) return;
      event.preventDefault();
      step(by);
    },
  }) as ViewProps;
