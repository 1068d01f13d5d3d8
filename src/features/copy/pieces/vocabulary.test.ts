import {
  getCopyTradingModes,
  getLevelText,
  getPeriodUnit,
  getReleaseStatus,
  getStatus,
  getTradeMode,
  getTradeModes,
} from './vocabulary';

test('names the products in the order of their tabs', () => {
  expect(getTradeModes().map(({ label }) => label)).toEqual([
    'Vuziz Eruz',
    'PAMM',
    'Standard MT4/5 Copy',
    'Cross Platform Copy Trading',
    'Dedicated PAMM',
    'Dedicated Copy Trading',
  ]);
  expect(getTradeMode('PAMM').value).toBe('PAMM');
  expect(getTradeMode('elsewhere').value).toBe('QEL');
});

test.each([
  [getStatus(2), 'Stopping', 2],
  [getStatus('2'), 'Stopping', 2],
  [getStatus(0), 'Ongoing', undefined],
  [getStatus(''), 'Ongoing', undefined],
  [getStatus(7), 'Ongoing', undefined],
  [getReleaseStatus(0), 'Pending', 0],
  [getReleaseStatus(-1), 'Cancelled', -1],
  [getReleaseStatus('0'), undefined, undefined],
])('a status of %p reads %s', (status, label, value) => {
  expect(status?.label).toBe(label);
  expect(status?.value).toBe(value);
});

test.each([
  [1, 'Level 1'],
  ['5', 'Level 5'],
  [6, '6 Level'],
])('level %p reads "%s"', (level, text) => {
  expect(getLevelText(level)).toBe(text);
});

test('settlements by the end of the month are no unit of time', () => {
  expect(['months', 'month_end'].map(getPeriodUnit)).toEqual(['month', 'Monthly (Last Week)']);
});

test('has a text for every point of the help', () => {
  const modes = getCopyTradingModes();
  expect(modes.map(({ title }) => title)).toEqual([
    'Vuziz Eruz - Platform Only, No MT Account Required',
    'Standard MT4/5 Copy - Platform MT Account Only',
    'Cross Platform Copy Trading - Any Broker MT Account',
    'PAMM',
  ]);
  for (const { details } of modes) {
    expect(details).toHaveLength(4);
    for (const { title, content } of details) {
      expect(`${title} ${content}`).not.toMatch(/copyTradingModes/);
    }
  }
  expect(modes[2]?.details[0]?.title).toBe('Profit Sharing Mode');
});
