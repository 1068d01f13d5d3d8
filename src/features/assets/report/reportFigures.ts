import { Decimal } from 'decimal.js';

import type { Numeric } from '@/core/trading/types';

import { NOT_LOADED } from '../figures';

/** How an account has done, in its own currency. */
export type AnalysisReport = Partial<Record<string, Numeric>>;

/** The exact sum with two decimals. Missing terms count 0, and no sum is made of anything else. */
function sum(terms: (Numeric | Decimal | undefined)[], otherwise: string): string {
  try {
    return Decimal.sum(...terms.map((term) => term || 0))
      .toDecimalPlaces(2, Decimal.ROUND_HALF_UP)
      .toFixed(2);
  } catch {
    return otherwise;
  }
}

/** Those that the server leaves to the app. */
export function computedFigures(report: AnalysisReport | undefined) {
  if (!report) return { totalProfit: NOT_LOADED, netDeposit: NOT_LOADED, payments: NOT_LOADED };
  const { total_profit_amount, total_trade_commission, total_trade_swaps } = report;
  const { total_in_amount, total_out_amount, total_in_amount_nums, total_out_amount_nums } = report;
  const out = String(total_out_amount || 0);
  return {
    totalProfit: sum([total_profit_amount, total_trade_commission, total_trade_swaps], '0'),
    netDeposit: sum([total_in_amount, out.startsWith('-') ? out.slice(1) : `-${out}`], '0.00'),
    payments: String(Number(total_out_amount_nums || 0) + Number(total_in_amount_nums || 0)),
  };
}
