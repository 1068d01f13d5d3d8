import { createObservable, useObservable } from '@/core/observable';
import { useAppSelector } from '@/store/hooks';
import { selectUserId } from '@/store/slice/AuthSlice';

/** Makes the hook of a state that outlives the sheet which shows it, until another member signs in. */
export function createKeptState<Value>(initial: Value) {
  const kept = createObservable<{ owner?: ReturnType<typeof selectUserId>; value: Value }>({
    value: initial,
  });
  return function useKeptState() {
    const memberId = useAppSelector(selectUserId);
    const { owner, value } = useObservable(kept);
    const keep = (value: Value) => kept.set({ owner: memberId, value });
    return [owner === memberId ? value : initial, keep] as const;
  };
}
