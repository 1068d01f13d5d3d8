import { useSyncExternalStore } from 'react';

export interface Observable<Value> {
  get: () => Value;
  set: (next: Value) => void;
  /** Calls back after every change. Returns the way to stop. */
  subscribe: (listener: () => void) => () => void;
}

/** A value of the whole app that is no part of the store, such as elements or functions. */
export function createObservable<Value>(initial: Value): Observable<Value> {
  let value = initial;
  const listeners = new Set<() => void>();
  return {
    get: () => value,
    set(next) {
      value = next;
      listeners.forEach((listener) => listener());
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

export const useObservable = <Value>({ subscribe, get }: Observable<Value>): Value =>
  useSyncExternalStore(subscribe, get);
