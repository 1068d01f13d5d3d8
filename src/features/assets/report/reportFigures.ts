import { Decimal } from 'decimal.js';

import { addAmounts } from '@/core/format/amount';
import type { Numeric } from '@/core/trading/types';

import { netOf, NOT_LOADED } from '../figures';

/** How an account has done, in its own currency. */
export type AnalysisReport = Partial<Record<string, Numeric>>;

const inCents = (sum: Decimal | undefined): string | undefined =>
  sum?.toFixed(2, Decimal.ROUND_HALF_UP);

/** Those that the server leaves to the app. */
export function computedFigures(report: AnalysisReport | undefined) {
  if (!report) return { totalProfit: NOT_LOADED, netDeposit: NOT_LOADED, payments: NOT_LOADED };
  const { total_profit_amount, total_trade_commission, total_trade_swaps } = report;
  const { total_in_amount, total_out_amount, total_in_amount_nums, total_out_amount_nums } = report;
  const profits = [total_profit_amount, total_trade_commission, total_trade_swaps];
  const payments = addAmounts(total_out_amount_nums || 0, total_in_amount_nums || 0);
  return {
    totalProfit: inCents(addAmounts(...profits.map((part) => part || 0))) ?? '0',
    netDeposit: inCents(netOf(total_in_amount, total_out_amount)) ?? '0.00',
    payments: payments?.toFixed() ?? NOT_LOADED,
  };
}
