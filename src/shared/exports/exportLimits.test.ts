import {
  evaluateReportExportLimit,
  formatReportExportCount,
  getAdjustedExportCountText,
  getReportInclusiveDays,
  getReportListTotal,
  readExceededLimits,
} from './exportLimits';

test.each([
  ['2024-03-01', '2024-03-31', 31],
  ['2024-03-31 23:59:59', '2024-03-01 10:20:30', 31],
  ['2024-03-01', '2024-03-01', 1],
  ['', '2024-03-01', 0],
  ['2024-03-01', 'soon', 0],
])('from %j to %j are %d days', (start, end, days) => {
  expect(getReportInclusiveDays(start, end)).toBe(days);
});

test('counts have their unit, and none is shown for what is no count', () => {
  expect(formatReportExportCount('1234567')).toBe('1,234,567 条');
  expect(formatReportExportCount('abc')).toBe('');
  expect([0, null, undefined].map(getAdjustedExportCountText)).toEqual(['0 条', '', '']);
});

test.each([
  [{ data: { total: '1,200' }, total: 5 }, 1200],
  [{ data: { total: null } }, 0],
  [{ data: { total: 'many', total_data: { total: 7 } } }, 7],
  [{ data: [], total: 3 }, 3],
  [{ data: { list: [] } }, null],
])('the list %j has %j rows', (reply, total) => expect(getReportListTotal(reply)).toBe(total));

const refusal = (data: unknown, code = 500) => ({ code, message: 'No', data });
const withStatus = (data: unknown) => ({ message: 'No', response: { status: 500, data } });
const DEFAULTS = { maxTotal: 1000, maxExportDays: 0 };

test.each<[string, unknown, object | undefined]>([
  [
    'rows',
    refusal({ total: '0', max_total: '5,000', max_export_days: 'x' }),
    { exceeds: 'rows', total: 0, maxTotal: 5000, maxExportDays: 0 },
  ],
  [
    'days',
    refusal({ total: null, max_export_days: 31 }),
    { exceeds: 'days', maxTotal: 1000, maxExportDays: 31 },
  ],
  [
    'days, with an HTTP status',
    withStatus(refusal({ max_export_days: 31 })),
    { exceeds: 'days', maxTotal: 1000, maxExportDays: 31 },
  ],
  ['nothing', refusal({}), undefined],
  ['nothing, with an HTTP status', withStatus(refusal(null)), undefined],
  ['limits of another refusal', refusal({ total: 5 }, 422), undefined],
  ['a lost network', new Error('Network'), undefined],
])('a refusal that names %s', (_, failure, limits) => {
  expect(readExceededLimits(failure, DEFAULTS)).toEqual(limits);
});

test('the screen’s own day limit explains a refusal without one, but no trouble of the server', () => {
  const defaults = { ...DEFAULTS, maxExportDays: 360 };
  expect(readExceededLimits(refusal([]), defaults)).toMatchObject({ maxExportDays: 360 });
  expect(readExceededLimits(withStatus(refusal([])), defaults)).toBeUndefined();
});

test.each([
  [{ max_export_days: 31, max_total: 1000 }, '2024-03-31', 1000, { canExport: true }],
  [{ max_export_days: '31' }, '2024-04-01', 0, { days: 32, exceedsDays: true, canExport: false }],
  [{ max_total: 1000 }, '2024-04-01', 1001, { exceedsTotal: true, canExport: false }],
  [{ max_export_days: 0, max_total: 'x' }, '2025-03-01', 9e9, { canExport: true }],
  [{ max_total: 1000 }, '2024-03-01', 'many', { canExport: true }],
])('limits %j for an export up to %s with %j rows', (config, endDate, total, expected) => {
  const evaluated = { startDate: '2024-03-01', endDate, total, config };
  expect(evaluateReportExportLimit(evaluated)).toMatchObject(expected);
});
