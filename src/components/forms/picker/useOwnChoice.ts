import { useState } from 'react';

/**
 * A picker's choice while its caller holds none. A caller that takes its own choice back leaves none:
 * what the picker held before must not return.
 */
export function useOwnChoice<Choice>(isHeldByCaller: boolean, initial: Choice, none: Choice) {
  const [own, setOwn] = useState(initial);
  const [wasHeld, setWasHeld] = useState(isHeldByCaller);
  if (isHeldByCaller !== wasHeld) {
    setWasHeld(isHeldByCaller);
    setOwn(() => none);
  }
  return [own, setOwn] as const;
}
