import { ask } from '../http/ask';
import { post } from '../http/client';
import type { Numeric } from '../trading/types';

import type { Id, List, Page, PageQuery } from './shapes';

export { getOpenMtServerList as getMtServerList } from './agentDashboardApi';

/** What the member invites others with. */
export interface InviteUrlInfo {
  /** The landing address; it may carry a query of its own. */
  h5_urls: string;
  /** The default invitation code. */
  code: string;
  /** The invitation groups of each trading server. */
  invite_list: {
    exchange_name: string;
    server_id: Id;
    invite_info: { tag: string; code: string }[];
  }[];
}

/** Some codes come as numbers. */
export const getInviteUrlNew = () =>
  ask<InviteUrlInfo>(
    { code: '', invite_list: [{ invite_info: [{ code: '' }] }] },
    '/api/member/get_invite_url_new',
    {},
  );

/** Referral commission in USD. */
export interface RebateSummary {
  total: Numeric;
  /** Yesterday's. */
  dtotal: Numeric;
  /** This month's. */
  mtotal: Numeric;
  /** The number of referred customers. */
  child_total: Numeric;
}

export const myCommissionTotal = () =>
  ask<RebateSummary>({}, '/api/member/my_commission_total', {});

/** Volumes in lots and in millions of USD, commission in USD. */
interface Earnings {
  sale_commission: Numeric | null;
  total_volume_nums: Numeric | null;
  total_usd_amount: Numeric | null;
}

/** A customer who has come through the member, and what they have earned the member. */
export interface ReferredClient extends Earnings {
  id: Id;
  realname: string | null;
  nickname: string | null;
  country: string | null;
  /** Who has brought them. */
  parent_user: { nickname: string | null } | null;
  /** 9 is verified. */
  kyc_status: Numeric;
  create_time: Numeric | null;
}

/** The levels are the member's own clients, the clients of these, and theirs. */
export const getCustomerBylevel = (
  params: PageQuery & { level: number; is_true: true; unique_identifier: string },
) =>
  ask<List<ReferredClient> & { total?: Numeric; month_total_number?: Numeric }>(
    { list: [] },
    '/api/member/get_customer_bylevel',
    params,
  );

export interface ClientDetails extends ReferredClient {
  level: Numeric;
  /** How many clients they have themselves. */
  total_number: Numeric | null;
}

export const getCustomerInfo = (params: { sub_member_id: Id }) =>
  ask<ClientDetails | null>(() => ({}), '/api/member/get_customer_info', params);

/** What a client has earned the member on a day. */
export interface DayCommissionSummary extends Earnings {
  id: Id;
  /** Unix seconds within the day. */
  day: number;
}

/** The days are counted back from `end_time`, the last second of today on the phone. */
export const getDayCommission = (params: PageQuery & { sub_member_id: Id; end_time: number }) =>
  ask<List<DayCommissionSummary>>({ list: [{ day: 0 }] }, '/api/member/day_commission', params);

/** What a single trade has earned the member. Times are unix seconds. */
export interface DailyCommissionRecord {
  id: Id;
  ticket: Id;
  commission_time: Numeric;
  amount: Numeric;
  symbol: string;
  trade_volume: Numeric | null;
  trade_usd_amount: Numeric | null;
  mt_trade?: {
    /** 0 buys. */
    cmd: Numeric;
    price: Numeric | null;
    price_position: Numeric | null;
    time_position: Numeric | null;
  };
  /** On the trade server's clock. */
  close_time: string;
  /** 0 internal, 1 external, else from a referral. */
  level_name: Numeric;
  formula: string;
  /** 1 is paid. */
  status: Numeric;
  memo: string | null;
}

export const getDayCommissionList = (
  params: PageQuery & {
    sub_member_id: Id;
    commission_start_time: number;
    commission_end_time: number;
  },
) =>
  ask<Page<DailyCommissionRecord>>(
    { list: [{ mt_trade: () => ({}) }], total: 0 },
    '/api/member/day_commission_list',
    params,
  );

export const getCustomer = (params: object) => post('/api/member/customer', params);
export const getTradeCommission = (params: object) => post('/api/member/trade_commission', params);
export const getFundInfo = (params: object) => post('/api/member/fund_info', params);
