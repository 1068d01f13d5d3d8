import dayjs from 'dayjs';

import { buildDefaultTradeReportFilters, buildTradeReportParams } from './tradeReportParams';

const today = dayjs('2024-03-15');
const start = (day: string) => dayjs(day).startOf('day').unix();
const end = (day: string) => dayjs(day).endOf('day').unix();

test.each([
  ['the month of closed trades', 'stopOrder', {}, { start_time: start('2024-03-01') }],
  ['31 days of positions', 'position', {}, { start_time: start('2024-02-14') }],
  [
    'an account or order',
    'position',
    { search_type: 'accountOrder', search_text: '۵٠१ ' },
    { start_time: start('2024-02-14'), loginid: '501' },
  ],
  [
    'what narrows them further',
    'stopOrder',
    {
      search_text: ' ',
      cmd: '0',
      search_between: '0',
      symbol: ['EURUSD'],
      openDays: { start: '2023-12-31', end: '2024-01-01' },
    },
    {
      start_time: start('2024-03-01'),
      cmd: 0,
      search_between: 0,
      symbol: ['EURUSD'],
      open_start: start('2023-12-31'),
      open_end: end('2024-01-01'),
    },
  ],
] as const)('asks for %s', (_, orderType, chosen, asked) => {
  const filters = { ...buildDefaultTradeReportFilters(orderType, '', today), ...chosen };
  expect(buildTradeReportParams(4, filters)).toEqual({
    server: '4',
    search_between: 3,
    end_time: end('2024-03-15'),
    ...asked,
  });
});
