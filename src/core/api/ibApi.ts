import { get, post, type RequestOptions } from '../http/client';
import type { Numeric } from '../trading/types';

import type { Id, List, Page, PageQuery, TimeBound } from './shapes';

/** What most lists of the broker's wing are searched by. */
interface SearchQuery extends PageQuery {
  keyword: string;
  start_time: TimeBound;
  end_time: TimeBound;
}

/** Asks for a file in the download centre. The screens explain a refusal themselves. */
const exportTo = (path: string) => (filter: object) =>
  post<{ module_name?: string; duplicate?: boolean }>(path, filter, { isBackground: true });

// Customers and members

export const getMyMembersAll = <Customer>(filter: object, options?: RequestOptions) =>
  post<Page<Customer>>('/api/agent/my_members_all', filter, options);

export const getMyMembersStatic = (filter: object) =>
  post<Record<'mt_new' | 'mt_new_deposit' | 'deposit_amount' | 'deposit_net', Numeric>>(
    '/api/agent/my_members_static',
    filter,
  );

export const exportMyMembersAll = exportTo('/api/agent/export_my_members_all');

export const getMtList = <Account>(params: PageQuery & { keyword: string; level: number }) =>
  post<List<Account>>('/api/agent/mt_list', params);

/** With `type` 2 it gives the whole e-mail address. */
export const lookMemberInfo = (params: { member_id: Id; type: 2 }) =>
  post<string>('/api/agent/look_member_info', params);

export const applyIb = (params: { member_id: Id; user_type: 'agent' }) =>
  post('/api/agent/apply_ib', params);

/** A truthy `status` shows the commission figures. */
export const getCommPermission = () =>
  post<{ status: unknown }>('/api/agent/commission_permission', {});

export const getMemberList = (params: object) => post('/api/agent/my_members', params);
export const getMemberDetail = (params: object) => post('/api/agent/get_junior_app_report', params);

// Levels

export const getMemberLevelTotalApi = (params: { member_id: string }) =>
  post<{ level_num: number; level_now: number }>('/api/v2/agent/member_level_num', params);

export const getMemberLevelListApi = <Member>(
  params: PageQuery & { member_id: number; level: number },
) => post<List<Member>>('/api/v2/agent/member_level_list', params);

export const getDirectAllLevel = <Level>(params: {
  start_date: TimeBound;
  end_date: TimeBound;
  today_start: number;
}) => post<Level[]>('/api/agent/commission_direct_all_level', params);

export const getDirectLevelDetailList = <Member, Summary>(
  params: PageQuery & {
    keyword: string;
    level: Id;
    country: Id;
    open_start: TimeBound;
    open_end: TimeBound;
    trade_start: TimeBound;
    trade_end: TimeBound;
  },
) => post<List<Member> & { all: Summary }>('/api/agent/commission_direct_level_detail', params);

// Commission configuration and rules

export const commissionServerConfig = (params: { member_id: Id }) =>
  post<{ server_id: Id; server_name: string }[]>('/api/agent/commission_server', params);

export const commissionServerType = () =>
  post<{ value: string; label: string }[]>('/api/v2/agent/commission_config_server', {});

export const commissionData = <Rule>(params: { member_id: number; ver: string; title: string }) =>
  post<Rule[]>('/api/v2/agent/commission_config', params);

export const commissionServerConfigNew = (params: object) =>
  post('/api/agent/commission_server_new', params);

export const setCommission = (params: object) => post('/api/v2/agent/set_commission', params);

// Customer fund logs

type FundLog<Row> = List<Row> & { total_amount: Numeric };

export const getDepositList = <Row>(filter: object) =>
  post<FundLog<Row>>('/api/agent/pay_log', filter);

export const getWithdrawList = <Row>(filter: object) =>
  post<FundLog<Row>>('/api/agent/withdraw_log', filter);

export const getCreditList = <Row>(filter: object) =>
  post<FundLog<Row> & { total_in_amount: Numeric }>('/api/agent/credit_log', filter);

// Reports and exports

export const getIbReportList = <Row>(
  params: SearchQuery & {
    parent_keywords: string;
    search_between: Id;
    start_date: TimeBound;
    end_date: TimeBound;
  },
) => post<Page<Row>>('/api/agent/ib_report', params);

export const exportIbReport = exportTo('/api/agent/export_ib_report');

export const getIbCommList = <Row, Summary>(filter: object) =>
  post<List<Row> & { all: Summary }>('/api/agent/commission_ib_list', filter);

export const exportCommissionIbReport = exportTo('/api/agent/export_commission_ib');

/** A page of commissions with the sums of the whole set. */
type CommissionLog<Row> = Page<Row> & Record<'amount' | 'volume' | 'millionusd', Numeric>;

export const getCommissionIbLogList = <Row>(
  params: PageQuery & { comm_from: Id; member_id: string },
) => post<CommissionLog<Row>>('/api/agent/commission_ib_log', params);

export const getCommissionIbLogListNew = <Row>(filter: object) =>
  post<CommissionLog<Row>>('/api/v2/agent/commission_ib_log', filter);

export const exportCommissionIbLogNew = exportTo('/api/v2/agent/export_commission_ib_log');
export const exportCommissionIbLog = exportTo('/api/agent/export_commission_ib_log');

const tradeReport =
  (path: string) =>
  <Row, Summary>(filter: object) =>
    post<List<Row> & { total_data: Summary }>(path, filter);

export const getPositionList = tradeReport('/api/agent/position_list');
export const getPendOrderist = tradeReport('/api/agent/order_list');
export const getStopOrderList = tradeReport('/api/agent/trade_list');
export const exportTradeReport = exportTo('/api/agent/export_trade');

// Account-open groups and their allotment

export interface OpenGroup {
  tag: string;
  invent_code: string;
}

export const getMemberGroupList = <Group>(params: SearchQuery) =>
  post<List<Group>>('/api/agent/member_group', params);

export const getAlletRecordList = <Row>(params: SearchQuery) =>
  post<List<Row>>('/api/agent/apply_group_list', params);

export const getApplyReset = (params: { id: Id }) => post('/api/agent/apply_group_reset', params);

export const getMyMemberList = <Member>(params: PageQuery & { search?: string }) =>
  post<List<Member>>('/api/agent/member_item', params);

export const getMyGroupList = (params: PageQuery) =>
  post<OpenGroup[]>('/api/agent/group_item', params);

export const getMyGroupItem = (params: { account_type: string; server_id: Id }) =>
  post<OpenGroup[]>('/api/agent/group_item', params);

export const getAccountType = (params: { server_id: Id }) =>
  post<string[]>('/api/pub/get_account_type', params);

/** The `tags` of a row are one text, separated by commas. */
export const getOpenAccountList = <Member extends { tags: string }>(
  params: SearchQuery & { user_type: string; level: Id },
) => post<List<Member>>('/api/agent/open_group_list', params);

export const getOpenGroupList = (params: { member_id: Id }) =>
  post<{ exchange_name: string; group: OpenGroup[] }[]>('/api/agent/open_group_item', params);

export const getOpenGroupSave = (params: { member_id: Id; from_invent_code: string[] }) =>
  post('/api/agent/open_group_save', params);

/** Truthy data shows the level tabs. */
export const getAgentGroupAuth = () => post('/api/agent/agent_group_priv', {});

// Invitation codes

export const getInviteList = <Code>(params: SearchQuery) =>
  post<List<Code>>('/api/agent/get_invite_code_list', params);

export const createMyCode = (params: { code: string; group: string; forbbiden: Id }) =>
  post('/api/agent/create_my_code', params);

export const changeMyCode = (params: { code: string; newCode: string }) =>
  post('/api/agent/change_my_code', params);

export const changeInviteCodeStatus = (params: { invent_code: string; status: 0 | 1 }) =>
  post('/api/agent/change_invite_code_status', params);

/** `hidden_share` 1 hides the broker's invitation code on the registration screen. */
export const getShareSetting = () =>
  post<{ hidden_share: number }>('/api/agent/get_share_setting', {});

export const getSettingInviteCode = (params: { hidden_share: 0 | 1 }) =>
  post('/api/agent/share_setting', params);

// Rewards widget

export const getIbWidgetToken = (params: object = {}) =>
  post<{ token: string }>('/api/agent/get_ib_widget_token', params);

// Download centre

export const getDownloadCenterConfig = (params: { scene_type: number }) =>
  get<{ module_names: Record<string, string> }>('/api/download_center/config', params);

/** An export that the server produces, or has produced. */
export interface DownloadCenterTask {
  task_id: Id;
  /** Names older tasks that have no `task_id`. */
  id?: Id;
  /** 0 queued, 1 generating, 2 ready, 3 failed. */
  status: Id;
  /** In percent. */
  download_progress?: Numeric;
  file_name: string;
  module_name: string;
  /** In bytes. */
  file_size?: Numeric;
  /** Unix time, in seconds or in milliseconds. */
  created_at?: Numeric;
  generated_at?: Numeric;
  download_url?: string;
}

export interface DownloadCenterQuery extends PageQuery {
  /** 1 for the broker's wing, 2 for the member's own exports. */
  scene_type?: number;
  /** 1 finds queued tasks too. */
  status?: 1 | 2 | 3;
  file_name?: string;
  module_name?: string;
}

export const getDownloadCenterList = (filter: DownloadCenterQuery, options?: RequestOptions) =>
  post<Page<DownloadCenterTask>>('/api/download_center/list', filter, options);

export const retryDownloadCenterTask = (params: { task_id: Id }) =>
  post('/api/download_center/retry', params);

export const batchDeleteDownloadCenterTask = (params: { task_ids: Id[] }) =>
  post('/api/download_center/batch_delete', params);

// Symbols

export const getCategorySymbolList = <Category>(params: { server_id?: number } = {}) =>
  post<Category[]>('/api/symbol/category_symbol_list', params);

export const getSymbolList = (params: object) => post('/api/symbol/search', params);
export { getTradeAccountSymbolApi } from './tradeApi';
