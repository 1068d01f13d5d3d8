import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { usePagedList } from './usePagedList';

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

type List = Pick<
  ReturnType<typeof usePagedList<unknown, unknown>>,
  'status' | 'rows' | 'reload' | 'renew'
>;

/** Renews a list so. Whoever comes back in the middle of it stays there. */
export function useListRenewal(loads: number, query: unknown, list: List): void {
  const hasNothing = list.status === 'failed' && list.rows.length === 0;
  useRenewal(loads, query, hasNothing ? list.reload : list.renew);
}
