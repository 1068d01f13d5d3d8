import { useEffect, useEffectEvent, useState } from 'react';

import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import { NavigationService } from '@/core/navigation/NavigationService';

/** Long enough to read the message. */
const REST = 1000;

/** Goes back from a screen on which all is done, once the member has read that it is. */
export function useLeaving(goBack = NavigationService.goBack) {
  const [isLeaving, setLeaving] = useState(false);

  // A member who has moved on is not taken back: the screen goes when they return to it.
  const isInFront = useScreenFocus();
  const finish = useEffectEvent(goBack);
  useEffect(() => {
    if (!isLeaving || !isInFront) return;
    const timer = setTimeout(finish, REST);
    return () => clearTimeout(timer);
  }, [isLeaving, isInFront]);

  return { isLeaving, leave: () => setLeaving(true) };
}
