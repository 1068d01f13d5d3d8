import { ask } from '../http/ask';
import { post, type ApiEnvelope } from '../http/client';
import type { EmptyReply } from '../http/replyForm';
import { isRecord } from '../records';
import type { Numeric } from '../trading/types';

import type { Id, TimeBound } from './shapes';

type Figures<Name extends string> = Record<Name, Numeric>;
type Span = 'total' | 'today' | 'yesterday';

/** Customers: all of them, the brokers and the others, as the server spells these. */
export type CustomerFigures = Figures<`${'' | 'ib_' | 'direcr_'}${
  | 'total_members'
  | 'today_new_members'
  | 'yesterday_new_members'
  | 'self_members'
  | 'indirect_members'}`>;

/** Rebates in dollars: all of them, and those of trading, copies and managed accounts; `new` is today. */
export type CommissionFigures =
  Figures<`${'total' | 'new' | 'yesterday'}_${'' | 'sale_' | 'follow_' | 'pamm_'}commission`>;

/** Volumes in lots, amounts in millions of dollars. */
export type TradeFigures = Figures<`${Span}_trade_${'volume' | 'amount'}`> &
  Figures<`${'' | 'today_' | 'yesterday_'}${'mt' | 'follow' | 'pamm'}_trade_${'volume' | 'amount'}`>;

/** Dollars; `surplus` is what has stayed of the deposits. */
export type FundFigures = Figures<`${Span}_${'deposit' | 'surplus' | 'withdraw' | 'transfer'}`> &
  Figures<'first_deposit' | 'first_deposit_members'>;

export interface CommissionDay {
  /** Unix seconds; some servers give milliseconds or a text. */
  date_start?: Numeric | null;
  direct_commission_amount: Numeric;
  other_commission_amount: Numeric;
}

/** What each card of the dashboard asks for. */
export interface IndexData {
  customer: CustomerFigures;
  commission: CommissionFigures;
  trade: TradeFigures;
  /** Lots by symbol. A symbol is there, too, when its volume is null. */
  trade_volume: { trade_symbol_volume: Record<string, Numeric | null> };
  commission_chart: CommissionDay[];
  fund: FundFigures;
}

export interface IndexDataRequest<Type extends keyof IndexData = keyof IndexData> {
  type: Type;
  /** The start of the local day. */
  today_start_time: number;
  start_time?: TimeBound;
  end_time?: TimeBound;
  /** 1 the broker with everybody below, 2 the broker alone. */
  data_level?: Id;
  server_id?: Id;
  currency?: string;
}

type Figured = Exclude<keyof IndexData, 'trade_volume'>;

const NO_FIGURES: { [Type in Figured]: EmptyReply<IndexData[Type]> } = {
  customer: {},
  commission: {},
  trade: {},
  commission_chart: [],
  fund: {},
};

export const getIndexData = <Type extends Figured>(params: IndexDataRequest<Type>) =>
  ask<IndexData[Type]>(NO_FIGURES[params.type], '/api/agent/index_data', params);

/** Lots by symbol, as the server writes them. */
export async function getSymbolVolumes(
  params: Omit<IndexDataRequest, 'type'>,
): Promise<ApiEnvelope<Record<string, unknown>>> {
  const reply = await post('/api/agent/index_data', { type: 'trade_volume', ...params });
  const volumes = isRecord(reply.data) && reply.data.trade_symbol_volume;
  return { ...reply, data: isRecord(volumes) ? volumes : {} };
}

/** How many customers were active on a day. */
export interface ActiveMemberBucket {
  /** "YYYY-MM-DD". */
  dayadd?: string;
  /** Unix seconds. */
  dateh: Numeric;
  members?: Numeric;
}

export const index_active_members = (params: { today_start_time: number }) =>
  ask<ActiveMemberBucket[]>([], '/api/agent/index_active_members', params);

export const getOpenMtServerList = () =>
  ask<{ id: Id; mt_name: string; real: Id }[]>([], '/api/agent/open_mt_serverlist', {});

export interface WalletReportData {
  total_amount: Numeric;
  wallet_amount: Numeric;
  trade_amount: Numeric;
  social_amount: Numeric;
  pamm_amount: Numeric;
}

export const myRalletReport = (params: { start_date: TimeBound; end_date: TimeBound }) =>
  ask<WalletReportData>({}, '/api/report/my_wallet_report', params);
