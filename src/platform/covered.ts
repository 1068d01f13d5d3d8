import type { ViewProps } from 'react-native';

/** What keeps a view out of reach while a layer lies above it. */
export const covered = (isCovered: boolean): ViewProps => ({ 'aria-hidden': isCovered });
