import { useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';

import { moveFocusTo, rememberFocus } from '@/platform/screenReaderFocus';

/** Leads the focus into a layer that opens, and back to where it was when the layer has gone. */
export function useLayerFocus() {
  const view = useRef<View>(null);
  // Taken before the layer is drawn, since what it covers loses the focus.
  const [returnFocus] = useState(rememberFocus);
  useEffect(() => {
    if (view.current) moveFocusTo(view.current);
    return returnFocus;
  }, [returnFocus]);
  return view;
}
