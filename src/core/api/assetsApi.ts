import { ask } from '../http/ask';
import type { Numeric } from '../trading/types';

import { NO_MONEY_CHANGES, type MoneyChangePage } from './tradeApi';

/** Unix seconds. Two empty texts, or two zeros, set no limit. */
export interface ReportPeriod {
  start_time: Numeric;
  end_time: Numeric;
}

/** A trading account, the wallet by its member, or with empty texts all accounts. */
export type AccountFilter =
  | { loginid: Numeric; server_id: Numeric; search_member?: '' }
  | { loginid?: undefined; server_id?: undefined; search_member: Numeric };

// All that the member has

/** The member's money by where it lies. */
export interface WalletReport {
  total_amount?: Numeric;
  total_currency?: string;
  wallet_amount?: Numeric;
  wallet_currency?: string;
  trade_amount?: Numeric;
  trade_currency?: string;
  social_amount?: Numeric;
  social_currency?: string;
  pamm_amount?: Numeric;
  pamm_currency?: string;
}

export const getMyWalletReport = () =>
  ask<WalletReport | null>(() => ({}), '/api/report/my_wallet_report');

/** In dollars. */
export interface WalletEquityReport {
  total_amount?: Numeric;
  /** What the member's copies are worth. */
  total_equity_usd?: Numeric;
  wallet_amount?: Numeric;
}

export const getMyWalletEquityReport = () =>
  ask<WalletEquityReport | null>(() => ({}), '/api/report/my_wallet_equity_report', { type: 1 });

/** Dollars, which may come as "$1,980.50". */
export const getMainAccount = () =>
  ask<{ main_account: { total?: Numeric } }>({ main_account: {} }, '/api/exchange/new_my_account');

/** In USD, and spelled as the server does. */
export interface FundsReport {
  depoist?: Numeric;
  withdraw?: Numeric;
  forword?: Numeric;
}

export const getMyFundsReport = (params: ReportPeriod & AccountFilter) =>
  ask<FundsReport | null>(() => ({}), '/api/report/my_funds_report', params);

/** What a keyword is looked for in. */
export type KeywordField = 'source_order_no' | 'login' | 'source_user_name' | 'source_email';

/** All accounts' movements of money, by cursor. */
export const searchMoneyChanges = (
  params: ReportPeriod &
    AccountFilter &
    Partial<Record<KeywordField, string>> & {
      page_size: number;
      next_cursor: string | null;
      prev_cursor: null;
      /** Ids joined by commas; empty for all types. */
      type: string;
      /** 2 income, 1 expense. */
      from: 1 | 2;
    },
) =>
  ask<MoneyChangePage>(NO_MONEY_CHANGES, '/api/v2/pay/money_change_detail_search_signal', params);

// The live trading accounts together, in USD

export interface MtServer {
  id: Numeric;
  mt_version_name: string;
  /** 1 live, 0 demo. */
  real: Numeric;
}

export const getMtServers = () => ask<MtServer[] | null>(() => [], '/api/exchange/serverlist', {});

/** An empty server stands for all. */
export const getMyMtDirectInoutReport = (params: ReportPeriod & { server_id: Numeric }) =>
  ask<{ direct_net?: Numeric; direct_in?: Numeric; direct_out?: Numeric } | null>(
    () => ({}),
    '/api/report/my_mt_direct_inout_report',
    params,
  );

/** What was traded on MT4 and on MT5, in millions. */
export const getMyMtUsdAmountSumReport = (params: ReportPeriod) =>
  ask<{ ver: Numeric; total_usd_amount: Numeric }[] | null>(
    () => [],
    '/api/report/my_mt_usd_amount_sum_report',
    params,
  );

/** The balance of all accounts, day by day. */
export const getMyMtSumReport = (params: ReportPeriod & { type: 1 }) =>
  ask<{ time: Numeric; balance_amount_usd: Numeric }[] | null>(
    () => [],
    '/api/report/my_mt_sum_report',
    params,
  );

export const getMyAccountBalances = () =>
  ask<{ mt_type: string; loginid: Numeric; balance_usd: Numeric }[] | null>(
    () => [],
    '/api/exchange/opt_my_account_balance',
    {},
  );
