import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { InteractionManager, View, type RefreshControlProps } from 'react-native';

import { Spinner } from '@/components/ui/Spinner';

import { tellPlace } from './tellPlace';
import { watchPull } from './watchPull';

/** Where the indicator stays during a refresh, and how far it must be pulled to start one. */
const REST = 56;

// Lists draw further rows in the browser's idle time, of which it has none while somebody scrolls.
// With a limit in milliseconds they take their turn.
InteractionManager.setDeadline(10);

/** Browsers have none of their own. The scroll view that it is given to comes as its child. */
export function RefreshControl({ refreshing, onRefresh, children }: RefreshControlProps) {
  const container = useRef<View>(null);
  const [pulled, setPulled] = useState(0);

  const follow = useEffectEvent((distance: number | null) => {
    // The indicator lags behind the finger.
    if (distance !== null) setPulled(Math.min(distance / 2, REST * 1.5));
    else {
      setPulled(0);
      if (pulled >= REST && !refreshing) onRefresh?.();
    }
  });

  useEffect(() => {
    const scroller = (container.current as unknown as HTMLElement).firstElementChild as HTMLElement;
    const stops = [watchPull(scroller, (distance) => follow(distance)), tellPlace(scroller)];
    return () => stops.forEach((stop) => stop());
  }, []);

  const position = refreshing ? REST : pulled;
  return (
    <View ref={container} className="min-h-0 shrink grow overflow-hidden">
      {children}
      <View
        pointerEvents="none"
        className="absolute -top-10 size-9 items-center justify-center self-center rounded-full bg-background-0 shadow-md transition-transform"
        style={{ transform: [{ translateY: position }], opacity: Math.min(position / REST, 1) }}
      >
        {position > 0 && <Spinner />}
      </View>
    </View>
  );
}
