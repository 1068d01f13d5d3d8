import type { FollowApi } from '../../../src/core/api/followApi';
import type { Account, Deal } from '../../book/records';
import { ALL_TIME, createRecord, dateOf, daysOf, sumOf } from '../../copying/figures';
import { nameOn } from '../../copying/symbols';
import { DAY } from '../../market/clock';
import { forAnyone } from '../../reply';

import { findSignal, periodOf, type FollowHandlers } from './context';

/** What the bars of a long period stand for. */
const MONTH = 30 * DAY;

/** What an account has traded most of. */
export function symbolsOf(account: Account, deals: Deal[]) {
  const all = sumOf(deals, ({ lots }) => lots);
  return [...new Set(deals.map(({ symbol }) => symbol))].map((symbol) => {
    const own = deals.filter((deal) => deal.symbol === symbol);
    const volume = sumOf(own, ({ lots }) => lots);
    return {
      symbol: nameOn(account, symbol),
      percentage: volume.div(all).times(100).toDecimalPlaces(2).toNumber(),
      volume: volume.toNumber(),
    };
  });
}

/** How a signal has traded. */
export const createChartHandlers: FollowHandlers = ({ book, market, copying }, family) => {
  const find = (body: { signal_id: unknown }) => {
    const { account } = findSignal(copying(), body.signal_id);
    return { account, record: createRecord(book, account) };
  };

  return {
    [`/api/${family}/daily_earning`]: forAnyone<FollowApi['getSignalSourceEarning']>(({ body }) =>
      find(body).record.curve(periodOf(body)),
    ),

    [`/api/${family}/daily_profit_list`]: forAnyone<FollowApi['getSignalSourceDailyEarning']>(
      ({ body }) => {
        const { record } = find(body);
        return daysOf(periodOf(body)).map((day) => ({
          dateh: dateOf(day),
          trade_profit: record.profitIn(day),
        }));
      },
    ),

    [`/api/${family}/daily_trade_usd`]: forAnyone<FollowApi['getDailyTradeUsd']>(({ body }) => {
      const { record } = find(body);
      return daysOf(periodOf(body), body.type === 2 ? MONTH : DAY).map((part) => ({
        dateh: dateOf(part),
        trade_usd_amount: sumOf(record.dealsIn(part), market.worthOf)
          .div(1e6)
          .toDecimalPlaces(4)
          .toNumber(),
      }));
    }),

    [`/api/${family}/trade_symbol_percentage`]: forAnyone<FollowApi['getSignalSourceHistoryTrade']>(
      ({ body }) => {
        const { account, record } = find(body);
        return symbolsOf(account, record.dealsIn(ALL_TIME));
      },
    ),
  };
};
