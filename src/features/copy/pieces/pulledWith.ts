import type { Loaded } from '@/components/lists/useLoaded';
import type { PagedListResult } from '@/components/lists/usePagedList';

/** Has a pull of the list renew the totals above it too. */
export const pulledWith = <List extends Pick<PagedListResult<unknown>, 'refresh'>>(
  list: List,
  totals: Pick<Loaded<unknown>, 'refresh'>,
): List => ({
  ...list,
  refresh: async () => void (await Promise.all([list.refresh(), totals.refresh()])),
});
