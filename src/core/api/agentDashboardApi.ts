import { post } from '../http/client';
import type { Numeric } from '../trading/types';

import type { Id, TimeBound } from './shapes';

export interface IndexDataRequest {
  /** The card whose figures are asked for. */
  type: 'customer' | 'fund' | 'commission' | 'trade' | 'trade_volume' | 'commission_chart';
  /** The start of the local day. */
  today_start_time: number;
  start_time?: TimeBound;
  end_time?: TimeBound;
  data_level?: Id;
  server_id?: Id;
  currency?: string;
}

export const getIndexData = <Figures>(params: IndexDataRequest) =>
  post<Figures>('/api/agent/index_data', params);

export const index_active_members = <Day>(params: { today_start_time: number }) =>
  post<Day[]>('/api/agent/index_active_members', params);

export const getOpenMtServerList = () =>
  post<{ id: Id; mt_name: string; real: Id }[]>('/api/agent/open_mt_serverlist', {});

export interface WalletReportData {
  total_amount: Numeric;
  wallet_amount: Numeric;
  trade_amount: Numeric;
  social_amount: Numeric;
  pamm_amount: Numeric;
}

export const myRalletReport = (params: { start_date: TimeBound; end_date: TimeBound }) =>
  post<WalletReportData>('/api/report/my_wallet_report', params);
