import type { CountryBusinessPermission } from '../countryPermission';
import { ask } from '../http/ask';
import { post, type RequestOptions } from '../http/client';
import { inForm, type EmptyReply } from '../http/replyForm';
import { isRecord } from '../records';
import type {
  ClosedOrderRecord,
  MoneyChangeRecord,
  Numeric,
  OpenOrderRecord,
  PositionExit,
  SymbolInfo,
  SymbolRow,
  TradePermission,
} from '../trading/types';

import type { Page } from './shapes';

interface AccountQuery {
  exchange_name?: string;
  loginid: number | string | null;
}

/** An account as the reports and histories name it. */
interface ServerAccount {
  loginid: number | string;
  server_id: number | string;
}

// Symbols

/** A symbol category as the server names it; one of the two names is there. */
export interface SymbolTypeRecord {
  id: number;
  title?: string;
  type_name?: string;
}

export interface SymbolQuery extends AccountQuery {
  /** A category's type, "favorites" or, for all symbols, empty. None while no category is known. */
  type?: string;
  keyword: string;
  page: number;
  page_size?: number;
}

type SymbolPage = Page<Omit<SymbolRow, 'uuid'>>;

const NO_SYMBOLS: EmptyReply<SymbolPage> = {
  list: [{ id: 0, digits: () => 0, is_favorite: () => 0 }],
  total: 0,
};

export const getTradeTypeNoLoginApi = (params: Partial<AccountQuery>) =>
  ask<SymbolTypeRecord[]>([{ id: 0 }], '/api/symbol/type', params);

export const getTradeTypeApi = (params: Partial<AccountQuery>) =>
  ask<SymbolTypeRecord[]>([{ id: 0 }], '/api/trade/get_type_list', params);

export const getTradeSymbolNoLoginApi = (params: SymbolQuery) =>
  ask<SymbolPage>(NO_SYMBOLS, '/api/symbol/index', params);

export const getTradeAccountSymbolApi = (params: SymbolQuery & { pageSize?: number }) =>
  ask<SymbolPage>(NO_SYMBOLS, '/api/trade/symbol', params);

const NO_INFO: EmptyReply<SymbolInfo> = {
  symbol_id: 0,
  digits: () => 0,
  is_favorite: () => 0,
};

/** `symbol` holds the symbols joined by commas. Those that the server does not know are left out. */
export async function getTradeSymbolInfoApi(
  params: AccountQuery & { symbol: string },
  options?: RequestOptions,
) {
  const reply = await post('/api/trade/symbol_info', params, options);
  if (!isRecord(reply.data)) return { ...reply, data: null };
  const infos = Object.entries(reply.data).map(([symbol, info]) => [
    symbol,
    inForm(info, () => NO_INFO),
  ]);
  const known = infos.filter(([, info]) => info !== undefined);
  return { ...reply, data: Object.fromEntries(known) as Record<string, SymbolInfo> };
}

/** Toggles the favourite mark. */
export const getTradeSymbolFavoritesApi = (params: {
  symbol_id: number;
  login_id: number | string;
}) => post('/api/symbol/favorites', params);

// Charts

/** A candle as the server writes it, `t` in unix seconds. */
export interface CandleRecord {
  o: Numeric;
  h: Numeric;
  l: Numeric;
  c: Numeric;
  t: Numeric;
  v: Numeric;
}

export const getKLineChartApi = (
  params: AccountQuery & {
    symbol: string;
    /** Minutes of one candle. */
    date: number;
    start: number;
    /** 0 for the newest candles, else the unix second before which older ones are wanted. */
    end: number;
    count: number;
  },
) => ask<CandleRecord[]>([], '/api/kchart/chart', params);

export const getKLineChartRatioApi = () =>
  ask<{ sell: Numeric; buy: Numeric }>({}, '/api/trade/get_ratio');

// Orders

export interface PositionQuery extends AccountQuery {
  page: number;
  pageSize?: number;
  /** 1 open positions, 2 pending orders. */
  cmd: 1 | 2;
}

export const openPositionApi = (params: PositionQuery, options?: RequestOptions) =>
  ask<{ data: OpenOrderRecord[]; total: number }>(
    { data: [{ TICKET: 0, CMD: 0, DIGITS: () => 0 }], total: 0 },
    '/api/trade/order_position',
    params,
    options,
  );

interface ClosedOrderQuery extends ServerAccount {
  page: number;
  page_size: number;
}

/** With `is_group` one row per position, for MT5 accounts. */
export const orderCloseListApi = (params: ClosedOrderQuery & { is_group?: 1 }) =>
  ask<Page<ClosedOrderRecord>>(
    { list: [{ ticket: 0, cmd: 0, digits: () => 0 }], total: 0 },
    '/api/v2/trade/close_list',
    params,
  );

/** The exits of one MT5 position. */
export const orderCloseChildListApi = (params: ClosedOrderQuery & { position_id: number }) =>
  ask<Page<PositionExit>>(
    { list: [{ ticket: () => 0, order: () => 0, digits: () => 0 }], total: 0 },
    '/api/v2/trade/close_list',
    {
      ...params,
      is_group: 1,
    },
  );

/** Only what changes is sent; the caller tells of a failure. */
export const orderModifyApi = (
  params: AccountQuery & { ticket: number; tp?: Numeric; sl?: Numeric; price?: Numeric },
) => post('/api/trade/order_modify', params, { showToast: false });

export interface MoneyChangePage {
  data: MoneyChangeRecord[];
  next_cursor?: string | null;
  prev_cursor?: string | null;
  has_next?: boolean;
  page_size?: number;
}

export const NO_MONEY_CHANGES: EmptyReply<MoneyChangePage> = {
  data: [{ from_txt: '', to_txt: '' }],
  has_next: () => false,
  page_size: () => 0,
};

export const getMoneyChangeDetailApi = (
  params: ServerAccount & {
    page: number;
    page_size: number;
    search_member: string;
    /** 2 income, 1 expense. */
    from?: 1 | 2;
  },
) =>
  ask<MoneyChangePage>(NO_MONEY_CHANGES, '/api/v2/pay/money_change_detail_search_signal', params);

/** The one-time code with which the trading socket authorises. */
export const mtSafeCodeApi = (params: AccountQuery, options?: RequestOptions) =>
  ask<{ safe_code: string }>({}, '/api/trade/mt_safe_code', params, options);

// Reports

/** Unix seconds. */
interface Period {
  start_time: number | string;
  end_time: number | string;
}

export const getCloseSumApi = (params: Period & { server: string; loginid: number | string }) =>
  ask<{ profit_amount?: Numeric; swaps_amount?: Numeric; commission_amount?: Numeric }>(
    {},
    '/api/member/close_sum',
    params,
  );

export const getMyMtAnalysisReportApi = (params: ServerAccount) =>
  ask<Record<string, Numeric> | null>(() => ({}), '/api/report/my_mt_analysis_report', params);

/** "1" daily over 30 days, "2" hourly over 24 hours. */
type ReportType = '1' | '2';

export const getMyMtProfitReportApi = (
  /** Without a symbol all are counted. */
  params: ServerAccount & Period & { type: ReportType; symbol?: string },
) =>
  ask<{ dateh: Numeric; total_profit_amount: Numeric }[] | null>(
    () => [],
    '/api/report/my_mt_profit_report',
    params,
  );

export const getMyMtBalanceEquityReportApi = (
  params: ServerAccount & Period & { type: ReportType },
) =>
  ask<{ dateh: Numeric; balance_equity: Numeric }[] | null>(
    () => [],
    '/api/report/my_mt_equity_report',
    params,
  );

export const getMyMtSymbolListReportApi = (params: ServerAccount) =>
  ask<{ symbol: string }[] | null>(() => [], '/api/report/my_mt_symbol_list_report', params);

// Permissions

export const getCheckTradePermission = (params: ServerAccount, options?: RequestOptions) =>
  ask<TradePermission | TradePermission[] | null>(
    null,
    '/api/trade/check_permission',
    params,
    options,
  );

/** Without a body the server answers for all of the member's accounts, by server id, "_" and login. */
export const getCheckTradePermissionList = () =>
  ask<Record<string, TradePermission>>({}, '/api/trade/check_permission');

export const getCountryBusinessPermissionApi = () =>
  ask<CountryBusinessPermission>({}, '/api/member/country_business_permission');
