import { ask } from '../http/ask';
import { post } from '../http/client';
import type { Numeric } from '../trading/types';

import type { MemberType } from './ibCustomersApi';
import type { Id, List, PageQuery, TimeBound } from './shapes';

interface SearchQuery extends PageQuery {
  keyword: string;
  start_time: TimeBound;
  end_time: TimeBound;
}

// The groups in which accounts are opened

export interface OpenGroup {
  tag: string;
  invent_code: string;
}

const NAMELESS = { tag: '', invent_code: '' };

/** The groups that a member may invite to, in one text with commas. Times are unix seconds. */
export interface MemberGroup {
  member_id: Id;
  nickname: string;
  email: string;
  agent_remark?: string;
  updated_at?: Numeric;
}

export const getMemberGroupList = (params: SearchQuery) =>
  ask<Partial<List<MemberGroup>>>({ list: () => [] }, '/api/agent/member_group', params);

/** An application for groups. */
export interface GroupAllotRecord {
  id: Id;
  name: string;
  member_id: Id;
  email: string;
  /** In one text with commas, as the remark is. */
  apply_group: string;
  /** 0 waiting, -1 rejected, 9 approved. */
  status: Numeric;
  create_time: Numeric;
  content: string;
}

export const getAlletRecordList = (params: SearchQuery) =>
  ask<Partial<List<GroupAllotRecord>>>({ list: () => [] }, '/api/agent/apply_group_list', params);

export const applyGroup = (params: { member_id: Id[]; apply_group: string[] }) =>
  post('/api/agent/apply_group', params);

/** Applies again after a rejection. */
export const getApplyReset = (params: { id: Id }) => post('/api/agent/apply_group_reset', params);

/** Customers whom groups can be given to. */
export const getMyMemberList = (params: PageQuery & { search?: string }) =>
  ask<List<{ member_id: Id; nickname: string; email: string }>>(
    { list: [] },
    '/api/agent/member_item',
    params,
  );

export const getMyGroupList = (params: PageQuery) =>
  ask<OpenGroup[]>([NAMELESS], '/api/agent/group_item', params);

export const getMyGroupItem = (params: { account_type: string; server_id: Id }) =>
  ask<OpenGroup[]>([NAMELESS], '/api/agent/group_item', params);

export const getAccountType = (params: { server_id: Id }) =>
  ask<string[]>([], '/api/pub/get_account_type', params);

/** A member, and the groups in which they may open accounts. Times are unix seconds. */
export interface OpenGroupMember {
  id?: Id;
  member_id: Id;
  realname: string;
  userType: MemberType;
  email: string;
  parent_realname: string;
  create_time?: Numeric;
  open_time?: Numeric;
  /** The names of the groups, in one text with commas. */
  tags?: string;
  set_able: boolean;
}

export const getOpenAccountList = (params: SearchQuery & { user_type: string; level: Id }) =>
  ask<Partial<List<OpenGroupMember>>>(
    { list: () => [{ set_able: false }] },
    '/api/agent/open_group_list',
    params,
  );

export interface OpenGroupServer {
  exchange_name: string;
  group: OpenGroup[];
}

export const getOpenGroupList = (params: { member_id: Id }) =>
  ask<OpenGroupServer[]>([{ group: [NAMELESS] }], '/api/agent/open_group_item', params);

export const getOpenGroupSave = (params: { member_id: Id; from_invent_code: string[] }) =>
  post('/api/agent/open_group_save', params);

/** Truthy data shows the level tabs. */
export const getAgentGroupAuth = () => ask<boolean>(false, '/api/agent/agent_group_priv', {});

// Invitation codes

export interface InviteCode {
  id?: Id;
  tag: string;
  /** Unix seconds. */
  create_time: Numeric;
  account_type: string;
  mt_name: string;
  url: string;
  code: string;
  /** 1: its link works. */
  config_status: Numeric;
  /** 1: it may be renamed. */
  changeable: Numeric;
}

export const getInviteList = (params: SearchQuery) =>
  ask<Partial<List<InviteCode>>>({ list: () => [] }, '/api/agent/get_invite_code_list', params);

/** `group` is the code of an open group; `forbbiden` "1" leaves customers no choice of account type. */
export const createMyCode = (params: { code: string; group: string; forbbiden: Id }) =>
  post('/api/agent/create_my_code', params);

export const changeMyCode = (params: { code: string; newCode: string }) =>
  post('/api/agent/change_my_code', params);

export const changeInviteCodeStatus = (params: { invent_code: string; status: 0 | 1 }) =>
  post('/api/agent/change_invite_code_status', params);

/** `hidden_share` 1 hides the broker's invitation code on the registration screen. */
export const getShareSetting = () =>
  ask<{ hidden_share: Numeric }>({}, '/api/agent/get_share_setting', {});

export const getSettingInviteCode = (params: { hidden_share: 0 | 1 }) =>
  post('/api/agent/share_setting', params);
