import { useState } from 'react';

import { withoutEndBlank } from '@/core/format/searchText';
import { useLatest } from '@/core/hooks/useLatest';

import { usePagedList } from './usePagedList';

interface Search<Query extends object, Text> {
  /** What takes effect at once. */
  query: Query;
  /** What stands in the search field; plain data. */
  search: Text;
}

/** A blank in front counts. */
const withoutEnd = <Text>(search: Text): Text =>
  typeof search === 'string' ? (withoutEndBlank(search) as typeof search) : search;

const isSame = (one: unknown, other: unknown): boolean =>
  JSON.stringify(one) === JSON.stringify(other);

/** What records below a search field are asked for: the field counts whenever they begin anew. */
export function useSearch<Query extends object, Text>({
  query,
  search: typed,
}: Search<Query, Text>) {
  const search = withoutEnd(typed);
  const [asked, setAsked] = useState({ query, search });
  if (!isSame(asked.query, query)) setAsked({ query, search });
  const latestRef = useLatest({ query, search, asked });
  return {
    /** What is shown, for figures about the same. */
    shown: { ...asked.query, search: asked.search },
    /** Has `again` load the same once more, unless something else is wanted, which loads by itself. */
    async begin(again?: () => unknown, next?: Text): Promise<void> {
      // Whoever calls late means the field of now.
      const { query, search, asked } = latestRef.current;
      const wanted = next === undefined ? search : withoutEnd(next);
      if (isSame(wanted, asked.search)) await again?.();
      else setAsked({ query, search: wanted });
    },
  };
}

type ListOptions<Query, Row, Extra> = Parameters<typeof usePagedList<Query, Row, Extra>>[0];

/**
 * A list below a search field. Whatever begins it anew takes what stands there; its further pages go
 * on with what the first was asked for.
 */
export function useSearchedList<Query extends object, Text, Row, Extra = unknown>({
  query,
  search,
  ...options
}: Search<Query, Text> & Omit<ListOptions<Query & { search: Text }, Row, Extra>, 'query'>) {
  const { shown, begin } = useSearch({ query, search });
  const list = usePagedList<typeof shown, Row, Extra>({ ...options, query: shown });
  const reload = () => void begin(list.reload);
  return {
    ...list,
    shown,
    reload,
    refresh: () => begin(list.refresh),
    renew: () => begin(list.renew),
    retry: list.retry && (list.firstPage ? list.retry : reload),
    /** Starts again with what stands in the field, or with what is about to. */
    ask: (next?: Text) => void begin(list.reload, next),
    /** Does so only if that is something else by now. */
    catchUp: () => void begin(),
  };
}

export type SearchedList<Row, Text = string> = ReturnType<
  typeof useSearchedList<object, Text, Row>
>;
