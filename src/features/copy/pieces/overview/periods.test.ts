import dayjs from 'dayjs';

import { windowOf, type Period } from './periods';

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 4, 31, 15, 30) }));
afterEach(() => jest.useRealTimers());

test.each<[Period, string]>([
  ['7', '2026-05-24'],
  ['30', '2026-05-01'],
  // February has no 31st.
  ['90', '2026-02-28'],
  ['180', '2025-11-30'],
  ['365', '2025-05-31'],
])('%s days begin on %s', (period, start) => {
  const { start_time, end_time } = windowOf(period);
  const show = (time: number) => dayjs.unix(time).format('YYYY-MM-DD HH:mm:ss');
  expect([show(start_time), show(end_time)]).toEqual([`${start} 00:00:00`, '2026-05-31 23:59:59']);
});
