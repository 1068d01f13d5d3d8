import { useEffect, useEffectEvent, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Gives the way to have phones read out what stands in a field, once a press has changed it. */
export function useReadOut(text: string): () => void {
  const [presses, setPresses] = useState(0);
  const readOut = useEffectEvent(() => AccessibilityInfo.announceForAccessibility(text));
  useEffect(() => {
    if (presses === 0) return;
    // What stands in a sheet is drawn one step later than the press that changes it.
    const timer = setTimeout(() => readOut());
    return () => clearTimeout(timer);
  }, [presses]);
  return () => setPresses((count) => count + 1);
}
