import type { ViewProps } from 'react-native';

/** Lets the arrow keys step a value. Phones have gestures for it. */
export const steppedByArrows = (_step: (by: 1 | -1) => void): ViewProps => ({});
