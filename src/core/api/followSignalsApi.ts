import { ask } from '../http/ask';
import { post } from '../http/client';
import type { Numeric } from '../trading/types';

import type { Id, List, OptionalWindow, PageQuery, TimeWindow } from './shapes';

/** The two products that copy between trading accounts: their servers answer alike. */
export type FollowFamily = 'follow' | 'follow2';

/** One of the list of signals. */
export interface CopySignalListItem {
  signal_id?: Id;
  signal_name?: string;
  /** The signal's picture. */
  apply_image?: string;
  /** What a search may call these. */
  uuid?: Id;
  pamm_name?: string;
  profile_photo?: string;
  /** The publisher's. */
  avatar?: string;
  nickname?: string;
  copy_count?: Numeric;
  copy_count_ing?: Numeric;
  /** Percent. */
  earning_rate?: Numeric;
  earning_days: { dateh: Numeric; earning_rate: Numeric }[];
  /** Percent, not negative. */
  max_drawdown?: Numeric;
  /** Of all followers, in dollars. */
  follow_profit_amount?: Numeric;
  /** The same under the name that the search looks for as well. */
  copy_profit?: Numeric;
  currency?: string;
  /** 1: recommended by the platform. */
  is_recommand?: Numeric;
}

/** Dollars for a month, a quarter, half a year and a year. */
export interface SubscriptionPrices {
  fee?: Numeric;
  season_fee?: Numeric;
  half_year_fee?: Numeric;
  year_fee?: Numeric;
}

export interface CopySignalDetail extends SubscriptionPrices {
  signal_id: Id;
  /** The name comes under any of these. */
  signal_name?: string;
  pamm_name?: string;
  name?: string;
  name_trans?: string;
  signal_name_trans?: string;
  nickname?: string;
  nickname_trans?: string;
  /** The publisher's introduction. */
  remark?: string;
  remark_trans?: string;
  /** The signal's introduction comes under either. */
  description?: string;
  desc?: string;
  description_trans?: string;
  desc_trans?: string;
  /** 1: there are translations, and the member may switch to the texts as written. */
  ai_trans_switch?: Numeric;
  apply_image?: string;
  avatar?: string;
  /** The publisher. */
  member_id?: Id;
  /** Of the signal's account. */
  currency?: string;
  /** Percent. */
  earning_rate?: Numeric;
  max_drawdown?: Numeric;
  signal_profit_amount?: Numeric;
  signal_equity?: Numeric;
  copy_count_ing?: Numeric;
  copy_count?: Numeric;
  /** Of all followers, in dollars. */
  follow_profit_amount?: Numeric;
  total_trade_nums?: Numeric;
  /** 1: paid by subscription; otherwise by a share of the profit. */
  fee_type?: Numeric;
  /** Percent. */
  profit_fee?: Numeric;
  /** The current settlement cycle: two unix times with a hyphen between. */
  period?: string;
  balance_leverage?: Numeric;
  join_days?: Numeric;
  trade_nums_day?: Numeric;
  /** -1 cancelled, 0 under review, 2 rejected, 9 live. Null is not the same as missing. */
  status?: Numeric | null;
  /** Anything but 0: it can be followed. */
  m_status?: Numeric;
  /** Hours until open positions show. */
  delayed_show_open?: Numeric;
  /** Hours until closed ones do. */
  delayed_show?: Numeric;
  /** 4 or 5. */
  mt_server_ver?: Numeric;
  /** 1: the signal's account is one of the platform. */
  is_local?: Numeric;
}

/** What the share poster shows, of the period asked for. */
export interface SignalShareData {
  /** The name comes under either. */
  pamm_name?: string;
  name?: string;
  /** The publisher's. */
  code?: Id;
  nickname?: string;
  currency?: string;
  total_profit?: Numeric;
  max_drawdown?: Numeric;
  /** The net value. */
  balance_equity?: Numeric;
  earning_rate?: Numeric;
  risk_level?: Numeric;
  /** The first one starts the link. */
  web_urls: string[];
}

export interface EarningDay {
  dateh: Numeric;
  earning_rate?: Numeric;
  earning_amount?: Numeric;
}

export interface SymbolShare {
  symbol: string;
  percentage: Numeric;
  volume: Numeric;
}

/** The open positions of a signal in one symbol and on one side. Volumes are hundredths of a lot. */
export interface SignalPositionGroup {
  symbol: string;
  /** 0 buy, otherwise sell. */
  cmd: Numeric;
  count: Numeric;
  volume: Numeric;
  avg_price: Numeric;
  profit: Numeric;
}

export interface SignalOpenPosition {
  ticket: Id;
  volume: Numeric;
  open_price: Numeric;
  open_time: Numeric;
  swaps?: Numeric;
  commission?: Numeric;
  profit: Numeric;
  /** Only in copies: their part of the signal's trade. */
  ratio?: Numeric;
}

/** Times are unix seconds, or texts ready to show when the account is one of MT4. */
export interface SignalClosedTrade extends Omit<SignalOpenPosition, 'open_time'> {
  symbol: string;
  cmd: Numeric;
  /** On MT5: 0 for the opening deal, 1 for the closing one. */
  entry?: Numeric;
  /** An opening deal has no closing yet. */
  close_price?: Numeric;
  open_time: Numeric;
  close_time?: Numeric;
}

export interface ClosedTradeSummary {
  earn_amount?: Numeric;
  profit?: Numeric;
  swaps?: Numeric;
  commission?: Numeric;
  /** 4 or 5. */
  server_type?: Numeric;
}

export interface ClosedSignalTrades {
  data: List<SignalClosedTrade>;
  summary?: ClosedTradeSummary;
  /** 2: the summary may be shown. */
  show_order_statistics?: Numeric;
}

/** What members see of the signals of one family. */
export const createSignalsApi = (family: FollowFamily) => {
  const path = (name: string): string => `/api/${family}/${name}`;
  return {
    /** Whether the member earns on copies of others. */
    isShareOrInvite: () => ask<boolean>(false, path('is_share_or_invite'), {}),

    getPlatformCopyIndexData: (
      params: PageQuery &
        TimeWindow & {
          type?: 'earning_amount' | 'max_drawdown' | 'fee' | '';
          is_recommand?: 1;
          keyword?: string;
        },
    ) =>
      ask<{ list?: CopySignalListItem[] }>(
        { list: () => [{ earning_days: [] }] },
        path('index_data'),
        params,
      ),

    getQelCopyDetail: (params: { signal_id: Id }) =>
      ask<CopySignalDetail | null>(() => ({ status: null }), path('detail'), params),

    getInviteLinkInfo: (params: TimeWindow & { signal_id: number }) =>
      ask<SignalShareData>({ web_urls: [] }, path('invite_url'), params),

    /** Days after its start within which a cancelled subscription is paid back. */
    getFollowConfig: () =>
      ask<{ free_days?: Numeric } | null>(() => ({}), `/api/comm/${family}_config`),

    getSignalSourceEarning: (params: TimeWindow & { signal_id: Id; type: 'rate' | 'amount' }) =>
      ask<EarningDay[]>([], path('daily_earning'), params),

    getSignalSourceDailyEarning: (params: TimeWindow & { signal_id: Id }) =>
      ask<{ dateh: Numeric; trade_profit: number }[]>(
        [{ trade_profit: 0 }],
        path('daily_profit_list'),
        params,
      ),

    /** In millions. `type` is 2 for periods of three months and more, otherwise 1. */
    getDailyTradeUsd: (params: TimeWindow & { signal_id: Id; type: 1 | 2; zone: 8 }) =>
      ask<{ dateh: Numeric; trade_usd_amount: number }[]>(
        [{ trade_usd_amount: 0 }],
        path('daily_trade_usd'),
        params,
      ),

    getSignalSourceHistoryTrade: (params: { signal_id: Id }) =>
      ask<SymbolShare[]>([], path('trade_symbol_percentage'), params),

    getTradeVolume: (params: { signal_id: Id }) => post(path('trade_volume'), params),

    getSignalSourcePositionCount: (params: PageQuery & { signal_id: number }) =>
      ask<List<SignalPositionGroup>>({ list: [] }, path('open_trade_count'), params),

    /** Those of one group. */
    getSignalSourcePositionList: ({
      cmd,
      ...params
    }: PageQuery & { signal_id: number; symbol: string; cmd: Numeric }) =>
      ask<List<SignalOpenPosition>>({ list: [] }, path('open_trade_list'), {
        ...params,
        cmd: family === 'follow' ? cmd : String(cmd),
      }),

    getSignalSourceCloseTradeList: (params: PageQuery & OptionalWindow & { signal_id: number }) =>
      ask<ClosedSignalTrades>({ data: { list: [] } }, path('close_trade_list'), params),
  };
};
