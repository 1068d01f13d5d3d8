import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Draws a view as it stands on the screen, as a PNG in base64. */
export async function captureView(view: RefObject<View | null>): Promise<string> {
  // Large in browsers, and most sessions save no picture.
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { format: 'png', quality: 1, result: 'base64' });
}
