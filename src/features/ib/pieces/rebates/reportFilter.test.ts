import type { CountryData } from '@/core/types';

import { buildCommissionReportParams, firstReportFilter } from './reportFilter';

test.each(['register', 'trade'] as const)('days of %s are sent as theirs alone', (time_type) => {
  const filter = {
    ...firstReportFilter(),
    keyword: ' ann ',
    country: { name: 'Malta' } as CountryData,
    time_type,
    days: { start: '2026-05-01', end: '2026-05-31' },
  };
  const name = { register: 'open', trade: 'trade' }[time_type];
  expect(buildCommissionReportParams(filter)).toEqual({
    keyword: 'ann',
    country: 'Malta',
    [`${name}_start`]: new Date(2026, 4, 1).getTime() / 1000,
    [`${name}_end`]: new Date(2026, 5, 1).getTime() / 1000 - 1,
  });
});
