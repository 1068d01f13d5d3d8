import type * as api from '../../../src/core/api/smartCopySignalsApi';
import { createRecord, dateOf, daysOf, type Period } from '../../copying/figures';
import { DAY } from '../../market/clock';
import { forAnyone, type Family } from '../../reply';
import { periodOf } from '../follow/context';

import { findSignal } from './context';

/** The calendar months of a period. They begin when the member's days do, which the start tells. */
function monthsOf({ start, end }: Period): Period[] {
  const midnight = start % DAY;
  const offset = midnight > DAY / 2 ? DAY - midnight : -midnight;
  const first = new Date(start + offset);
  const startOf = (month: number) =>
    Date.UTC(first.getUTCFullYear(), first.getUTCMonth() + month) - offset;
  const months: Period[] = [];
  // The end is an hour later when the clocks were put back meanwhile.
  while (startOf(months.length) < end - DAY / 12) {
    months.push({ start: startOf(months.length), end: startOf(months.length + 1) });
  }
  return months;
}

/** How a signal has done. */
export const createSmartChartHandlers: Family = ({ book, market, smartCopying }) => {
  const recordOf = (body: { uuid: unknown }) =>
    createRecord(book, findSignal(smartCopying(), body.uuid).account);

  return {
    '/api/follow1/day_earning': forAnyone<typeof api.getQelCopyDayEarning>(({ body }) =>
      recordOf(body).curve(periodOf(body)),
    ),

    /** What open positions were worth in the past is not kept; the last point is the present. */
    '/api/follow1/day_equity': forAnyone<typeof api.getQelCopyDayNetValue>(({ body }) => {
      const { account, createdAt } = findSignal(smartCopying(), body.uuid);
      return daysOf(periodOf(body))
        .filter(({ end }) => end > createdAt)
        .map((day) => ({
          dateh: dateOf(day),
          equity: (day.end > Date.now()
            ? market.figuresOf(account).EQUITY
            : book.balanceOf(account, day.end - 1)
          ).toFixed(2),
        }));
    }),

    '/api/follow1/month_earning': forAnyone<typeof api.getQelCopyMonthEarning>(({ body }) => {
      const { rateIn } = recordOf(body);
      return monthsOf(periodOf(body)).map((month) => ({
        dateh: dateOf(month),
        earning_rate: rateIn(month),
      }));
    }),

    '/api/follow1/month_risk_level': forAnyone<typeof api.getQelCopyMonthRiskLevel>(({ body }) => {
      const { riskIn } = recordOf(body);
      return monthsOf(periodOf(body)).map((month) => ({
        dateh: dateOf(month),
        risk_level: riskIn(month),
      }));
    }),
  };
};
