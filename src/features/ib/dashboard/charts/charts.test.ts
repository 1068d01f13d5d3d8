import dayjs from 'dayjs';

import type { CommissionDay } from '@/core/api/agentDashboardApi';
import type { Numeric } from '@/core/trading/types';

import { activeMemberPoints } from './memberPoints';
import { daysOfPeriod, rebatePoints } from './rebatePoints';
import { sharesOf } from './shares';

test.each([
  [{ A: 1, B: '1', C: 1 }, 'A 33.33, B 33.33, C 33.34'],
  [{ A: 1, B: 7, C: 'none' }, 'B 87.50, A 12.50, C 0.00'],
  [{ A: 0, B: '0.00' }, 'A 0, B 0'],
  [undefined, ''],
])('the volumes %j are the shares %s', (volumes, shares) => {
  const written = sharesOf(volumes).map(({ label, percentage }) => `${label} ${percentage}`);
  expect(written.join(', ')).toBe(shares);
});

test('a week has all its days, however the server writes them', () => {
  const days = daysOfPeriod('1', dayjs('2024-03-06'));
  expect(days).toEqual({ start: '2024-03-04', end: '2024-03-10' });
  const at = (day: string) => dayjs(`${day}T08:00:00`);
  const bucket = (
    date_start: CommissionDay['date_start'],
    direct_commission_amount: Numeric,
    other_commission_amount: Numeric,
  ) => ({ date_start, direct_commission_amount, other_commission_amount });
  const reply = [
    bucket(at('2024-03-04').unix(), '1.5', 0),
    bucket(at('2024-03-05').valueOf(), 0, 2),
    bucket('2024-03-10', 'none', 3),
    bucket(null, 9, 9),
  ];
  const written = rebatePoints('1', days, reply).map(
    ({ label, direct, indirect }) => `${label}: ${direct} ${indirect}`,
  );
  expect(written).toEqual([
    '03-04: 1.5 0',
    '03-05: 0 2',
    '03-06: 0 0',
    '03-07: 0 0',
    '03-08: 0 0',
    '03-09: 0 0',
    '03-10: 0 3',
  ]);
  expect(rebatePoints('0', days, reply).map(({ label }) => label)).toEqual([
    '03-04',
    '03-05',
    '-',
    '-',
  ]);
});

test('a named day stands at its noon in UTC, another where its seconds are', () => {
  const dateh = Date.UTC(2026, 2, 4, 23) / 1000;
  expect(
    activeMemberPoints([
      { dayadd: ' 2026-03-05 ', dateh, members: 3 },
      { dayadd: ' ', dateh },
    ]),
  ).toMatchObject([
    { label: '2026-03-05', xValue: Date.UTC(2026, 2, 5, 12), value: 3 },
    { label: '2026-03-04', xValue: dateh * 1000, value: 0 },
  ]);
});
