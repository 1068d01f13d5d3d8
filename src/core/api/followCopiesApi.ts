import { ask } from '../http/ask';
import { post } from '../http/client';
import type { Numeric } from '../trading/types';

import type { SymbolMatchRules } from './followSetupApi';
import type { FollowFamily } from './followSignalsApi';
import type { Id, List, PageQuery } from './shapes';

/** Their callers tell of what goes wrong. */
const UNTOLD = { showToast: false };

/** What all copies of the member come to. */
export interface CopyProfitTotals {
  proft_really_sub_fee?: Numeric;
  /** After fees. */
  proft_really?: Numeric;
  /** Lots. */
  volume?: Numeric;
}

/** One copy of a signal onto an account of the member. */
export interface CopySubscriptionRecord {
  id: Id;
  copy_id: Id;
  /** 1 running, 0 paused, otherwise ended. */
  copy_status?: Numeric;
  signal_id: Id;
  signal_name?: string;
  signal_apply_image?: string;
  user_nickname?: string;
  signal_currency?: string;
  /** 1: paid by subscription; otherwise by a share of the profit. */
  fee_type?: Numeric;
  signal_fee?: Numeric;
  signal_season_fee?: Numeric;
  signal_half_year_fee?: Numeric;
  signal_year_fee?: Numeric;
  /** Both in percent. */
  signal_performace_fee?: Numeric;
  profit_fee?: Numeric;
  /** The periods bought, in months: "1", "3", "6" or "12". */
  length_log: string[];
  /** "0" forward, "1" reverse. */
  Direct?: string;
  FollowNumber?: Numeric;
  /** The account that copies. */
  Server?: string;
  Login?: Id;
  /** 4 or 5. */
  mt_type?: Numeric;
  copy_currency?: string;
  /** Lots. */
  volume?: Numeric;
  trade_nums?: Numeric;
  /** Dollars. */
  profit?: Numeric;
  /** A list, such a list as JSON text, or names with blanks or commas between. */
  Symbols?: string[] | string;
  /** The rules or their JSON text. */
  SymbolMatch?: SymbolMatchRules | string;
  /** Both in dollars; 0 is none. */
  TargetProfit?: Numeric;
  StopLoss?: Numeric;
  /** Unix seconds. */
  ConfigTime?: Numeric;
  ExpiredTime?: Numeric;
  signal_profit_amount?: Numeric;
  /** Percent. */
  earning_rate?: Numeric;
  max_drawdown?: Numeric;
  copy_count?: Numeric;
  copy_count_ing?: Numeric;
}

/** An open position that copies one of a signal. Sizes of copies are hundredths of a lot. */
export interface CopyPositionRecord {
  uuid: string;
  signal_name?: string;
  /** 0 buy, otherwise sell. */
  cmd: Numeric;
  position_id: Id;
  my_server_name: string;
  my_loginid: Id;
  symbol: string;
  open_price: Numeric;
  /** Unix seconds. */
  config_time: Numeric;
  volume: Numeric;
  signal_symbol: string;
  /** An order type. */
  signal_cmd: Numeric;
  /** Lots. */
  signal_lots_open: Numeric;
  signal_open_price: Numeric;
  signal_position_id: Id;
  signal_config_time: Numeric;
}

/** An order of a copy and the signal's order behind it, as all logs name them. */
interface CopyLogRecord {
  uuid?: string;
  signal_name?: string;
  /** 0 buy, otherwise sell. */
  cmd: Numeric;
  symbol: string;
  /** Hundredths of a lot. */
  volume: Numeric;
  my_loginid: Id;
  signal_symbol: string;
  /** An order type. */
  signal_cmd: Numeric;
  /** Lots. */
  signal_volume: Numeric;
  signal_position_ticket: Id;
}

/** Times are ready to show, or unix seconds in the cross-platform family. */
export interface CopyOpenLogRecord extends CopyLogRecord {
  open_ticket: Id;
  /** Stands in for the other once it is set. */
  close_ticket?: Id;
  /** 4 or 5. */
  mt_type: Numeric;
  open_price: Numeric;
  open_time: Numeric;
  comment?: string;
  signal_open_price: Numeric;
  signal_open_time: Numeric;
}

/** Times as in the log of openings. */
export interface CopyCloseLogRecord extends CopyLogRecord {
  signal_id: Id;
  open_price: Numeric;
  close_price: Numeric;
  open_time: Numeric;
  close_time: Numeric;
  close_ticket: Id;
  member_id: Id;
  close_profit?: Numeric;
  currency?: string;
  server_name: string;
  comment?: string;
  signal_open_price?: Numeric;
  signal_close_price: Numeric;
  signal_open_time: Numeric;
  /** Missing, or 0, while the signal still holds a part. */
  signal_close_time?: Numeric;
}

/** What could not be copied. Times are unix seconds, or 0. */
export interface CopyFailLogRecord extends CopyLogRecord {
  /** "o": an opening, otherwise a closing. */
  entry: string;
  /** Hundredths of a lot. */
  request_volume: Numeric;
  open_time?: Numeric;
  close_time?: Numeric;
  open_ticket?: Id;
  close_ticket?: Id;
  /** Why. */
  memo?: string;
  server_name: string;
  signal_open_time?: Numeric;
  signal_close_time?: Numeric;
}

export interface CopyEarnings extends List<CopyCloseLogRecord>, CopyProfitTotals {
  /** Subscriptions paid. */
  subfee?: Numeric;
}

/** A fee that the member paid or got back, in dollars. */
export interface CopyCommissionRecord {
  id: Id;
  uuid?: string;
  signal_name?: string;
  signal_profile_photo?: string;
  /** 1 subscription, 2 share of the profit, 3 subscription paid back; each has its amount. */
  fee_type?: Numeric;
  get_subscribe_fee?: Numeric;
  performace_fee?: Numeric;
  return_subscribe_fee?: Numeric;
  /** 4 or 5. */
  copy_server_ver?: Numeric;
  copy_loginid?: Id;
  /** Unix seconds. */
  calculate_time?: Numeric;
}

export interface CopyCommissions extends List<CopyCommissionRecord> {
  summary?: {
    sub_fee?: Numeric;
    return_sub_fee?: Numeric;
    get_sub_fee?: Numeric;
  };
}

/** Which copies a list is about. */
interface CopyFilter {
  signal_id?: Id;
  loginid?: Id;
  server?: string;
}

/** The filters show all options at once. */
const ALL = 10_000;

/** What members copy of the signals of one family. */
export const createCopiesApi = (family: FollowFamily) => {
  const path = (name: string): string => `/api/${family}/${name}`;
  return {
    cancelCopy: (params: { copy_id: Id }) =>
      post(path(family === 'follow' ? 'cancel_copy' : 'cancel_follow'), params, UNTOLD),

    getCopyTotals: () =>
      ask<CopyProfitTotals | null>(() => ({}), path('my_profit_total'), { type: 1 }),

    getFollowedSignals: () =>
      ask<{ signal_id: Id; signal_name?: string }[]>([], path('sub_follow_list'), {
        group: 1,
        page_size: ALL,
      }),

    getCopyAccounts: () =>
      ask<{ loginid: Id; server: string }[]>([], path('sub_follow_list'), {
        group: 2,
        page_size: ALL,
      }),

    /** `status` is 1 for running copies and -1 for ended ones. */
    getCopies: (params: PageQuery & { status?: 1 | -1 }) =>
      ask<List<CopySubscriptionRecord>>(
        { list: [{ length_log: [] }] },
        path('my_sub_list'),
        params,
      ),

    getCopiedPositions: (params: PageQuery & CopyFilter) =>
      ask<List<CopyPositionRecord>>({ list: [] }, path('more_position_list'), params),

    getOpenLog: (params: PageQuery) =>
      ask<List<CopyOpenLogRecord>>({ list: [] }, path('more_open_list'), params),

    /** The log of closings, and with a filter the earnings. */
    getCloseLog: (params: PageQuery & CopyFilter) =>
      ask<CopyEarnings>({ list: [] }, path('more_trade_list'), params),

    getFailLog: (params: PageQuery) =>
      ask<List<CopyFailLogRecord>>({ list: [] }, path('more_fail_list'), params),

    getCopyCommissions: (params: PageQuery & { keyword?: string; loginid?: Id; server?: string }) =>
      ask<CopyCommissions>({ list: [], summary: () => ({}) }, path('my_sub_share_list'), params),
  };
};
