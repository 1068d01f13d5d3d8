import { ask, formed } from '../http/ask';
import { post, type RequestOptions } from '../http/client';
import type { Numeric } from '../trading/types';

import { exportTo } from './exportTo';
import type { Id, List, PageQuery } from './shapes';

/** "agent" is an introducing broker, "direct" a customer; of others the lists say nothing. */
export type MemberType = 'agent' | 'direct' | (string & {});

// Customers

/** Days of the phone, in unix seconds. An open side is left out. */
interface OpenPeriod {
  start_time?: number;
  end_time?: number;
}

/** What a broker's customers are searched by; what is left out does not narrow them. */
export interface MyCustomersQuery extends Partial<PageQuery> {
  loginid?: number;
  search_id?: string;
  search_name?: string;
  search_email?: string;
  /** Two letters. */
  country?: string;
  user_type?: string;
  ib_status?: number;
  kyc_status?: number;
  /** 1 has deposited, 2 never, 3 not for 30 days. */
  deposit_status?: number;
  register_time?: OpenPeriod;
  last_trade_time?: OpenPeriod;
}

/** A customer in the broker's network. */
export interface IbCustomer {
  member_id: Id;
  uuid: string;
  user_type: MemberType;
  realname: string;
  nickname: string;
  email: string;
  /** In the network; 1 came through the broker. */
  level: Numeric;
  sub_member_nums: Numeric;
  /** The wish to become a broker: -1 rejected, 0 to be signed, 1 signed, 9 approved; null for none. */
  ib_status?: Numeric | null;
  /** Who has brought them; some replies spell it the second way. */
  parent_id?: Id;
  parentId?: Id;
}

export const getMyMembersAll = (filter: MyCustomersQuery, options?: RequestOptions) =>
  ask<List<IbCustomer>>(
    { list: [{ ib_status: null }] },
    '/api/agent/my_members_all',
    filter,
    options,
  );

export type MyCustomerStats = Record<
  'mt_new' | 'mt_new_deposit' | 'deposit_amount' | 'deposit_net',
  Numeric
>;

/** Some servers write the figures where others have their data. */
export const getMyMembersStatic = (filter: MyCustomersQuery) =>
  formed<MyCustomerStats>(
    {},
    post('/api/agent/my_members_static', filter).then((reply) => ({
      ...reply,
      data: reply.data ?? reply,
    })),
  );

export const exportMyMembersAll = exportTo<MyCustomersQuery>('/api/agent/export_my_members_all');

/** With `type` 2 it gives the whole e-mail address. */
export const lookMemberInfo = (params: { member_id: Id; type: 2 }) =>
  ask<string>('', '/api/agent/look_member_info', params);

/** Asks for a customer to become a broker. */
export const applyIb = (params: { member_id: Id; user_type: 'agent' }) =>
  post('/api/agent/apply_ib', params, { showToast: false });

/** A truthy `status` lets the broker set the rebates of others. */
export const getCommPermission = () =>
  ask<{ status: boolean }>({ status: false }, '/api/agent/commission_permission', {});

// Levels

export const getMemberLevelTotalApi = (params: { member_id: string }) =>
  ask<{ level_num: number; level_now: number }>(
    { level_num: 0, level_now: 1 },
    '/api/v2/agent/member_level_num',
    params,
  );

/** A member on one level of another's network. */
export interface MemberLevelRecord {
  member_id: Id;
  username: string;
  level: Numeric;
  userType: MemberType;
  sub_member_nums?: number;
}

export const getMemberLevelListApi = (params: PageQuery & { member_id: number; level: number }) =>
  ask<List<MemberLevelRecord>>(
    { list: [{ sub_member_nums: () => 0 }] },
    '/api/v2/agent/member_level_list',
    params,
  );

/** A customer of a customer. */
export interface SubMemberRecord {
  member_id: Id;
  nickname: string;
  user_type: MemberType;
  sub_member_nums: Numeric;
  /** Whether the broker may set their rebates. */
  commission_button: boolean;
}

export const getMemberList = (params: PageQuery & { member_id: number }) =>
  ask<List<SubMemberRecord>>(
    { list: [{ commission_button: false }] },
    '/api/agent/my_members',
    params,
  );

export const getMemberDetail = (params: object) => post('/api/agent/get_junior_app_report', params);

// Trading accounts and assets

/** A trading account in the network. */
export interface IbMtAccount {
  uuid: string;
  /** Of its holder. */
  realname: string;
  member_id: Id;
  balance: Numeric;
  currency: string;
  /** "local" and "cross" give signals, as "qel" and "pamm" do; "follow" copies, "common" is plain. */
  tag: string;
  mt_type: string;
  loginid: Id;
  /** Of rebates. */
  group: string;
  open_account_type: string;
  credit: Numeric;
  /** 1 in use, 2 filed. */
  status: Numeric;
  /** Unix seconds. */
  create_time: Numeric;
}

/** `level` is 0 for all accounts, 1 for the broker's own, 2 for those of direct customers, 3 for all others. */
export const getMtList = (params: PageQuery & { keyword: string; level: number }) =>
  ask<List<IbMtAccount>>({ list: [] }, '/api/agent/mt_list', params);

/** What a customer owns, in dollars. */
export interface MemberAssetReport {
  total_amount: Numeric;
  wallet_amount: Numeric;
  trade_amount: Numeric;
  qel_amount: Numeric;
  pamm_amount: Numeric;
}

export const getMemberAssets = (params: { member_id: Id }) =>
  ask<MemberAssetReport>({}, '/api/agent/get_junior_wallet_report', params);

export interface MemberMtAccount {
  account_name: string;
  mt_type: string;
  loginid: Id;
  open_account_type?: string;
  currency: string;
  balance: Numeric;
  /** Names of the trading server, the first one that is there counts. */
  real_exchange_name?: string | null;
  server_name?: string | null;
  name?: string | null;
  /** Unix seconds. */
  create_time: Numeric;
}

export const getMemberMtAccounts = (params: PageQuery & { member_id: Id }) =>
  ask<{ data: MemberMtAccount[] }>({ data: [] }, '/api/agent/get_junior_mt_list', params);
