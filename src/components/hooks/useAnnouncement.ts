import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** Has the text read out on iPhones. The other platforms read a live region by themselves. */
export function useAnnouncement(text: string | undefined): void {
  useEffect(() => {
    if (Platform.OS !== 'ios' || !text) return;
    // One after the other: a form may show several errors at once.
    AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, [text]);
}
