import { AccessibilityInfo, type HostInstance } from 'react-native';

/** Leads screen readers to the view. */
export const moveFocusTo = (view: HostInstance): void =>
  AccessibilityInfo.sendAccessibilityEvent(view, 'focus');

/** Remembers what has the focus and returns what gives it back. Phones find their way by themselves. */
export const rememberFocus = (): (() => void) => () => {};
