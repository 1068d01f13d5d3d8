import type { SymbolInfo } from '@/core/trading/types';

import { addLots, firstLots, lotLimits, quickLots, slideLots } from './lots';

const limits = { min: '0.01', max: 100, step: '0.01' };

test('lots grow by whole steps, up to the most that can be opened', () => {
  expect([quickLots('0.01'), quickLots(1)]).toEqual([
    [0.05, 0.5, 5],
    [5, 50, 500],
  ]);
  expect(addLots('', 0.05, limits)).toBe(0.05);
  expect(addLots(0.1, 0.2, limits)).toBe(0.3);
  expect(addLots(99.9, 5, limits)).toBe(100);
});

test('a symbol that names no limits can be traded within the usual ones', () => {
  const usual = lotLimits({ symbol: 'EURUSD', max_volume: '1,000' } as SymbolInfo);
  expect([usual, firstLots(usual)]).toEqual([{ min: 0.01, max: 1000, step: 0.01 }, 0.01]);
  const none = { symbol: 'EURUSD', min_volume: '', max_volume: 0, step_volume: '0' } as SymbolInfo;
  expect(lotLimits(none)).toEqual({ min: 0.01, max: 100, step: 0.01 });
});

test.each([
  [33.3349, limits, 33.33],
  [0.26, { min: 0.25, max: 10, step: 0.25 }, 0.25],
  [0.1, { min: 0.1, max: 10, step: 0.25 }, 0.1],
  [1.2341, { min: 0.001, max: 10, step: 0.001 }, 1.23],
])('a slider at %s gives %j lots', (point, limits, lots) => {
  expect(slideLots(point, limits)).toBe(lots);
});
