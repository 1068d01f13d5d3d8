import { useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';

import { enterLayer, getFocus } from '@/platform/screenReaderFocus';

/** Leads the focus into a layer that opens, and back to where it was when the layer has gone. */
export function useLayerFocus() {
  const view = useRef<View>(null);
  // Taken before the layer is drawn, since what it covers loses the focus.
  const [cameFrom] = useState(getFocus);
  useEffect(() => (view.current ? enterLayer(view.current, cameFrom) : undefined), [cameFrom]);
  return view;
}
