import { useState } from 'react';

import { idText } from '@/components/lists/rowKeys';
import type { Id } from '@/core/api/shapes';

/** Counts requests and changes in their order. */
let moment = 0;
const askedAt = new WeakMap<object, number>();

/** Loads records that know of what was saved before, and of nothing that is saved from now on. */
export async function loadRecords<Item extends object>(
  load: () => Promise<Item[] | undefined>,
): Promise<Item[]> {
  const now = ++moment;
  const records = (await load()) ?? [];
  for (const record of records) askedAt.set(record, now);
  return records;
}

/**
 * What was saved of records since they were asked for with `loadRecords`. One without a number of its
 * own is known until the list is loaded anew.
 */
export function useSavedValues<Item extends object, Value>(idOf: (record: Item) => Id | undefined) {
  const [saved, setSaved] = useState<ReadonlyMap<Item | string, { value: Value; at: number }>>(
    new Map(),
  );
  const keyOf = (record: Item) => idText(idOf(record)) ?? record;
  return {
    savedFor(record: Item): Value | undefined {
      const change = saved.get(keyOf(record));
      return change && change.at > (askedAt.get(record) ?? 0) ? change.value : undefined;
    },
    save(record: Item, value: Value): void {
      const change = { value, at: ++moment };
      setSaved((saved) => new Map(saved).set(keyOf(record), change));
    },
  };
}
