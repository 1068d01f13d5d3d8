import { Decimal } from 'decimal.js';

import type { SmartCopySignal } from '../../src/core/api/smartCopySignalsApi';
import { SELL_BUY } from '../../src/core/trading/constants';
import type { Deal } from '../book/records';
import { netOf, sumOf } from '../copying/figures';
import { DAY } from '../market/clock';

/** What was earned in each part of the time in which anything was. */
function profitsBy(deals: Deal[], length: number): Decimal[] {
  const partOf = ({ closedAt }: Deal): number => Math.floor(closedAt / length);
  return [...new Set(deals.map(partOf))].map((part) =>
    sumOf(
      deals.filter((deal) => partOf(deal) === part),
      netOf,
    ),
  );
}

/** The longest run of deals that are alike. */
function longestRun(deals: Deal[], isAlike: (deal: Deal) => boolean): number {
  let run = 0;
  return Math.max(0, ...deals.map((deal) => (run = isAlike(deal) ? run + 1 : 0)));
}

/** How somebody has traded since a time. The deals are in the order of their closing. */
export function statisticsOf(deals: Deal[], since: number) {
  const isGain = (deal: Deal): boolean => netOf(deal).gt(0);
  const gains = deals.filter(isGain);
  const losses = deals.filter((deal) => !isGain(deal));
  const days = profitsBy(deals, DAY);
  const weeks = profitsBy(deals, 7 * DAY);
  const held = sumOf(deals, ({ openedAt, closedAt }) => closedAt - openedAt);
  const weeksPassed = Math.max(1, (Date.now() - since) / (7 * DAY));
  const bought = deals.filter(({ cmd }) => cmd === SELL_BUY.BUY).length;
  return {
    total_net_profit: sumOf(deals, netOf).toFixed(2),
    day_max_gain_amount: Decimal.max(0, ...days).toFixed(2),
    day_max_loss_amount: Decimal.min(0, ...days).toFixed(2),
    total_gain_amount: sumOf(gains, netOf).toFixed(2),
    total_loss_amount: sumOf(losses, netOf).toFixed(2),
    total_trade_nums: deals.length,
    trade_num_percent_week: Number((deals.length / weeksPassed).toFixed(2)),
    trade_postion_second: Math.round(held.div(Math.max(1, deals.length) * 1000).toNumber()),
    total_continue_gain_nums: longestRun(deals, isGain),
    total_continue_loss_nums: longestRun(deals, (deal) => !isGain(deal)),
    total_gain_nums: gains.length,
    total_loss_nums: losses.length,
    total_trade_open_nums: bought,
    total_trade_close_nums: deals.length - bought,
    week_gain_nums: weeks.filter((profit) => profit.gt(0)).length,
    week_loss_nums: weeks.filter((profit) => profit.lt(0)).length,
  } satisfies Partial<SmartCopySignal>;
}
