import { useInsertionEffect, useRef, type RefObject } from 'react';

/** The value of the newest render, for code that runs later. */
export function useLatest<T>(value: T): Readonly<RefObject<T>> {
  const latest = useRef(value);
  useInsertionEffect(() => {
    latest.current = value;
  });
  return latest;
}
