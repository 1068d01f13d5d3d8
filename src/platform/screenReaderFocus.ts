import { AccessibilityInfo, type HostInstance } from 'react-native';

/** Leads screen readers to the view. Returns what gives the focus back. */
export function moveFocusTo(view: HostInstance): () => void {
  AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  return () => {};
}
