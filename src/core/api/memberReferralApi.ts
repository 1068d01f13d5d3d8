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

export const getInviteUrlNew = () => post<InviteUrlInfo>('/api/member/get_invite_url_new', {});

/** Referral commission in USD. */
export interface RebateSummary {
  total: Numeric;
  /** Yesterday's. */
  dtotal: Numeric;
  /** This month's. */
  mtotal: Numeric;
  /** The number of referred customers. */
  child_total: number;
}

export const myCommissionTotal = () => post<RebateSummary>('/api/member/my_commission_total', {});

export const getCustomerBylevel = <Customer>(
  params: PageQuery & { level: number; is_true: true; unique_identifier: string },
) =>
  post<Page<Customer> & { month_total_number: number }>('/api/member/get_customer_bylevel', params);

export const getCustomerInfo = <Customer>(params: { sub_member_id: Id }) =>
  post<Customer>('/api/member/get_customer_info', params);

export const getDayCommission = <Day>(
  params: PageQuery & { sub_member_id: Id; end_time: number },
) => post<List<Day>>('/api/member/day_commission', params);

export const getDayCommissionList = <Row>(
  params: PageQuery & {
    sub_member_id: Id;
    commission_start_time: number;
    commission_end_time: number;
  },
) => post<Page<Row>>('/api/member/day_commission_list', params);

export const getCustomer = (params: object) => post('/api/member/customer', params);
export const getTradeCommission = (params: object) => post('/api/member/trade_commission', params);
export const getFundInfo = (params: object) => post('/api/member/fund_info', params);
