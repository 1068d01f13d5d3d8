import { ask } from '../http/ask';
import type { Numeric } from '../trading/types';

import type {
  ClosedSignalTrades,
  SignalOpenPosition,
  SignalPositionGroup,
} from './followSignalsApi';
import type { List, OptionalWindow, PageQuery, TimeWindow } from './shapes';
import type { TradingStats } from './tradingStats';

/** One of the list of products. Rates are percent. */
export interface PammListItem {
  uuid: string;
  pamm_name?: string;
  profile_photo?: string;
  /** The manager. */
  nickname?: string;
  avatar?: string;
  /** Unix seconds. */
  created_at?: Numeric;
  /** Over the time that was asked for, as are its days. */
  total_earning_rate?: Numeric;
  earning_days: { date: string; earning_rate: Numeric }[];
  /** Not negative. */
  max_drawdown?: Numeric;
  /** The manager's share of the profit. */
  performace_fee?: Numeric;
  /** For a year. */
  management_fee?: Numeric;
  minimum_deposit?: Numeric;
  currency_symbol?: string;
  total_copy_count?: Numeric;
}

/** What investors see of a product. Amounts are in its currency, rates percent, times unix seconds. */
export interface PammProduct extends TradingStats {
  uuid: string;
  /** The name comes under either. */
  pamm_name?: string;
  name?: string;
  name_trans?: string;
  /** The manager. */
  nickname?: string;
  nickname_trans?: string;
  avatar?: string;
  /** What managers say of themselves. */
  remark?: string;
  remark_trans?: string;
  /** How the product trades. */
  description?: string;
  description_trans?: string;
  /** 1: there are translations, and the member may switch to the texts as written. */
  ai_trans_switch?: Numeric;
  profile_photo?: string;
  currency_symbol?: string;
  created_at?: Numeric;

  total_earn_rate?: Numeric;
  /** Not negative. */
  max_drawdown?: Numeric;
  /** The manager's share of the profit. */
  performace_fee?: Numeric;
  /** For a year. */
  management_fee?: Numeric;
  minimum_deposit?: Numeric;
  /** What can still be invested. */
  available_amount?: Numeric;
  equity?: Numeric;
  strategy_profit?: Numeric;
  /** Investors. */
  total_copy_count?: Numeric;

  /** The settlement cycle: "days", "weeks", "months" or "month_end". */
  period_type?: string;
  /** The weekday, 1 to 7 from Monday on, or the day of the month, if the cycle has one; then the time. */
  period_value?: string[] | string;

  /** 100 under review, -2 rejected, 1 ongoing, 2 closed. */
  signal_search_status?: Numeric;
  /** 2: takes no more money. */
  archive_status?: Numeric;
  /** Above 0: investors see the trades. */
  trade_visible_status?: Numeric;
  /** 4 or 5. */
  mt_server_ver?: Numeric;
  /** Hours until open positions show. */
  delayed_show_open?: Numeric;
  /** Hours until closed ones do. */
  delayed_show?: Numeric;
}

/** The days of a product. */
type ChartQuery = TimeWindow & { uuid: string };

/** The best first, by: yield, drawdown, performance fee, management fee. */
export type PammOrder = 'earning_desc' | 'drawdown_asc' | 'performance_asc' | 'management_asc' | '';

export const getPammMarket = (
  params: PageQuery & TimeWindow & { sort: PammOrder; keyword?: string },
) => ask<List<PammListItem>>({ list: [{ earning_days: [] }] }, '/api/pamm/store', params);

export const getPammDetail = (params: { uuid: string }) =>
  ask<PammProduct | null>(() => ({ total_trade_symbol: [] }), '/api/pamm/detail', params);

export const getPammDailyNetValue = (params: ChartQuery) =>
  ask<{ dateh: Numeric; equity: Numeric }[]>([], '/api/pamm/day_equity', params);

export const getPammDailyProfit = (params: ChartQuery) =>
  ask<{ dateh: Numeric; profit: Numeric }[]>([], '/api/pamm/day_profit', params);

/** Percent, since the first of the days. */
export const getPammDailyEarning = (params: ChartQuery) =>
  ask<{ dateh: Numeric; earning_rate: Numeric }[]>([], '/api/pamm/day_earning', params);

export const getPammDailyMaxDrawdown = (params: ChartQuery) =>
  ask<{ dateh: number; max_drawdown?: Numeric }[]>(
    [{ dateh: 0 }],
    '/api/pamm/day_max_drawdown',
    params,
  );

// What the product's account trades

export const getPammOpenTradeCount = (params: PageQuery & { uuid: string }) =>
  ask<List<SignalPositionGroup>>({ list: [] }, '/api/pamm/open_trade_count', params);

/** Those of one group. */
export const getPammOpenList = (
  params: PageQuery & { uuid: string; symbol: string; cmd: string },
) => ask<List<SignalOpenPosition>>({ list: [] }, '/api/pamm/open_trade_list', params);

export const getPammCloseList = (params: PageQuery & OptionalWindow & { uuid: string }) =>
  ask<ClosedSignalTrades>({ data: { list: [] } }, '/api/pamm/close_trade_list', params);
