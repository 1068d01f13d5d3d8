import { useState } from 'react';

import { useReturn } from '@/components/hooks/useReturn';
import { usePagedList } from '@/components/lists/usePagedList';

type ListOptions<Query, Row, Extra> = Parameters<typeof usePagedList<Query, Row, Extra>>[0];

interface SearchedListOptions<Query extends object, Search, Row, Extra> extends Omit<
  ListOptions<Query & { search: Search }, Row, Extra>,
  'query'
> {
  /** What takes effect at once. */
  query: Query;
  /** What stands in the search field; plain data. */
  search: Search;
}

const isSame = (one: unknown, other: unknown): boolean =>
  JSON.stringify(one) === JSON.stringify(other);

/**
 * A list below a search field. What stands there counts from the next first page on: at the search
 * key, after a pull, for another query, and when the member comes back to the screen.
 */
export function useSearchedList<Query extends object, Search, Row, Extra = unknown>({
  query,
  search,
  ...options
}: SearchedListOptions<Query, Search, Row, Extra>) {
  const [asked, setAsked] = useState({ query, search });
  if (!isSame(asked.query, query)) setAsked({ query, search });

  const shown = { ...asked.query, search: asked.search };
  const list = usePagedList<typeof shown, Row, Extra>({ ...options, query: shown });

  async function renewWith(renew: () => Promise<void>): Promise<void> {
    if (isSame(search, asked.search)) await renew();
    else setAsked({ query, search });
  }
  useReturn(() => renewWith(list.renew));

  return {
    ...list,
    /** What the list shows, for figures about the same. */
    shown,
    refresh: () => renewWith(list.refresh),
    /** Starts again with what stands in the field, or with what is about to. */
    ask(next = search): void {
      if (isSame(next, asked.search)) list.reload();
      else setAsked({ query, search: next });
    },
  };
}
