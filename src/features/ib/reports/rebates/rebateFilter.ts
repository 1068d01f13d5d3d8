import type { Dayjs } from 'dayjs';

import type { CommissionLogQuery } from '@/core/api/ibReportsApi';
import { convertDateRangeToTimestamps } from '@/core/format/date';
import { toSearchText } from '@/core/format/searchText';

import {
  getDefaultCommissionDetailsCloseDateRange,
  NO_DAYS,
  type Days,
} from '../../pieces/dateRules';
import type { RebateSource } from '../../pieces/rebates/sources';
import type { ReportScope } from '../../pieces/reportScopes';

/** What the trade behind a rebate is found by. */
export type SourceSearch = 'orderNo' | 'name' | 'email' | 'account';
/** What its receiver is. */
export type ReceiverSearch = 'name' | 'email';

/** What narrows the single rebates. */
export interface CommissionDetailsFilterResult {
  search_between: ReportScope;
  search_type: SourceSearch;
  search_text: string;
  /** The customer whose trades they come from; a search of the source replaces them. */
  member_id: string;
  receiver_type: ReceiverSearch;
  receiver: string;
  symbol: readonly string[];
  /** When the trades were closed, within one month, and when the rebates were booked. */
  close: Days;
  comm: Days;
  /** Which of these days were chosen last. */
  time_type: 'open' | 'commission';
}

export const firstRebateFilter = (
  member_id = '',
  today?: Dayjs,
): CommissionDetailsFilterResult => ({
  search_between: '3',
  search_type: 'orderNo',
  search_text: '',
  member_id,
  receiver_type: 'name',
  receiver: '',
  symbol: [],
  close: getDefaultCommissionDetailsCloseDateRange(today),
  comm: NO_DAYS,
  time_type: 'open',
});

const SEARCH_FIELDS = {
  orderNo: 'source_order_no',
  name: 'source_user_name',
  email: 'source_email',
  account: 'login',
} as const;

/** Settled rebates alone. */
const STATUS = '1';

function periodOf(name: 'close' | 'comm', { start, end }: Days): Partial<CommissionLogQuery> {
  const { startTimestamp, endTimestamp } = convertDateRangeToTimestamps(start, end);
  return {
    ...(start && { [`${name}_start`]: startTimestamp }),
    ...(end && { [`${name}_end`]: endTimestamp }),
  };
}

/** For the list, its file, and the count of what that would hold. Blank fields are not sent. */
export function buildCommissionDetailsLogParams(
  source: RebateSource,
  filter: CommissionDetailsFilterResult,
): CommissionLogQuery {
  const { member_id, search_between } = filter;
  const sourceText = toSearchText(filter.search_text);
  const receiver = toSearchText(filter.receiver);
  const symbol = filter.symbol.filter((name) => name.trim());
  const memberId = Number(member_id);
  const isOfMember = !sourceText && member_id.trim() && Number.isFinite(memberId);
  return {
    comm_from: Number(source),
    status: STATUS,
    ...(symbol.length > 0 && { symbol }),
    ...(receiver && { [filter.receiver_type]: receiver }),
    ...(sourceText && { [SEARCH_FIELDS[filter.search_type]]: sourceText }),
    ...(isOfMember && { member_id: memberId }),
    ...periodOf('close', filter.close),
    ...periodOf('comm', filter.comm),
    // The whole network goes without saying.
    ...(search_between !== '3' && { search_between: Number(search_between) }),
  };
}
