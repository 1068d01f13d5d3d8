import { useEffect, useEffectEvent } from 'react';

import { appEvents, type AppEvents } from '../events';

/** Events that carry nothing. */
type PlainEvent = {
  [Name in keyof AppEvents]: AppEvents[Name] extends () => void ? Name : never;
}[keyof AppEvents];

/** Calls back at each such event while the component lives. */
export function useAppEvent(name: PlainEvent, onEvent: () => unknown): void {
  const tell = useEffectEvent(onEvent);
  useEffect(() => {
    const listener = () => void tell();
    appEvents.on(name, listener);
    return () => void appEvents.off(name, listener);
  }, [name]);
}
