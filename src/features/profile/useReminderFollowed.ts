import { useEffect, useEffectEvent } from 'react';

import { appEvents } from '@/core/events';

/** Calls back when the member follows the security reminder to the security centre. */
export function useReminderFollowed(onFollowed: () => void): void {
  const leave = useEffectEvent(onFollowed);
  useEffect(() => {
    const listener = () => leave();
    appEvents.on('SECURITY_ALERT_CLOSE', listener);
    return () => void appEvents.off('SECURITY_ALERT_CLOSE', listener);
  }, []);
}
