import { post } from '../http/client';
import type { Numeric } from '../trading/types';

import type { Id, List, Page, PageQuery, TimeBound } from './shapes';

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

export type MaterialKind =
  'banners_filters' | 'landings_filters' | 'videos_filters' | 'gifs_filters' | 'logos_filters';

interface Option {
  value: Id;
  label: string;
}

export const initPromoSearch = (params: object, kind: MaterialKind) =>
  post<{ activitys: Option[]; sizes: Option[]; langs: Option[] }>(
    `/api/promo/search/${kind}`,
    params,
  );

export const getMaterialList = <Row>(
  params: PageQuery & { activity_type: Id; size: Id; lang: Id },
  kind: MaterialKind,
) => post<Page<Row>>(`/api/promo/material/${kind}`, params);

/** The variants of one material, bare or in a `list`. */
export const getItemListApi = <Item>(params: { uuid: string }) =>
  post<Item[] | List<Item>>('/api/promo/item_list', params);

export const myLinkApi = (params: { type: 'partner' }) =>
  post<{ platform: Option[]; hosts: { label: string }[]; code: string }>(
    '/api/partner/my_link',
    params,
  );

export interface WalletReportData {
  total_amount: Numeric;
  wallet_amount: Numeric;
  trade_amount: Numeric;
  social_amount: Numeric;
  pamm_amount: Numeric;
}

export const myRalletReport = (params: { start_date: TimeBound; end_date: TimeBound }) =>
  post<WalletReportData>('/api/report/my_wallet_report', params);
