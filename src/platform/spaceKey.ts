import type { PressableProps } from 'react-native';

/** Lets the space bar press a checkbox, a radio button or a switch. Phones see to it by themselves. */
export const pressedBySpace = (_press: () => void): PressableProps => ({});
