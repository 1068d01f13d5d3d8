import { useState } from 'react';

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

/** What was saved of records since they were asked for with `loadRecords`. */
export function useSavedValues<Item extends object, Value>(keyOf: (record: Item) => string) {
  const [saved, setSaved] = useState<ReadonlyMap<string, { value: Value; at: number }>>(new Map());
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
