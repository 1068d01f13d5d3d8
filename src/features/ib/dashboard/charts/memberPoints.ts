import dayjs from 'dayjs';

import type { LinePoint } from '@/components/charts/lineOption';
import type { ActiveMemberBucket } from '@/core/api/agentDashboardApi';
import { toNumber } from '@/core/format/amount';

/** A day of UTC, as the axis and the points write it. */
export const utcDay = (time: number): string => new Date(time).toISOString().slice(0, 10);

/** A named day stands at its noon, which is the same day for everybody. One that is not told is left out. */
export const activeMemberPoints = (days: readonly ActiveMemberBucket[]): LinePoint[] =>
  days.flatMap(({ dayadd, dateh, members }) => {
    const noon = dayjs(`${dayadd?.trim().slice(0, 10)}T12:00:00Z`);
    const xValue = noon.isValid() ? noon.valueOf() : Number(dateh) * 1000;
    if (!xValue) return [];
    const label = noon.isValid() ? dayadd!.trim() : utcDay(xValue);
    return { label, tooltipDate: label, xValue, value: toNumber(members) };
  });
