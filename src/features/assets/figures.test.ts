import dayjs from 'dayjs';

import { netInflow } from './pandect/FundStatistics';
import { computedFigures } from './report/reportFigures';
import { calculateDateRange, lastMonthToToday, type PeriodName } from './trading/period';

afterEach(() => jest.useRealTimers());

const seconds = (day: string, clock: string) => new Date(`${day}T${clock}`).getTime() / 1000;

test.each<[string, PeriodName, string, string]>([
  ['2024-05-15', 'last_week', '2024-05-05', '2024-05-11'],
  ['2024-05-12', 'last_week', '2024-05-05', '2024-05-11'],
  ['2024-03-01', 'yesterday', '2024-02-29', '2024-02-29'],
  ['2024-02-10', 'this_month', '2024-02-01', '2024-02-29'],
  ['2024-03-31', 'last_month', '2024-02-01', '2024-02-29'],
])('on %s, %s lasts from %s to %s', (today, period, first, last) => {
  expect(calculateDateRange(period, dayjs(today))).toEqual({
    start_time: seconds(first, '00:00:00'),
    end_time: seconds(last, '23:59:59'),
  });
});

test('a month ago from the last day of a long month is the last day of a short one', () => {
  jest.useFakeTimers({ now: new Date('2024-03-31T14:35:00') });
  expect(lastMonthToToday().start_time).toBe(seconds('2024-02-29', '00:00:00'));
});

test('sums are exact, and nothing is made of what is no number', () => {
  const report = {
    total_profit_amount: '10.005',
    total_trade_commission: -1,
    total_trade_swaps: 0,
  };
  expect(computedFigures(report).totalProfit).toBe('9.01');
  expect(computedFigures({ total_profit_amount: 'n/a' }).totalProfit).toBe('0');
  const payments = { total_in_amount: '100', total_out_amount: '40.5', total_in_amount_nums: 2 };
  expect(computedFigures(payments)).toMatchObject({ netDeposit: '59.50', payments: '2' });
  expect(netInflow({ depoist: '100.10', withdraw: '100.1' })).toBe('0.00');
  expect(netInflow({ depoist: 50, withdraw: 80.456 })).toBe('-30.45');
  expect(netInflow({ depoist: '1,234.50', withdraw: null! })).toBe('1,234.50');
  expect(netInflow({ depoist: '1,234.50', withdraw: 'n/a' })).toBe('--');
});
