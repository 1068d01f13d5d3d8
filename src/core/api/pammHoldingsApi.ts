import { ask } from '../http/ask';
import { post } from '../http/client';
import type { Numeric } from '../trading/types';

import type { ProfitShareRecord } from './profitShareRecord';
import type { Id, List, OptionalWindow, PageQuery } from './shapes';

/** Their callers tell of what goes wrong. */
const UNTOLD = { showToast: false };

// The power of attorney

/** With an address once the member has signed it for this product. */
export const getMyPammLopa = (params: { uuid: string }) =>
  ask<{ lpoa_url?: string }>({}, '/api/pamm/my_lpoa', params);

/** The blank document. */
export const getAgreementTemplate = () => ask<{ lpoa_url?: string }>({}, '/api/pamm/lpoa_model');

export const signLpoa = (params: { uuid: string }) => post('/api/pamm/sign_lpoa', params, UNTOLD);

// Money into a product, and back

/** The account that pays or receives. */
interface PammAccount {
  wallet_type: 'mt' | 'wallet';
  /** A login, or the wallet's id. */
  wallet_id: Id;
}

/** A first investment, or more of it. The amount is in the product's currency. */
export interface PammSubscription extends PammAccount {
  wallet_currency: string;
  /** 0 for the wallet. */
  server_id: Id;
  amount: number;
  pamm_uuid: string;
  fund_password: string;
  /** Of the member who shared the product; empty for none. */
  invite_code: string;
}

export const signPamm = (subscription: PammSubscription) =>
  post('/api/pamm/apply', subscription, UNTOLD);

/** The amount is in the currency of the holding. */
export interface PammRedemption extends PammAccount {
  /** None for the wallet. */
  server_id?: Id;
  fund_password: string;
  is_all: 0 | 1;
  amount: number;
  /** The holding. */
  copy_id: Id;
}

export const redeemPamm = (redemption: PammRedemption) =>
  post('/api/pamm/redeem', redemption, UNTOLD);

// What the member holds

/** What the member has in a product. Amounts are in its currency, rates percent. */
export interface PammHolding {
  id: number;
  /** The product. */
  uuid: string;
  strategy_name?: string;
  profile_photo?: string;
  /** The manager. */
  nickname?: string;
  currency_symbol?: string;
  /** 1 ongoing, 2 waits for its redemption, 3 redeemed. */
  m_status?: Numeric;
  total_investment?: Numeric;
  total_withdrawal?: Numeric;
  balance?: Numeric;
  total_profit?: Numeric;
  /** What is left of the profit for the member. */
  total_earned_fee?: Numeric;
  total_management_fee?: Numeric;
  /** What the manager has got of the profit. */
  total_performace_fee?: Numeric;
  performace_fee?: Numeric;
  /** For a year. */
  management_fee?: Numeric;
  minimum_deposit?: Numeric;
  /** What the product can still take. */
  available_amount?: Numeric;
  /** Unix seconds. */
  created_at?: Numeric;
}

/** What comes beside the lists of holdings and of published products. */
export interface PammListConfig {
  /** The settlement cycle: "day", "week", "month" or "month_last_week". */
  period_type?: string;
  /** The days and times within which a product may be edited, with a comma between. */
  pamm_edit_rate?: string;
}

/** Days alone may come as a number. */
export const LIST_CONFIG = () => ({ pamm_edit_rate: '' });

export const getPammRecord = (params: PageQuery & OptionalWindow & { m_status: 1 | 2 | 3 }) =>
  ask<List<PammHolding> & { config?: PammListConfig }>(
    { list: [{ id: 0 }], config: LIST_CONFIG },
    '/api/pamm/my_sub_list',
    params,
  );

/** Over all holdings, in dollars. */
export interface PammHoldingSummary {
  total_profit?: Numeric;
  total_investment?: Numeric;
  balance?: Numeric;
}

export const getMySubSum = () => ask<PammHoldingSummary | null>(() => ({}), '/api/pamm/my_sub_sum');

// Applications

/** What the lists of investors and of managers have in common. Times are unix seconds. */
export interface PammApplicationBase {
  /** 1 subscription, 5 more of it, 10 redemption, 15 of all, 20 by closing, 25 before that. */
  apply_type?: Numeric;
  /** 1 waits, 10 approved, 20 rejected. */
  check_status?: Numeric;
  pamm_name?: string;
  /** What leaves its account or the product. */
  from_money?: Numeric;
  from_money_currency?: string;
  /** What arrives on the other side. */
  to_money?: Numeric;
  to_money_currency?: string;
  created_at?: Numeric;
  /** 0 while it waits. */
  check_time?: Numeric;
}

/** An application of the member's own. */
export interface PammApplication extends PammApplicationBase {
  id?: Id;
  apply_id: Id;
  /** The product. */
  uuid: string;
  profile_photo?: string;
  /** What the manager has remarked. */
  reject_msg?: string;
}

export const getMyPammRecord = (
  params: PageQuery & OptionalWindow & { status?: number; type?: number },
) => ask<List<PammApplication>>({ list: [] }, '/api/pamm/my_apply_history', params);

/** Of an investment that still waits. */
export const cancelApplyPamm = (params: { apply_id: Id }) =>
  post('/api/pamm/cancel_apply', params, UNTOLD);

// Settlements

export interface PammSettlements extends List<ProfitShareRecord> {
  summary?: {
    copy_profit?: Numeric;
    copy_earn?: Numeric;
    management_fee?: Numeric;
    performace_fee?: Numeric;
  };
}

/** `keywords` looks for the product. */
export const getPammProfitSharing = (params: PageQuery & OptionalWindow & { keywords?: string }) =>
  ask<PammSettlements>({ list: [] }, '/api/pamm/my_sub_share_list', params);
