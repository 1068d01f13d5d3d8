import { ask, askWhetherDone } from '../http/ask';
import { post } from '../http/client';
import type { Numeric } from '../trading/types';

import type { PassageHeaders } from './securityApi';
import type { Id } from './shapes';

// Accounts that money comes from or goes to

/** Why the accounts are listed; the server decides which may take part. */
export const FUNDING_SCENE = {
  DEPOSIT: 1,
  WITHDRAW: 2,
  /** Where a transfer arrives, and what a PAMM product pays back. */
  RECEIVE: 3,
  /** From where a PAMM product is paid. */
  SUBSCRIBE: 4,
} as const;

export type FundingScene = (typeof FUNDING_SCENE)[keyof typeof FUNDING_SCENE];

/** A trading account in a funding form. */
export interface FundingAccountRecord {
  login: number;
  loginid?: Numeric;
  server_id: Numeric;
  server_name?: string;
  exchange_name?: string;
  /** 4 or 5. */
  ver: Numeric;
  mt_type?: string;
  currency: string;
  balance: Numeric;
  /** What can be moved. */
  available: Numeric;
  /** The kind of a special account, a key of `ACCOUNT_TAGS`. */
  tag?: string;
  /** The share of the margin that has to stay, when the account is listed for a withdrawal. */
  withdraw_prop?: Numeric;
}

export interface WalletRecord {
  id: Id;
  amount: Numeric;
  currency: string;
}

export const getMyWalletList = (params: { scene: FundingScene }) =>
  ask<{ mt: FundingAccountRecord[]; wallet?: WalletRecord } | null>(
    () => ({ mt: [{ login: 0, currency: '' }], wallet: () => ({ currency: '' }) }),
    '/api/cash/get_my_wallet_list',
    params,
  );

/** What one unit of a currency is worth in another; `rate_in` holds for online deposits. */
export const getCurrencyExchange = (params: {
  amount: 1;
  from_currency: string;
  to_currency: string;
}) =>
  ask<{ rate?: Numeric; rate_in?: Numeric } | null>(
    () => ({}),
    '/api/comm/currency_exchange',
    params,
  );

// Deposits

/** Where the member transfers the money to. */
export interface WireBank {
  /** The holder's name. */
  account?: string;
  bank_no?: string;
  bank_name?: string;
  swift_code?: string;
  bank_address?: string;
  account_address?: string;
}

export interface PayChannel {
  id: Id;
  name: string;
  /** The logo's address. */
  thumb_img?: string;
  /** What the member pays in; empty when the server does not say. */
  currency: string;
  time?: string;
  fee?: string;
  /** In USD, as `max_pay`. */
  min_pay?: Numeric;
  max_pay?: Numeric;
  /** "1": a bank transfer, of which the member uploads the receipt. */
  is_upload_img?: Numeric;
  wireBank?: WireBank | null;
  /** Above 0: an article that members should read first. */
  article_id?: Numeric;
  amount_precision?: Numeric | null;
  /** "floor"; anything else rounds up. */
  rounding_mode?: string;
  disabled?: boolean;
}

export const getPay = () =>
  ask<PayChannel[]>([{ currency: '', disabled: () => false }], '/api/pay/get_pay', {});

/** All that the member has ever deposited, in USD. */
export const getMoneyPayed = () =>
  ask<{ amount?: Numeric }>({}, '/api/pay/money_payed', undefined, { showToast: false });

/** The wallet is paid into when no account is named. `url` is where the member pays online. */
export const pay = (params: {
  /** In USD. */
  amount: string;
  id: Id;
  amount_currency: string;
  server_id?: Numeric;
  loginid?: Numeric;
  /** The uploaded receipt of a bank transfer. */
  certificate?: string;
}) => ask<{ url?: string }>({}, '/api/pay/pay', params, { showToast: false });

// Withdrawals

/** What the member can be paid in. */
export interface PayoutChannel {
  id: Id;
  title: string;
  /** "trc20" leads to a crypto wallet, "bank" to a bank. */
  type: string;
}

export const getPayOutChannels = () => ask<PayoutChannel[]>([], '/api/pay/pay_out_channle', {});

export interface WithdrawChannelRisk {
  /** Whether the member has a payout account of this kind. */
  bank_exist: boolean;
  /** Unix seconds until which nothing is paid out. */
  bank_time?: Numeric;
  withdraw_limit_type?: string;
  bind_type?: string;
  rule_limit_seconds?: Numeric;
  cooldown_seconds?: Numeric;
}

export const checkWithdrawChannelRisk = (params: { id: Id }) =>
  ask<WithdrawChannelRisk>({ bank_exist: false }, '/api/pay/withdraw_channel_risk_check', params);

/** The fee is shown while `show` is above 0. The wallet has an empty server. */
export const getPayOutFee = (params: { server_id: Numeric }) =>
  ask<{ fee?: Numeric; show?: Numeric }>({}, '/api/pay/pay_out_fee', params);

/** Checks the fund password. A locked one answers 10220 with the seconds left. */
export const checkFundPassword = (params: { password: string }) =>
  post('/api/pay/check_password', params, { showToast: false });

/** Where the member tells how to be paid. The wallet is meant when no account is named. */
export const getOutHtml = (params: { id: Id; from_loginid?: Numeric; from_server_id?: Numeric }) =>
  ask<{ url?: string; complete_url?: string }>({}, '/api/pay/get_out_html', params);

/** What the payout page has asked the member, kept once more under its own names. */
export interface WithdrawContent {
  channel_id: Id;
  qel_order_id: Id;
  sub_channel_name: string;
  /** In the currency of the account that the money leaves. */
  withdraw_amount: Numeric;
  bank_name: string;
  bank_no: string;
  receive_name: string;
  payout_currency: string;
  swift_code: string;
}

export interface WithdrawDraft {
  email: string;
  bankinfo: string;
  ifsc: string;
  swift_code: string;
  from_loginid: Numeric;
  from_server_id: Numeric;
  type: string;
  username: string;
  withdraw_content: WithdrawContent;
  id?: Id;
  bankname?: string;
  bankcardnum?: string;
  /** What the member is paid in. `amount` is in the account's currency. */
  currency?: string;
  amount?: Numeric;
  channel_id?: Id;
  channel?: string;
  withdraw_order_id?: Id;
  address?: string;
}

/** 10088: the holder's name is not the member's. */
export const withdraw = (params: { password: string } & WithdrawDraft, headers?: PassageHeaders) =>
  post('/api/pay/withdraw', params, { headers: { ...headers }, showToast: false });

// Payout accounts

/** A crypto wallet, a bank card or a wire account of the member. */
export interface WithdrawAccount {
  id: Id;
  /** Unix seconds. */
  created_at?: Numeric;
  /** The chain of a crypto wallet: "erc", "trc20" or "bsc". */
  type?: string;
  /** Of a crypto wallet, or of a wire account's bank. */
  address?: string;
  bank_name?: string;
  /** The holder. */
  username?: string;
  bank_card_no?: string;
  /** The SWIFT code. */
  ifsc?: string;
  remark?: string;
}

export const getBankList = () =>
  ask<Partial<Record<'Chain' | 'Bank' | 'Wirebank', WithdrawAccount[]>>>(
    { Chain: () => [], Bank: () => [], Wirebank: () => [] },
    '/api/member/bank_list',
  );

export const deleteWithdrawAccount = (params: { id: Id }) =>
  post('/api/member/delete_withdraw_list', params, { showToast: false });

/** "WIT" are wire accounts; "trc20" stands for the wallets of all chains. */
export type PayoutKind = 'trc20' | 'bank' | 'WIT';

/** For how long money stays in after a payout account has changed. */
export interface WithdrawLimitRule {
  /** Above 0: the rule is shown. */
  hit?: Numeric;
  bind_type?: string;
  withdraw_limit_type?: string;
  /** Unix seconds. */
  open_time?: Numeric;
  not_first_bind_limit_seconds?: Numeric;
  modify_bind_limit_seconds?: Numeric;
}

export const limitRulesApi = () =>
  ask<Partial<Record<PayoutKind, WithdrawLimitRule>> | null>(
    null,
    '/api/risk_withdraw/limit_rules',
    {},
  );

/** An empty `id` adds a wallet. */
export const bindWithdrawAddress = (
  params: { id: Id; address: string; type: string },
  headers?: PassageHeaders,
) =>
  askWhetherDone('/api/member/bind_withdraw_address', params, {
    headers: { ...headers },
    showToast: false,
  });

export const bindBank = (
  params: { id?: Id; username: string; bank_name: string; bank_card_no: string; ifsc: string },
  headers?: PassageHeaders,
) => post('/api/member/bind_bank', params, { headers: { ...headers }, showToast: false });

export const bindWireBank = (
  params: {
    id?: Id;
    wire_username: string;
    wire_bankname: string;
    wire_bankaccount: string;
    wire_swifcode: string;
    wire_address: string;
    wire_remark: string;
  },
  headers?: PassageHeaders,
) => post('/api/member/bind_wire_bank', params, { headers: { ...headers }, showToast: false });

/** The member's name as payout accounts should have it. */
export const getMemberNameConcat = () =>
  ask<{ name_concat?: string }>({}, '/api/member/member_name_concat', {});
