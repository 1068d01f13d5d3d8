import { useEffect, useId, useSyncExternalStore } from 'react';

import { useThrottle } from '@/core/hooks/useThrottle';

import { dropPress, findPress, presses, type Tickets } from './presses';
import { followPress, type Wish } from './tradePress';

interface TradeButton {
  /** The orders that it is about. One press at a time counts for each of them. */
  tickets: Tickets;
  /** What the member's country and this version of the app allow, as the screen knows it. */
  isAllowed?: boolean;
  /** Of the sheet or the dialog around it. Whoever closes that does not want the order any more. */
  isOpen?: boolean;
}

/** For a button that trades, or leads to trading. One press a second counts. */
export function useTradePress({ tickets, isAllowed = true, isOpen = true }: TradeButton) {
  const button = useId();
  const underWay = useSyncExternalStore(presses.subscribe, () => findPress(tickets));
  const press = useThrottle((wish: Wish) => {
    if (isAllowed) void followPress(tickets, button, wish);
  });
  useEffect(() => {
    if (!isOpen) dropPress(button);
  }, [isOpen, button]);

  return {
    press,
    /** Another press has to wait, whichever button the first was on. */
    isBusy: underWay !== undefined,
    /** The first was on this one. */
    isPressed: underWay?.button === button,
  };
}
