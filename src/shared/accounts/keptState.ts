import { forgetWithLogin } from '@/core/memberData';
import { createObservable, useObservable } from '@/core/observable';

/** Makes the hook of a state that outlives the sheet which shows it, as long as the login holds. */
export function createKeptState<Value>(initial: Value) {
  const kept = createObservable(initial);
  forgetWithLogin(() => kept.set(initial));
  return function useKeptState() {
    return [useObservable(kept), kept.set] as const;
  };
}
