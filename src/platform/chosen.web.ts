import type { ViewProps } from 'react-native';

/** Browsers know no selected buttons, only pressed ones. */
export const chosen = (isChosen: boolean): ViewProps => ({ 'aria-pressed': isChosen }) as ViewProps;
