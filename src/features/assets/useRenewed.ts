import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useLoaded, type Loaded } from '@/components/lists/useLoaded';

/**
 * Calls back for each new number, though neither for the one at the start nor for the first above 0. Keys
 * that have changed together with the number have asked already.
 */
export function useRenewal(loads: number, keys: unknown, renew: () => unknown): void {
  const [atStart] = useState(loads);
  const source = JSON.stringify(keys);
  const askedFor = useRef(source);
  const call = useEffectEvent(() => {
    if (askedFor.current === source) void renew();
  });
  useEffect(() => {
    if (loads > Math.max(1, atStart)) call();
  }, [loads, atStart]);
  useEffect(() => {
    askedFor.current = source;
  }, [source]);
}

/**
 * A report on a page that is renewed each time it comes into view: nothing is asked while `loads` is
 * 0, and each further number asks again while the figures stay. Null keys load nothing.
 */
export function useRenewed<Data, const Keys extends readonly unknown[]>(
  loads: number,
  keys: Keys | null,
  load: (keys: Keys) => Promise<{ data: Data }>,
): Loaded<NonNullable<Data>> {
  const loaded = useLoaded(loads > 0 ? keys : null, load);
  useRenewal(loads, keys, loaded.refresh);
  // Nobody has looked at the page yet.
  return loads > 0 ? loaded : { ...loaded, status: 'loading' };
}
