import dayjs from 'dayjs';

import { convertDateRangeToTimestamps } from '@/core/format/date';

import type { Days } from '../pieces/dateRules';

/** The bounds of days in unix seconds; `missing` stands for one that is open. */
export function boundsOf<Missing>({ start, end }: Days, missing: Missing) {
  const { startTimestamp, endTimestamp } = convertDateRangeToTimestamps(start, end);
  return {
    start_time: start ? startTimestamp : missing,
    end_time: end ? endTimestamp : missing,
  };
}

/** The phone's midnight, from which the server counts what is new today. */
export const todayStart = (): number => dayjs().startOf('day').unix();
