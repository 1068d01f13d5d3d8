import { ask } from '../http/ask';
import { post, type RequestOptions } from '../http/client';
import type { Numeric } from '../trading/types';

import { exportTo } from './exportTo';
import type { Id, List, PageQuery, TimeBound } from './shapes';

/*
 * Whose figures a report holds goes out as `search_between`: 3 the whole network, 0 the broker, 1
 * direct customers, 2 theirs. Volumes are in lots and, beside them, in millions of dollars.
 *
 * How many rows a report has in all may stand beside the list, elsewhere or nowhere; it stays as it
 * came, for `getReportListTotal`.
 */

// The network, member by member

type Volume<Lots extends string, Millions extends string = never> = Record<
  `${Lots}${'' | '_usc' | '_usd'}` | `${Millions}${'' | '_usc' | '_usd'}`,
  Numeric | null
>;

/** What a member has paid, traded and produced in rebates; amounts are in dollars. */
export interface ProxyReportRow
  extends
    Volume<'all_volume', 'all_usd_amount'>,
    Volume<'total_volume_nums', 'total_usd_amount'>,
    Volume<'pamm_volume'>,
    Volume<'qel_volume'> {
  member_id: Id;
  level: Numeric;
  nickname: string;
  realname: string;
  /** 9 is verified. */
  kyc_status: Numeric;
  withdraw_amount: Numeric;
  deposit_amount: Numeric;
  email: string;
  country: string;
  /** Everybody below, the brokers among them, and those who came through the member. */
  customer_count: Numeric;
  agent_count: Numeric;
  user_count: Numeric;
  trade_commission_amount: Numeric;
  follow_commission_amount: Numeric;
  pamm_commission_amount: Numeric;
}

/** The server counts by the days, which are those of UTC+3. */
export interface ProxyReportQuery {
  keyword?: string;
  /** Finds those below the members that it names. */
  parent_keywords?: string;
  search_between: number;
  start_time?: TimeBound;
  end_time?: TimeBound;
  start_date?: string;
  end_date?: string;
}

export const getIbReportList = (params: PageQuery & ProxyReportQuery, options?: RequestOptions) =>
  ask<List<ProxyReportRow>>({ list: [] }, '/api/agent/ib_report', params, options);

export const exportIbReport = exportTo<ProxyReportQuery>('/api/agent/export_ib_report');

// Rebates, member by member

/** What a member has earned with the trades of those below; times are unix seconds. */
export interface CommissionReportRow {
  realname: string;
  email: string;
  country: string;
  register_time: Numeric;
  trade_last_time: Numeric;
  total_volume_nums: Numeric;
  total_usd_amount: Numeric;
  commission_amount: Record<
    'commission_all' | 'commission' | 'follow_sale_commission' | 'pamm_sale_commission',
    Numeric
  >;
  comment: string;
}

/** The sums of the whole set. */
export type CommissionReportSummary = Record<
  'member_count' | 'total_volume_nums' | 'total_usd_amount' | 'commission_all',
  Numeric
>;

/** Days by registration or by the latest trade, in unix seconds. */
export interface CommissionReportQuery {
  keyword?: string;
  /** Its name. */
  country?: string;
  open_start?: number;
  open_end?: number;
  trade_start?: number;
  trade_end?: number;
}

export const getIbCommList = (
  params: PageQuery & CommissionReportQuery,
  options?: RequestOptions,
) =>
  ask<Partial<List<CommissionReportRow>> & { all: CommissionReportSummary }>(
    { list: () => [{ commission_amount: {} }], all: {} },
    '/api/agent/commission_ib_list',
    params,
    options,
  );

export const exportCommissionIbReport = exportTo<CommissionReportQuery>(
  '/api/agent/export_commission_ib',
);

export const getDirectAllLevel = (params: {
  start_date: TimeBound;
  end_date: TimeBound;
  today_start: number;
}) => post('/api/agent/commission_direct_all_level', params);

/** A direct client on one level, and what they have earned the broker. */
export interface DirectLevelMemberRecord extends CommissionReportRow {
  id: Id;
}

/** The days are written "YYYY-MM-DD"; "" leaves a side open. */
export const getDirectLevelDetailList = (
  params: PageQuery & {
    keyword: string;
    level?: Id;
    country?: string;
    open_start: string;
    open_end: string;
    trade_start: string;
    trade_end: string;
  },
) =>
  ask<Partial<List<DirectLevelMemberRecord>> & { all: CommissionReportSummary }>(
    { list: () => [{ commission_amount: {} }], all: {} },
    '/api/agent/commission_direct_level_detail',
    params,
  );

// Rebates, one by one

/** What a single trade has earned a member. Times are unix seconds. */
export interface CommissionLog {
  ticket: Id;
  server_id: Id;
  /** The customer whose trade it was. */
  from_id: Id;
  comm_nickname: string;
  email: string;
  /** 1 lets the broker see the whole address. */
  email_show?: Numeric;
  /** The account of the trade, or of the signal that it copied. */
  source_mt: Id;
  /** Who earns it. */
  member_id: Id;
  nickname: string;
  /** 0 buys. */
  cmd: Numeric;
  volume: Numeric;
  usd_amount: Numeric;
  symbol_type: string;
  symbol: string;
  open_price: Numeric;
  close_price: Numeric;
  open_time: Numeric;
  close_time: Numeric;
  commission_time: Numeric;
  /** 0 internal, 1 external, else from a referral. */
  commission_patterm: Numeric;
  amount: Numeric;
  formula: string;
  memo: string | null;
}

/** A page of rebates with the sums of the whole set. */
export type CommissionLogPage = List<CommissionLog> &
  Record<'amount' | 'volume' | 'millionusd' | 'total', Numeric>;

export interface CommissionLogQuery {
  /** 0 trading, 1 copies, 2 managed accounts. */
  comm_from: number;
  symbol?: string[];
  /** Who earned it. */
  name?: string;
  email?: string;
  /** Whose trade it was. */
  source_order_no?: string;
  source_email?: string;
  login?: string;
  source_user_name?: string;
  member_id?: number;
  status?: string;
  /** Unix seconds: when the trade was closed, and when the rebate was booked. */
  close_start?: number;
  close_end?: number;
  comm_start?: number;
  comm_end?: number;
  search_between?: number;
}

export const getCommissionIbLogListNew = (
  params: PageQuery & CommissionLogQuery,
  options?: RequestOptions,
) => ask<CommissionLogPage>({ list: [] }, '/api/v2/agent/commission_ib_log', params, options);

export const exportCommissionIbLogNew = exportTo<CommissionLogQuery>(
  '/api/v2/agent/export_commission_ib_log',
);
export const exportCommissionIbLog = exportTo('/api/agent/export_commission_ib_log');

/** What one member has earned. */
export const getCommissionIbLogList = (params: PageQuery & { comm_from: Id; member_id: string }) =>
  ask<CommissionLogPage>({ list: [] }, '/api/agent/commission_ib_log', params);

// Trades

/** A closed trade, an open position or a pending order of a customer. Times are unix seconds. */
export interface IbTradeRecord {
  ticket: Id;
  loginid: Id;
  member_id: Id;
  nickname: string;
  email: string;
  /** 1 lets the broker see the whole address. */
  email_show?: Numeric;
  symbol: string;
  symbol_type?: string;
  /** As in `SELL_BUY`. */
  cmd: Numeric;
  /** Of a deal on MT5: 0 in, 1 out. */
  entry?: Numeric;
  volume: Numeric;
  open_price?: Numeric;
  current_price?: Numeric;
  close_price?: Numeric;
  order_price?: Numeric;
  price_tp?: Numeric;
  price_sl?: Numeric;
  /** In the account's currency, as the commission is. */
  profit_amount: Numeric;
  commission_amount?: Numeric | null;
  currency: string;
  create_time?: Numeric;
  order_time?: Numeric;
  open_time?: Numeric;
  close_time?: Numeric;
}

/** The sums of the whole set. */
export interface IbTradeSummary {
  /** 5 on an MT5 server. */
  ver?: Numeric;
  /** In dollars; the second name stands in for the first. */
  trade_profit?: Numeric | null;
  profit_amount?: Numeric | null;
  trade_volume?: Numeric | null;
  volume_count?: Numeric | null;
  volume_count_usd?: Numeric | null;
  volume_count_usc?: Numeric | null;
  total?: Numeric;
}

export interface IbTradeQuery {
  server: string;
  /** Finds customers. */
  keyword?: string;
  /** An account's number or a trade's. */
  loginid?: string;
  /** "" for all. */
  cmd?: number | '';
  search_between?: Id;
  symbol?: string[];
  start_time?: number;
  end_time?: number;
  /** When closed trades were opened. */
  open_start?: number;
  open_end?: number;
}

const tradeReport =
  (path: string) => (params: PageQuery & IbTradeQuery, options?: RequestOptions) =>
    ask<List<IbTradeRecord> & { total_data?: IbTradeSummary }>({ list: [] }, path, params, options);

export const getPositionList = tradeReport('/api/agent/position_list');
export const getPendOrderist = tradeReport('/api/agent/order_list');
export const getStopOrderList = tradeReport('/api/agent/trade_list');

export const exportTradeReport = exportTo<
  IbTradeQuery & { trade_type: 'trade' | 'position' | 'order' }
>('/api/agent/export_trade');

/** The trading servers that a member's customers are on. */
export const commissionServerConfig = (params: { member_id: Id }) =>
  ask<{ server_id: Id; server_name: string }[]>(
    [{ server_name: '' }],
    '/api/agent/commission_server',
    params,
  );

/** The symbols of a server by category. Servers differ in how they spell the reply. */
export const getCategorySymbolList = (params: { server_id?: number } = {}) =>
  post('/api/symbol/category_symbol_list', params);
