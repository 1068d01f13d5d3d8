import type { ProxyReportRow } from '@/core/api/ibReportsApi';

import { netDepositText } from './netDeposit';
import {
  buildProxyReportExportParams,
  buildProxyReportListParams,
  NO_PROXY_FILTER,
} from './proxyReportParams';
import { PROXY_VOLUME_SEGMENTS, volumeText } from './volumes';

test.each([
  ['123.45', '23.5', '99.95'],
  [100, 250, '-150'],
  ['50.25', '50.25', '0.00'],
  ['1,000.5', 0, '1000.5'],
  [0.3, 0.1, '0.2'],
  ['1,5', 0, '--'],
  [undefined, 5, '--'],
])('of %j paid in and %j paid out stays %s', (deposit, withdrawal, net) => {
  expect(netDepositText(deposit, withdrawal)).toBe(net);
});

test('a volume of nothing is a figure, one that is missing is none', () => {
  const row = { total_volume_nums: 0, total_usd_amount: 0, total_usd_amount_usc: '0.31' };
  const texts = PROXY_VOLUME_SEGMENTS.slice(1, 3).map(({ rows }) =>
    rows.map((volume) => volumeText(row as unknown as ProxyReportRow, volume, ' lots')),
  );
  expect(texts).toEqual([
    ['0 lots / 0', '-- / 0.31', '-- / --'],
    ['--', '--', '--'],
  ]);
});

test('a text finds customers or those below somebody; the file is of what the list shows', () => {
  const filter = { ...NO_PROXY_FILTER, search_type: 'parent', text: '११०१ ' } as const;
  expect(buildProxyReportExportParams(filter)).toEqual({
    search_between: 3,
    parent_keywords: '1101',
  });
  const days = { start_time: '2026-05-01', end_time: '2026-05-31' };
  expect(buildProxyReportListParams({ ...filter, ...days })).toEqual({
    search_between: 3,
    keyword: '',
    parent_keywords: '1101',
    start_date: '2026-05-01',
    end_date: '2026-05-31',
    start_time: new Date(2026, 4, 1).getTime() / 1000,
    end_time: new Date(2026, 5, 1).getTime() / 1000 - 1,
  });
});
