import { ask } from '../http/ask';
import { post } from '../http/client';
import type { Numeric } from '../trading/types';

import type {
  SignalClosedTrade,
  SignalOpenPosition,
  SignalPositionGroup,
} from './followSignalsApi';
import type { ProfitShareRecord } from './profitShareRecord';
import type { Id, List, OptionalWindow, PageQuery } from './shapes';

// The member's copies of own-platform signals, paid from the wallet

/** Their callers tell of what goes wrong. */
const UNTOLD = { showToast: false };

/** 1 running, 2 stopping, 3 stopped. */
export type SmartCopyStatus = 1 | 2 | 3;

/** A copy. Amounts are in its own currency, times are unix seconds, or 0. */
export interface SmartCopySubscription {
  id: Id;
  /** The signal's; two copies can share it. */
  uuid: string;
  strategy_name?: string;
  profile_photo?: string;
  /** A `SmartCopyStatus`, as lists name it and as the record of one copy does. */
  m_status?: Numeric;
  status?: Numeric;
  currency_symbol?: string;
  /** What the copy holds now. */
  balance?: Numeric;
  /** The same with its open positions; only in the record of one copy. */
  equity_c?: Numeric;
  total_investment?: Numeric;
  total_profit?: Numeric;
  total_performace_fee?: Numeric;
  /** What is left of the profit after the fee, and that in percent of the investment. */
  total_earned_fee?: Numeric;
  earned_rate?: Numeric;
  created_at?: Numeric;
  /** When the stop was asked for, and when it was done. */
  closed_at?: Numeric;
  closed_done_at?: Numeric;
}

/** `amount` is in the signal's currency. */
export const startQelCopy = (params: {
  amount: number;
  fund_password: string;
  uuid: Id;
  /** Of the member who shared the signal, or an empty text. */
  invite_code: string;
}) => post('/api/follow1/apply', params, UNTOLD);

export const addQelCopyMoney = (params: { amount: number; fund_password: string; copy_id: Id }) =>
  post('/api/v2/follow1/add_money', params, UNTOLD);

/** A signal has one running copy of a member, so it names the copy. Dollars will come back. */
export const stopQelCopy = (params: { fund_password: string; uuid: Id }) =>
  ask<{ return_amount: Numeric }>({}, '/api/follow1/cancel', params, UNTOLD);

/** How the latest copy of a signal stands. */
export const getMyQelCopyStatus = (params: { uuid: Id }) =>
  ask<{ m_status?: Numeric }>({}, '/api/follow1/my_sub_copy_status', params);

export const getMyQelCopyCounts = () =>
  ask<Partial<Record<`count_status_${SmartCopyStatus}`, Numeric>>>(
    {},
    '/api/follow1/my_sub_status_count',
  );

export const getMyQelCopies = (params: PageQuery & { m_status: SmartCopyStatus }) =>
  ask<Partial<List<SmartCopySubscription>>>({ list: () => [] }, '/api/follow1/my_sub_list', params);

export const getMyQelCopy = (params: { copy_id: Id }) =>
  ask<SmartCopySubscription | null>(() => ({}), '/api/follow1/copy_detail', params);

// What a copy holds and has closed. Volumes are lots, unlike those of the signal itself.

export interface CopyPositionGroup extends SignalPositionGroup {
  id?: Id;
  swaps?: Numeric;
}

/** Times are unix seconds. */
export interface CopyClosedTrade extends SignalClosedTrade {
  id?: Id;
}

export interface CopyCloseSummary {
  /** 4 or 5; on 5 the rows are deals. */
  ver?: Numeric;
  total_earn?: Numeric;
  total_profit?: Numeric;
  total_swaps?: Numeric;
  total_commission?: Numeric;
}

export const getQelCopyTradeGroupNew = (params: PageQuery & { uuid: Id }) =>
  ask<List<CopyPositionGroup>>({ list: [] }, '/api/follow1/my_sub_position_count', params);

/** Those of one group. */
export const getMyQelCopyPositions = (
  params: PageQuery & { uuid: Id; symbol: string; cmd: string },
) => ask<List<SignalOpenPosition>>({ list: [] }, '/api/follow1/my_sub_position_list', params);

type OneCopy = PageQuery & OptionalWindow & { uuid: Id; copy_id: Id };

export const getMyQelCopyTrades = (params: OneCopy) =>
  ask<List<CopyClosedTrade> & { summary?: CopyCloseSummary }>(
    { list: [] },
    '/api/follow1/my_sub_close_trade_list',
    params,
  );

export const getMyQelCopySettlements = (params: OneCopy) =>
  ask<
    Partial<List<ProfitShareRecord>> & {
      summary?: Pick<ProfitShareRecord, 'copy_earn' | 'performace_fee'>;
    }
  >({ list: () => [], summary: () => ({}) }, '/api/follow1/my_sub_share_list', params);
