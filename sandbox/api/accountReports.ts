import { Decimal } from 'decimal.js';

import type * as api from '../../src/core/api/tradeApi';
import { createFlows } from '../book/flows';
import type { Deal } from '../book/records';
import { DAY } from '../market/clock';
import { forMember, type Family } from '../reply';

const HOUR = DAY / 24;

const total = (deals: Deal[], figure: 'lots' | 'profit' | 'interest' | 'commission'): number =>
  Decimal.sum(0, ...deals.map((deal) => deal[figure])).toNumber();

/** The starts of the days or full hours of a period, in milliseconds. */
function stepsOf(body: { start_time: unknown; end_time: unknown }, step: number): number[] {
  const start = Number(body.start_time) * 1000;
  // A day begins when the member's does, which the period tells.
  const first = step === DAY ? start : Math.floor(start / step) * step;
  const count = Math.ceil((Number(body.end_time) * 1000 - first) / step);
  return Array.from({ length: count }, (_, index) => first + index * step);
}

/** The trading report of one account, in the account's currency. */
export const createAccountReportHandlers: Family = ({ book, market }) => ({
  '/api/report/my_mt_analysis_report': forMember<typeof api.getMyMtAnalysisReportApi>(
    ({ member, body }) => {
      const account = book.findAccount(member, body);
      const { BALANCE, CREDIT, EQUITY } = market.figuresOf(account);
      const { deals, incoming, outgoing, sum } = createFlows(book, [account]);
      return {
        balance_amount: BALANCE.toFixed(2),
        balance_equity: EQUITY.toFixed(2),
        total_credit: CREDIT.toFixed(2),
        total_volume_nums: total(deals, 'lots'),
        total_trade_nums: deals.length,
        total_trade_commission: total(deals, 'commission'),
        total_trade_swaps: total(deals, 'interest'),
        total_profit_amount: total(deals, 'profit').toFixed(2),
        total_in_amount: sum(incoming, 'to', account.currency).toFixed(2),
        total_out_amount: sum(outgoing, 'from', account.currency).toFixed(2),
        total_in_amount_nums: incoming.length,
        total_out_amount_nums: outgoing.length,
        currency: account.currency,
      };
    },
  ),

  /** What open positions were worth in the past is not kept; the last point is the present. */
  '/api/report/my_mt_equity_report': forMember<typeof api.getMyMtBalanceEquityReportApi>(
    ({ member, body }) => {
      const account = book.findAccount(member, body);
      return stepsOf(body, DAY).map((time, index, { length }) => {
        const past = book.balanceOf(account, time + DAY) + book.creditOf(account, time + DAY);
        const equity = index === length - 1 ? market.figuresOf(account).EQUITY : past;
        return { dateh: time / 1000, balance_equity: equity.toFixed(2) };
      });
    },
  ),

  '/api/report/my_mt_profit_report': forMember<typeof api.getMyMtProfitReportApi>(
    ({ member, body }) => {
      const flows = createFlows(book, [book.findAccount(member, body)], body);
      const deals = flows.deals.filter(({ symbol }) => !body.symbol || symbol === body.symbol);
      if (deals.length === 0) return [];
      const step = body.type === '2' ? HOUR : DAY;
      return stepsOf(body, step).map((time) => {
        const own = deals.filter(({ closedAt }) => closedAt >= time && closedAt < time + step);
        return { dateh: time / 1000, total_profit_amount: total(own, 'profit').toFixed(2) };
      });
    },
  ),

  '/api/report/my_mt_symbol_list_report': forMember<typeof api.getMyMtSymbolListReportApi>(
    ({ member, body }) => {
      const { deals } = createFlows(book, [book.findAccount(member, body)]);
      return [...new Set(deals.map(({ symbol }) => symbol))].sort().map((symbol) => ({ symbol }));
    },
  ),
});
