import type { RefObject } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** Draws a view as it stands on the screen, as a PNG in base64. */
export const captureView = (view: RefObject<View | null>): Promise<string> =>
  captureRef(view, { format: 'png', quality: 1, result: 'base64' });
