import type { ViewProps } from 'react-native';

/** `inert` also keeps the Tab key out. */
export const covered = (isCovered: boolean): ViewProps =>
  ({ 'aria-hidden': isCovered, inert: isCovered }) as ViewProps;
