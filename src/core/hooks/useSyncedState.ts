import { useCallback, useRef, useState, type RefObject, type SetStateAction } from 'react';

/** State whose newest value can be read from the reference as soon as the setter returns. */
export function useSyncedState<T>(
  initial: T,
): [T, (next: SetStateAction<T>) => void, Readonly<RefObject<T>>] {
  const [value, setValue] = useState(initial);
  const newestRef = useRef(value);
  const set = useCallback((next: SetStateAction<T>) => {
    newestRef.current =
      typeof next === 'function' ? (next as (previous: T) => T)(newestRef.current) : next;
    setValue(() => newestRef.current);
  }, []);
  return [value, set, newestRef];
}
