import { ask, askKeys, askValues } from '../http/ask';
import { post } from '../http/client';
import type { Numeric } from '../trading/types';

import type { ProfitShareRecord } from './profitShareRecord';
import type { Id, List, OptionalWindow, Page, PageQuery } from './shapes';
import type { InformationAudit } from './signalProfileApi';
import { withCurrency, type SmartCopySignal } from './smartCopySignalsApi';

// Own-platform signals as their publishers see them

/** Their callers tell of what goes wrong. */
const UNTOLD = { showToast: false };

/** What a signal has to come up to before everybody sees it. Times are seconds. */
export interface ListingCondition {
  min_in_amount?: Numeric;
  min_strategy_equity?: Numeric;
  /** The same in the signal's currency; these win. */
  min_in_amount_currency?: Numeric;
  min_strategy_equity_currency?: Numeric;
  /** Closed trades. */
  min_trade_nums?: Numeric;
  /** Since its publication. */
  min_strategy_life?: Numeric;
  /** The longest since its last trade. */
  min_trade_interval?: Numeric;
}

/** `total_trade_close_nums` counts closed trades here. */
export interface PublishedSmartCopySignal
  extends
    SmartCopySignal,
    Pick<ListingCondition, 'min_in_amount_currency' | 'min_strategy_equity_currency'> {
  signal_id?: Id;
  strategy_id?: Id;
  reject_content?: string;
  information_audit?: InformationAudit | null;

  /** The account that carries it. */
  mt_type?: string;
  account_type?: string;
  real_loginid?: Id;
  mt_server_id?: Id;
  /** With this id the account can be made the current one. */
  ext_id?: Id;

  /** The net value comes under either. */
  balance_equity?: Numeric;
  strategy_equity?: Numeric;
  trade_last_time?: Numeric;
  /** The most that followers may put in, all together. */
  maxmum_deposit_currency?: Numeric;
  /** Below this net value nobody can start a copy. */
  min_vaild_currency?: Numeric;
}

/** Dollars, whatever the currencies of the signals. */
export interface ReleaseSummary {
  strategy_equity?: Numeric;
  copy_equity?: Numeric;
  total_copy_amount?: Numeric;
  total_copy_count?: Numeric;
  total_performace_fee?: Numeric;
}

export interface PublishedSmartCopySignals extends Page<PublishedSmartCopySignal> {
  /** For every row. */
  condition?: ListingCondition;
  /** The days and times within which a signal may be edited, with a comma between. */
  config?: { qel_edit_rate?: Numeric };
  summary?: ReleaseSummary;
}

/** `status` is 999 for what is published or under review, 2 for archived signals. */
export async function getPublishedQelSignals(params: PageQuery & { status: 999 | 2 }) {
  const reply = await ask<PublishedSmartCopySignals>(
    {
      list: [{ invite_config: [], total_trade_symbol: [] }],
      total: 0,
      condition: () => ({}),
      config: () => ({}),
      summary: () => ({}),
    },
    '/api/follow1/my_pub_list',
    params,
  );
  return { ...reply, data: { ...reply.data, list: reply.data.list.map(withCurrency) } };
}

/** 1 counts what is published or under review, 2 what is archived. */
export const getPublishedQelCounts = () =>
  ask<Partial<Record<'count_status_1' | 'count_status_2', Numeric>>>(
    {},
    '/api/follow1/my_pub_status_count',
  );

/** With open positions a signal can't be archived. */
export const getQelHasPositions = (params: { uuid: Id }) =>
  ask<{ is_position: boolean }>({ is_position: false }, '/api/follow1/my_pub_is_position', params);

export const archiveQelSignal = (params: { uuid: Id }) =>
  post('/api/follow1/my_pub_close', params, UNTOLD);

export interface QelSettlements extends List<ProfitShareRecord> {
  summary?: Pick<ProfitShareRecord, 'performace_fee' | 'copy_earn' | 'share_fee' | 'invite_fee'>;
}

/** Of all copies of a signal; one copy comes again with each period. An empty `m_status` is all. */
export const getQelSettlements = (
  params: PageQuery & OptionalWindow & { uuid: Id; m_status: Numeric },
) =>
  ask<QelSettlements>(
    { list: [], summary: () => ({}) },
    '/api/follow1/strategy_settle_list',
    params,
  );

// Publishing and editing

export interface SignalServer {
  id: Id;
  name: string;
}

/** What the accounts of a server can be. */
export interface SignalAccountChoices {
  account_type_list: string[];
  leverage_list: string[];
}

export const getQelServers = () => askValues<SignalServer>([], '/api/follow1/mt_server_list', {});

export const getQelAccountChoices = (params: { server_id: number }) =>
  ask<SignalAccountChoices>(
    { account_type_list: [], leverage_list: [] },
    '/api/follow1/account_type_list',
    params,
  );

/** The units of settlement periods: "days", "months" … */
export const getSettleTypeList = () => askKeys('/api/v2/follow1/settle_type_list');

export const getPeriodConfig = () => post('/api/follow1/period_config');

/** What everybody reads of a signal, and what becomes of the fee. Rates are percent. */
interface SignalTerms {
  name: string;
  description: string;
  profile_photo: string;
  /** 1 social, 0 private. */
  is_overt: 0 | 1;
  /** 2 when a text went without its review. */
  check_content_result: 1 | 2;
  share1_value: number;
  share2_value: number;
  commission_value: readonly { level: string; value: number }[];
}

export interface NewQelSignal extends SignalTerms {
  mt_server_id: number;
  account_type: string;
  max_leverage: number;
  currency_symbol: string;
  minimum_deposit: number;
  performace_fee: number;
  /** Go together. */
  settle_interval_type?: string;
  settle_interval_value?: number;
}

/** Answers the new account that carries the signal. */
export const publishQelSignal = (signal: NewQelSignal) =>
  ask<{ loginid: Id; mt_server_id: Id }>({}, '/api/follow1/publish', signal, UNTOLD);

/** The rates stay as they are, whatever is sent. */
export const editQelSignal = (params: SignalTerms & { uuid: Id }) =>
  post('/api/follow1/edit_my_pub', params, UNTOLD);
