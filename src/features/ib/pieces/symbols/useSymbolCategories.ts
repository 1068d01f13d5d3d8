import { useState } from 'react';

import { useLoaded } from '@/components/lists/useLoaded';
import { getCategorySymbolList } from '@/core/api/ibReportsApi';
import type { Id } from '@/core/api/shapes';

import { normalizeCommissionSymbolCategories } from './categories';

/**
 * What a `SymbolField` offers: the symbols of a trading server, or of all. It belongs outside the
 * sheet that holds the field, whose content is made afresh at each opening.
 */
export function useSymbolCategories(server?: Id) {
  const [asked, setAsked] = useState<{ server_id?: number }>();
  /** The category that the picker shows, also when it is opened the next time; at first all symbols. */
  const [shownKey, showCategory] = useState<string>();
  const { data, status, reload } = useLoaded(asked ? [asked] : null, async ([query]) => {
    const reply = await getCategorySymbolList(query);
    return { data: normalizeCommissionSymbolCategories(reply.data) };
  });

  /** Loads them when there are none of this server. */
  function ask() {
    const query = Number(server) > 0 ? { server_id: Number(server) } : {};
    if (!asked || asked.server_id !== query.server_id) setAsked(query);
    else if (status !== 'loading' && !data?.length) reload();
  }

  return { categories: data, status, ask, shownKey, showCategory };
}

export type SymbolCategories = ReturnType<typeof useSymbolCategories>;
