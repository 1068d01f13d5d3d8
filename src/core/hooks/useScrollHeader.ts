// Belongs to the hooks for screens (`components/hooks`), of which none needs it at present.
import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

interface Distances {
  startTransitionDistance: number;
  fullTransitionDistance: number;
}

/** The opacity of a header that appears while the content below it scrolls up. */
export function useScrollHeader({ startTransitionDistance, fullTransitionDistance }: Distances) {
  const [opacity, setOpacity] = useState(0);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const scrolled = nativeEvent.contentOffset.y - startTransitionDistance;
    const progress = scrolled / (fullTransitionDistance - startTransitionDistance);
    setOpacity(Math.min(Math.max(progress, 0), 1));
  };
  return { opacity, onScroll };
}
