import { idText } from '@/components/lists/rowKeys';
import type { Id } from '@/core/api/shapes';
import { forgetWithLogin } from '@/core/memberData';
import { createObservable, useObservable } from '@/core/observable';

/** Counts requests and changes in their order. */
let moment = 0;
const askedAt = new WeakMap<object, number>();

/** Loads records that know of what was saved before, and of nothing that is saved from now on. */
export async function loadRecords<Records extends readonly object[] | undefined>(
  load: () => Promise<Records>,
): Promise<Records> {
  const now = ++moment;
  const records = await load();
  for (const record of records ?? []) askedAt.set(record, now);
  return records;
}

/**
 * Makes the hook of what was saved of records since they were asked for with `loadRecords`, on this
 * screen or on one that was left. A record without a number of its own is known until the list is
 * loaded anew.
 */
export function createSavedValues<Item extends object, Value>(
  idOf: (record: Item) => Id | undefined,
) {
  const keyOf = (record: Item) => idText(idOf(record)) ?? record;
  const NONE: ReadonlyMap<Item | string, { value: Value; at: number }> = new Map();
  const saved = createObservable(NONE);
  forgetWithLogin(() => saved.set(NONE));

  function save(record: Item, value: Value): void {
    saved.set(new Map(saved.get()).set(keyOf(record), { value, at: ++moment }));
  }
  return function useSavedValues() {
    const values = useObservable(saved);
    return {
      savedFor(record: Item): Value | undefined {
        const change = values.get(keyOf(record));
        return change && change.at > (askedAt.get(record) ?? 0) ? change.value : undefined;
      },
      save,
    };
  };
}
