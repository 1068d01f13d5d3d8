import { ask } from '../http/ask';
import type { Numeric } from '../trading/types';

import type {
  ClosedSignalTrades,
  SignalOpenPosition,
  SignalPositionGroup,
} from './followSignalsApi';
import type { Id, List, OptionalWindow, PageQuery, TimeWindow } from './shapes';
import type { TradingStats } from './tradingStats';

// Signals of the app's own platform. Amounts are in the signal's currency, rates are percent, times
// are unix seconds.

/** One of the list of signals. */
export interface SmartCopyListItem {
  uuid: string;
  /** Names what a search finds, where the other is missing. */
  id?: Id;
  pamm_name?: string;
  profile_photo?: string;
  /** The publisher. */
  nickname?: string;
  avatar?: string;
  created_at?: Numeric;
  total_earning_rate?: Numeric;
  earning_days: { date: string; earning_rate: Numeric }[];
  /** Not negative. */
  max_drawdown?: Numeric;
  performace_fee?: Numeric;
  minimum_deposit?: Numeric;
  currency_symbol?: string;
  total_copy_count?: Numeric;
  /** 1: recommended by the platform. */
  is_recommend?: Numeric;
}

export interface SmartCopySignal extends TradingStats {
  uuid: string;
  id?: Id;
  /** The name comes under any of these. */
  pamm_name?: string;
  strategy_name?: string;
  name?: string;
  signal_name?: string;
  name_trans?: string;
  strategy_name_trans?: string;
  description?: string;
  description_trans?: string;
  /** 1: there are translations, and the member may switch to the texts as written. */
  ai_trans_switch?: Numeric;
  profile_photo?: string;
  /** The publisher. */
  nickname?: string;
  avatar?: string;
  created_at?: Numeric;
  /** -1 cancelled, 1 published, 2 under review, 3 rejected. */
  signal_audit_status?: Numeric;
  /** 1 social, 0 private. */
  is_overt?: Numeric;

  /** "USD" or "USC". */
  currency_symbol?: string;
  /** Stands in for it where the server has misspelt the field. */
  currency_symobl?: string;
  leverage?: Numeric;
  minimum_deposit?: Numeric;
  /** What can still be invested. */
  available_amount?: Numeric;
  performace_fee?: Numeric;
  /** Of that fee, for who shares the signal, and for who brought that member. */
  share1_value?: Numeric;
  share2_value?: Numeric;
  /** And for who has invited the follower. */
  invite_config?: { level: Numeric; value: Numeric }[];
  /** The running settlement period, and its length in a unit such as "days". */
  period_start_timestamp?: Numeric;
  period_end_timestamp?: Numeric;
  period_type?: string;
  period_value?: Numeric;

  total_earning_rate?: Numeric;
  max_drawdown?: Numeric;
  /** From 0 to 10. */
  risk_level?: Numeric;
  equity?: Numeric;
  /** What the publisher has paid in, and earned. */
  in_amount?: Numeric;
  strategy_profit?: Numeric;

  /** All followers, and those of today. */
  total_copy_count?: Numeric;
  total_copy_count_ing?: Numeric;
  /** What they have put in, and earned. */
  total_copy_amount?: Numeric;
  copy_profit?: Numeric;
  /** What they have paid, and the parts of it for who shared and invited. */
  total_performace_fee?: Numeric;
  total_share_fee?: Numeric;
  total_invite_fee?: Numeric;

  total_net_profit?: Numeric;
  /** The longest runs. */
  total_continue_gain_nums?: Numeric;
  total_continue_loss_nums?: Numeric;

  /** Hours until others see what was closed, and what was opened. */
  delayed_show?: Numeric;
  delayed_show_open?: Numeric;
  /** 4 or 5. */
  mt_server_ver?: Numeric;
}

/** A day or a month of a chart. */
type ChartPoint<Figure extends string> = { dateh: Numeric } & Partial<Record<Figure, Numeric>>;

type SignalWindow = TimeWindow & { uuid: Id };

/** Ways to sort the signals; an empty text is none. */
export type SmartCopySort =
  | ''
  | 'recommend'
  | 'view'
  | `${'drawdown' | 'followers' | 'management' | 'performance' | 'earning'}_${'asc' | 'desc'}`;

export const getQelCopyStore = (
  params: PageQuery & Partial<TimeWindow> & { sort: SmartCopySort; keyword?: string },
) => ask<List<SmartCopyListItem>>({ list: [{ earning_days: [] }] }, '/api/follow1/store', params);

/** Whether the member earns on copies of others. */
export const isQelShareOrInvite = () => ask<boolean>(false, '/api/follow1/is_share_or_invite', {});

/** Lays the currency of a signal where everybody looks for it. */
export const withCurrency = <Signal extends SmartCopySignal>(signal: Signal): Signal => ({
  ...signal,
  currency_symbol: signal.currency_symbol || signal.currency_symobl,
});

/** Publishers ask for their own signals with a `code`. */
export async function getQelCopyDetail(params: { uuid: Id; code?: 0 }) {
  const reply = await ask<SmartCopySignal | null>(
    () => ({ invite_config: [], total_trade_symbol: [] }),
    '/api/follow1/detail',
    params,
  );
  return { ...reply, data: reply.data && withCurrency(reply.data) };
}

export const getQelCopyDayEarning = (params: SignalWindow) =>
  ask<ChartPoint<'earning_rate'>[]>([], '/api/follow1/day_earning', params);

export const getQelCopyDayNetValue = (params: SignalWindow) =>
  ask<ChartPoint<'equity'>[]>([], '/api/follow1/day_equity', params);

export const getQelCopyMonthEarning = (params: SignalWindow) =>
  ask<ChartPoint<'earning_rate'>[]>([], '/api/follow1/month_earning', params);

export const getQelCopyMonthRiskLevel = (params: SignalWindow) =>
  ask<ChartPoint<'risk_level'>[]>([], '/api/follow1/month_risk_level', params);

// What the publisher trades, for everybody to see. Volumes are hundredths of a lot.

export const getQelCopyTradeGroup = (params: PageQuery & { uuid: Id }) =>
  ask<List<SignalPositionGroup>>({ list: [] }, '/api/follow1/open_trade_count', params);

/** Those of one group. */
export const getQelCopyOpenTradeList = (
  params: PageQuery & { uuid: Id; symbol: string; cmd: string },
) => ask<List<SignalOpenPosition>>({ list: [] }, '/api/follow1/open_trade_list', params);

export const getQelCopyCloseTradeList = (params: PageQuery & OptionalWindow & { uuid: Id }) =>
  ask<ClosedSignalTrades>({ data: { list: [] } }, '/api/follow1/close_trade_list', params);

/** A copy of the signal. Only the publisher learns whose it is. */
export interface SmartCopyFollowerRecord {
  /** Both name the copy. */
  id: Id;
  copy_id?: Id;
  nickname?: string;
  currency_symbol?: string;
  total_investment?: Numeric;
  total_profit?: Numeric;
  /** What the follower has earned after fees. */
  total_earned_fee?: Numeric;
  total_performace_fee?: Numeric;
  /** 1 running, 2 stopping, 3 stopped. */
  m_status?: Numeric;
  created_at?: Numeric;
  closed_at?: Numeric;
}

/** An empty `m_status` is all of them. */
export const getQelCopyMyFollowers = (
  params: PageQuery & OptionalWindow & { uuid: Id; m_status?: Numeric },
) =>
  ask<List<SmartCopyFollowerRecord>>({ list: [] }, '/api/follow1/my_pub_member_sub_list', params);
