import dayjs from 'dayjs';

import type { TimeWindow } from '@/core/api/shapes';
import { getAlignedRangePastFuture } from '@/core/format/date';
import type { Numeric } from '@/core/trading/types';

/** The net value of so many days, with the day before them: from the product's first day on. */
export function netValueWindow(days: number, createdAt: Numeric = 0): TimeWindow {
  const { start_time, end_time } = getAlignedRangePastFuture(days);
  const firstDay = Number(createdAt) > 0 ? dayjs.unix(Number(createdAt)).startOf('day').unix() : 0;
  const start = dayjs.unix(Math.max(start_time, firstDay)).subtract(1, 'day');
  return { start_time: start.unix(), end_time };
}

interface DrawdownDay {
  /** Unix seconds. */
  dateh: number;
  max_drawdown?: Numeric;
}

/** As many days as are asked for, the newest ones; before the first that is known there was no loss. */
export function lastDrawdowns(known: readonly DrawdownDay[], days: number) {
  const newest = known.slice(-days);
  const first = newest[0] ? dayjs.unix(newest[0].dateh) : dayjs().add(1, 'day');
  const missing = Array.from({ length: days - newest.length }, (_, index) => ({
    dateh: first.subtract(days - newest.length - index, 'day').unix(),
    max_drawdown: 0,
  }));
  return [...missing, ...newest].map(({ dateh, max_drawdown }) => ({
    name: dayjs.unix(dateh).format('MM-DD'),
    value: Number(max_drawdown) || 0,
  }));
}
