import { useState } from 'react';

import { useReturn } from '@/components/hooks/useReturn';
import type { ListPage } from '@/components/lists/pagedListState';
import { usePagedList } from '@/components/lists/usePagedList';

type Options<Query, Row, Extra> = Parameters<typeof usePagedList<Query, Row, Extra>>[0];

interface SearchedListOptions<Query extends object, Row, Extra> extends Omit<
  Options<Query & { text: string }, Row, Extra>,
  'query' | 'load'
> {
  /** What takes effect at once. */
  query: Query;
  /** What stands in the search field. */
  text: string;
  load: Options<Query & { text: string }, Row, Extra>['load'];
}

/**
 * A list below a search field. What stands there counts from the next first page on: at the search
 * key, after a pull, for another query, and when the member comes back to the screen.
 */
export function useSearchedList<Query extends object, Row, Extra = unknown>({
  query,
  text,
  ...options
}: SearchedListOptions<Query, Row, Extra>) {
  const source = JSON.stringify(query);
  const [asked, setAsked] = useState({ source, text });
  if (asked.source !== source) setAsked({ source, text });

  const list = usePagedList<Query & { text: string }, Row, ListPage<Row> & Extra>({
    ...options,
    query: { ...query, text: asked.text },
  });

  function search(next = text): void {
    if (next === asked.text) list.reload();
    else setAsked({ source, text: next });
  }
  async function renewWith(renew: () => Promise<void>): Promise<void> {
    if (text === asked.text) await renew();
    else search();
  }
  useReturn(() => renewWith(list.renew));

  return {
    ...list,
    refresh: () => renewWith(list.refresh),
    /** Starts again with what stands in the field, or with what is about to. */
    search,
  };
}
