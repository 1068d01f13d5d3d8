import { useLoaded, type Loaded } from '@/components/lists/useLoaded';
import { useRenewal } from '@/components/lists/useRenewal';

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
