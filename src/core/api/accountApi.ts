import { ask, askWhetherDone, formed } from '../http/ask';
import { post, type RequestOptions } from '../http/client';
import { isEnvelope } from '../http/envelope';
import type { EmptyReply } from '../http/replyForm';
import type { MtAccount, Numeric, SafetyTipInfo, TradingAccountRecord } from '../trading/types';

// The member's accounts

const NO_ACCOUNT: EmptyReply<MtAccount> = {
  loginid: 0,
  server_id: 0,
  real: 0,
  server_offset_seconds: () => 0,
};

export const getDefaultAccount = (options?: RequestOptions) =>
  ask<MtAccount | null>(() => NO_ACCOUNT, '/api/exchange/get_default_account', {}, options);

/** `id` is the account's `ext_id`. */
export const switchDefaultAccount = (params: { id: Numeric }) =>
  askWhetherDone('/api/exchange/switch', params);

export const getOptMyAccount = (
  params: { type: string; sort_type: string },
  options?: RequestOptions,
) => ask<TradingAccountRecord[] | null>(() => [], '/api/exchange/opt_my_account', params, options);

export const getExchangeMyAccount = (params: { sort_type: string }) =>
  ask<TradingAccountRecord[]>([], '/api/exchange/ext_my_account', params);

/** An account that can copy others, or be copied. */
export type FollowAccount = Pick<
  TradingAccountRecord,
  | 'id'
  | 'loginid'
  | 'server_id'
  | 'server_name'
  | 'account_name'
  | 'name'
  | 'mt_type'
  | 'open_account_type'
  | 'balance'
  | 'currency'
  | 'online'
>;

/** "follow" for accounts that copy, "single" for those that can be copied. */
interface FollowAccountQuery {
  follow_type: 'follow' | 'single';
}

export const getFollowOptMyAccount = (params: FollowAccountQuery) =>
  ask<FollowAccount[]>([], '/api/exchange/follow_opt_my_account', params);

/** Those at other brokers. */
export const getFollowExtMyAccount = (params: FollowAccountQuery) =>
  ask<FollowAccount[]>([], '/api/exchange/follow_ext_my_account', params);

/** Two servers can give the same login, so none is sent without its server. */
interface ServerAccount {
  loginid: Numeric;
  server_id: Numeric;
}

export const updateAccountName = (params: ServerAccount & { name: string }) =>
  post('/api/exchange/update_account_name', params);

export const archiveAccount = (params: ServerAccount & { opt: 'archive' | 'activate' }) =>
  post('/api/exchange/archive_account', params);

/** Tops up a demo account. */
export const mockMtRecharge = (params: ServerAccount & { amount: number }) =>
  post('/api/member/mock_mt_recharge', params);

// Opening an account

export interface TradeServer {
  id: number;
  mt_name: string;
  /** 1 live, 0 demo. */
  real: Numeric;
  /** 1: preselected. */
  default_open_svr?: Numeric;
}

export interface AccountGroup {
  tag: string;
  invent_code: string;
}

interface AccountTypeQuery {
  account_type: string;
  server_id: Numeric;
}

export const serverlist = () =>
  ask<TradeServer[]>([{ id: 0 }], '/api/exchange/open_mt_serverlist', {});

export const getAccountType = (params: { server_id: Numeric }) =>
  ask<string[]>([], '/api/pub/open_mt_get_account_type', params);

export const getOpenMtGroupList = (params: AccountTypeQuery) =>
  ask<AccountGroup[]>([], '/api/exchange/open_mt_grouplist', params);

export const getAccountCurrency = (params: AccountTypeQuery & { invent_code: string }) =>
  ask<string[]>([], '/api/pub/open_mt_get_account_currency', params);

export const getLeverage = (params: Partial<AccountTypeQuery> & { server_id: Numeric }) =>
  ask<string[]>([], '/api/pub/get_leverage', params);

/** An account as it was just opened. */
export interface OpenedAccount {
  accountNumber?: Numeric;
  accountNickname?: string;
  open_account_type?: string;
  currency?: string;
  leverage?: Numeric;
  server_id?: Numeric;
}

/** The account is open, though the server is still at work on it. */
const OPENED = 10513;

/** The form tells of a failure itself. */
export const applyAccount = (params: {
  nickname: string;
  account_type: number;
  server_id: number;
  applytype: string;
  leverage: string;
  account_currency: string;
  inventCode: string;
}) =>
  formed<OpenedAccount>(
    {},
    post('/api/member/apply_account', params, { showToast: false }).catch((failure: unknown) => {
      if (isEnvelope(failure) && failure.code === OPENED) return { ...failure, message: '' };
      throw failure;
    }),
  );

// Accounts at other brokers

export const bindLogin = (params: {
  exchange_id: Numeric;
  loginid: string;
  password: string;
  exchange_name: string;
  nickname: string;
}) => post('/api/exchange/bind_login', params);

/** A server of another broker. */
export interface ExternalExchange {
  id: number;
  name: string;
  /** A short label, such as "MT4". */
  type: string;
}

export const getExchangeList = (params: { keyword: string }) =>
  ask<ExternalExchange[]>([{ id: 0 }], '/api/exchange/index', params);

/** The nodes through which such an account can be reached. */
export const getExtServerListes = () =>
  ask<{ label: string; value: Numeric }[]>([], '/api/exchange/get_ext_server_list', {});

export const reloadAccount = (params: { id: Numeric; node_id: Numeric }) =>
  askWhetherDone('/api/exchange/reload_account', params);

export const deleteAccount = (params: { id: Numeric }) =>
  post('/api/exchange/delete_account', params);

/** Asks the server to import the account's trade history. */
export const getSyncTradeDataOfOutAccount = (params: { signal_id: string }) =>
  post('/api/follow2/syncTradeDataOfOutAccount', params);

// Passwords and leverage, confirmed by a code from the member's e-mail

interface PasswordChange {
  password: string;
  code: string;
}

export const setReadonlyPasswd = (params: ServerAccount & PasswordChange) =>
  post('/api/exchange/set_readonly_passwd', params);

export const setAccountPasswd = (params: ServerAccount & PasswordChange) =>
  post('/api/exchange/set_account_passwd', params);

/** Stores the new trading password of an account at another broker. */
export const changeBindLoginPassword = (
  params: PasswordChange & { exchange_name: string; loginid: Numeric },
) => post('/api/exchange/update_bindlogin_password', params);

export const changeLeverage = (params: {
  exchange_name: string;
  loginid: Numeric;
  leverage: string;
  code: string;
}) => post('/api/exchange/change_leverage', params);

// What gates trading and withdrawals

const flag = () => false;

export const getSafetyGuaranteeTipInfo = () =>
  ask<SafetyTipInfo | null>(
    () => ({
      show_tip: flag,
      has_real_mt_account: flag,
      has_demo_mt_account: flag,
      has_ib_apply: flag,
      phone_verify: flag,
    }),
    '/api/member/safety_guarantee_tip_info',
    {},
  );

export interface WithdrawUserInfo {
  /** Open orders block withdrawals and transfers out of the account. */
  show_tip: boolean;
  /** With this id the account can be made the current one. */
  ext_id: Numeric;
}

export const getWithdrawUserInfo = (params: ServerAccount & { exchange_name: string }) =>
  ask<WithdrawUserInfo>({ show_tip: false }, '/api/cash/get_withdraw_userinfo', params);
