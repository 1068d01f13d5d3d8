import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { lastDays, periodOf, type DateRange } from '@/components/forms/dateRange';
import { usePagedList } from '@/components/lists/usePagedList';
import { useListRenewal } from '@/components/lists/useRenewal';
import { searchMoneyChanges } from '@/core/api/assetsApi';
import { toSearchText } from '@/core/format/searchText';
import { useToday } from '@/core/hooks/useToday';
import { movementId } from '@/shared/funding/movementTexts';

import { accountFilter, type AccountChoice } from './accountChoice';
import type { Keyword } from './FundKeywordSearchSheet';

export const INCOME = 2;
export const EXPENSE = 1;

export interface FundFilters {
  from: typeof INCOME | typeof EXPENSE;
  range: DateRange;
  account: AccountChoice;
  types: readonly string[];
  keyword?: Keyword;
}

/** The days move on until the member chooses others. */
type Chosen = Omit<FundFilters, 'range'> & Partial<Pick<FundFilters, 'range'>>;

const WITHOUT_CHOICE = { account: null, types: [] } as const;

/** The movements of the member's money, newest first, as the filters want them. */
export function useFundHistory(loads: number) {
  const { i18n } = useTranslation();
  const today = useToday();
  const [chosen, setChosen] = useState<Chosen>({ from: INCOME, ...WITHOUT_CHOICE });
  const filters: FundFilters = { range: lastDays(30, today), ...chosen };
  /** What was changed last, for the tabs to show that they wait. */
  const [changed, setChanged] = useState<Partial<FundFilters>>({});

  function change(part: Partial<FundFilters>): void {
    setChanged(part);
    setChosen((old) => ({ ...old, ...part }));
  }

  // The server names accounts and types in the member's language.
  const [language, setLanguage] = useState(i18n.language);
  if (language !== i18n.language) {
    setLanguage(i18n.language);
    change(WITHOUT_CHOICE);
  }

  const { from, range, account, types, keyword } = filters;
  const query = {
    from,
    type: types.join(','),
    // This request names the member of all accounts too, as nobody.
    ...(!account && { search_member: '' as const }),
    ...accountFilter(account),
    ...periodOf(range),
    ...(keyword && { [keyword.field]: toSearchText(keyword.text) }),
  };
  const list = usePagedList({
    query: loads > 0 ? query : null,
    async load(filter, { pageSize, cursor }) {
      const place = { page_size: pageSize, next_cursor: null, ...cursor };
      const { data } = await searchMoneyChanges({ ...filter, ...place, prev_cursor: null });
      return {
        rows: data.data,
        hasMore: Boolean(data.has_next),
        cursor: {
          page_size: data.page_size || place.page_size,
          next_cursor: data.next_cursor ?? null,
        },
      };
    },
    idOf: movementId,
    renewsTop: true,
  });
  useListRenewal(loads, query, list);

  return { list, filters, change, isSwitching: 'from' in changed && list.status === 'loading' };
}
