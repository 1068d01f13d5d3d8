import type { IbFundQuery } from '@/core/api/ibFundsApi';
import { toExactText } from '@/core/format/searchText';

import { buildDepositTimeParams, type IbFundFilter } from './fundFilter';

/** What the search field finds. */
export type FundSearchType = 'member' | 'order';

export interface FundsAsked {
  /** "0" all, "1" the broker, "2" direct customers, "3" everybody below. */
  scope: string;
  searchType: FundSearchType;
  search: string;
  filter: IbFundFilter;
}

export function buildFundQuery(
  { scope, searchType, search, filter }: FundsAsked,
  page: number,
  page_size: number,
): IbFundQuery {
  const { status, time_type, time_start, time_end, timezone_utc3 } = filter;
  const wanted = toExactText(search);
  return {
    page,
    page_size,
    search_between: scope,
    ...(wanted && (searchType === 'member' ? { keyword: wanted } : { order_id: wanted })),
    timezone_utc3,
    ...(status && { status }),
    ...buildDepositTimeParams(time_type, time_start, time_end, timezone_utc3 === 1),
  };
}
