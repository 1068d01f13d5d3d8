import { ask } from '../http/ask';
import { post } from '../http/client';
import type { Numeric } from '../trading/types';

import { LIST_CONFIG, type PammApplicationBase, type PammListConfig } from './pammHoldingsApi';
import type { ProfitShareRecord } from './profitShareRecord';
import type { Id, List, OptionalWindow, PageQuery } from './shapes';
import type { InformationAudit } from './signalProfileApi';

/** Their callers tell of what goes wrong. */
const UNTOLD = { showToast: false };

// Published products

/** A product that the member manages. Amounts are in its currency, rates percent, times unix seconds. */
export interface PublishedPammRecord {
  uuid: string;
  id?: Id;
  signal_id?: Id;
  strategy_name?: string;
  description?: string;
  profile_photo?: string;
  /** 1 ongoing, 2 closed, -2 rejected, 100 under review. */
  signal_search_status?: Numeric;
  /** Tells it where the other is missing. */
  status?: Numeric;
  signal_audit_status?: Numeric;
  reject_content?: string;
  information_audit?: InformationAudit | null;
  currency_symbol?: string;
  /** The login that it trades on. */
  real_loginid?: Id;
  strategy_balance?: Numeric;
  total_equity?: Numeric;
  /** Of open positions. */
  strategy_position_profit?: Numeric;
  total_profit?: Numeric;
  /** 1 social, 0 private. */
  is_overt?: Numeric;
  created_at?: Numeric;
  /** The manager's share of the profit. */
  performace_fee?: Numeric;
  /** For a year. */
  management_fee?: Numeric;
  /** What those who share the product get of it, at the first and the second level. */
  share1_value?: Numeric;
  share2_value?: Numeric;
  /** What those who have invited the investors get: `InviteRate`s, if it is a list. */
  invite_config?: unknown;
  /** What the product has brought the manager and the others so far. */
  total_management_fee?: Numeric;
  total_performace_fee?: Numeric;
  total_share_fee?: Numeric;
  total_invite_fee?: Numeric;
}

export interface InviteRate {
  level?: Numeric;
  value?: Numeric;
}

export interface PublishedPamms extends List<PublishedPammRecord> {
  config?: PammListConfig;
  /** Dollars, over all products. */
  summary?: {
    total_performace_fee?: Numeric;
    total_share_fee?: Numeric;
    total_management_fee?: Numeric;
    total_invite_fee?: Numeric;
  };
}

export const getMyPubList = (
  params: PageQuery & OptionalWindow & { signal_search_status?: number },
) =>
  ask<PublishedPamms>(
    { list: [], config: LIST_CONFIG, summary: () => ({}) },
    '/api/pamm/my_pub_list',
    params,
  );

/** Dollars, over all products. */
export interface MyPubTradeSum {
  balance_amount?: Numeric;
  today_PL?: Numeric;
  total_PL?: Numeric;
}

export const getMyPubTradeSum = () =>
  ask<MyPubTradeSum | null>(() => ({}), '/api/pamm/my_pub_trade_sum');

/** Pays every investor out. */
export const getPammClose = (params: { uuid: string }) => post('/api/pamm/close', params, UNTOLD);

// What investors ask for

/** An application to the member. */
export interface PammReviewRecord extends PammApplicationBase {
  /** The investor's `apply_id`. */
  id: Id;
  /** The product. */
  strategy_uuid?: string;
  strategy_profile_photo?: string;
  /** The investor. */
  nickname?: string;
  apply_member_id?: Id;
}

export const getPammAuditList = (params: PageQuery & OptionalWindow & { check_status?: number }) =>
  ask<List<PammReviewRecord>>({ list: [] }, '/api/pamm/my_pub_member_verify_list', params);

/** 10 approves, 20 rejects and may say why. */
export const checkApplyPamm = (
  params: { apply_id: Id } & ({ check_status: 10 } | { check_status: 20; check_remark?: string }),
) => post('/api/pamm/check_apply_pamm', params, UNTOLD);

/** Hours until an investment and a redemption are decided without the manager. */
export const getPammAutoConfig = () =>
  ask<{ auto_apply?: Numeric; auto_redeem?: Numeric }>({}, '/api/v2/pamm/auto_config');

// Investors

/** An investor of a product. Amounts are in its currency, times unix seconds. */
export interface PammSubscriberRecord {
  id?: Id;
  member_id?: Id;
  nickname?: string;
  total_investment?: Numeric;
  total_withdrawal?: Numeric;
  balance?: Numeric;
  /** What the manager has got of the profit. */
  total_performace_fee?: Numeric;
  total_profit?: Numeric;
  /** Who has shared the product with them. */
  share1_member_name?: string;
  /** 1 ongoing, 2 waits for its redemption, otherwise redeemed. */
  m_status?: Numeric;
  created_at?: Numeric;
  last_copy_time?: Numeric;
}

export const getPammSubList = (
  params: PageQuery & OptionalWindow & { uuid: string; keyword?: string },
) => ask<List<PammSubscriberRecord>>({ list: [] }, '/api/pamm/my_pub_member_sub_list', params);

/** Of one product, or of all that the member manages. */
export const getPammProfitSharingRecord = (
  params: PageQuery & OptionalWindow & { uuid?: string; keywords?: string },
) => ask<List<ProfitShareRecord>>({ list: [] }, '/api/pamm/my_pub_member_fee_list', params);
