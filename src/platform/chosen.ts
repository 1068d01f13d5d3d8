import type { ViewProps } from 'react-native';

/** Tells screen readers that a button stands for what is chosen now. Tabs take `aria-selected` themselves. */
export const chosen = (isChosen: boolean): ViewProps => ({ 'aria-selected': isChosen });
