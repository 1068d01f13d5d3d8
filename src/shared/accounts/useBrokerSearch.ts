import { useEffect, useEffectEvent, useState } from 'react';

import { useLoaded } from '@/components/lists/useLoaded';
import { getExchangeList, type ExternalExchange } from '@/core/api/accountApi';
import { toSearchText } from '@/core/format/searchText';

import { createKeptState } from './keptState';

const useKeptSearch = createKeptState<{
  found: readonly ExternalExchange[];
  chosen?: ExternalExchange;
}>({ found: [] });

/** Finds another broker by part of its name. What was found and chosen stays for the next search. */
export function useBrokerSearch() {
  const [kept, keep] = useKeptSearch();
  const [keyword, setKeyword] = useState('');
  const { data, status, reload } = useLoaded(keyword ? [keyword] : null, ([keyword]) =>
    getExchangeList({ keyword }),
  );
  const keepFound = useEffectEvent((found: readonly ExternalExchange[]) =>
    keep({ ...kept, found }),
  );
  useEffect(() => {
    if (data) keepFound(data);
  }, [data]);

  return {
    found: data ?? kept.found,
    chosen: kept.chosen,
    status,
    reload,
    choose: (chosen: ExternalExchange) => keep({ ...kept, chosen }),
    search(typed: string): void {
      const text = toSearchText(typed);
      if (!text) {
        setKeyword('');
        keep({ ...kept, found: [] });
      } else if (text === keyword) {
        reload();
      } else {
        setKeyword(text);
      }
    },
  };
}
