import type { MouseEvent } from 'react';
import type { ViewProps } from 'react-native';

/** In browsers a field would lose the focus, and settle its text, before the press arrives. */
export const keepsFocus = {
  onMouseDown: (event: MouseEvent) => event.preventDefault(),
} as ViewProps;
