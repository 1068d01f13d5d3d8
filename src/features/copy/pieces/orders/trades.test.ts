import type { SignalClosedTrade } from '@/core/api/followSignalsApi';

import { commissionText, paddedLots, partsOf, shouldShowOrderStatistics } from './trades';

test.each([
  ['an order of MT4', undefined, 4, { way: undefined, hasResult: true, hasExit: true }],
  ['a deal that opens', 0, 5, { way: 'in', hasResult: false, hasExit: false }],
  ['a deal that closes', '1', '5', { way: 'out', hasResult: true, hasExit: true }],
  // A missing direction must not pass for 0.
  ['a deal of no direction', null, 5, { way: 'out', hasResult: false, hasExit: true }],
  [
    'a trade of an unknown server',
    0,
    undefined,
    { way: undefined, hasResult: false, hasExit: true },
  ],
])('shows of %s what there is', (_, entry, serverType, parts) => {
  expect(partsOf({ entry } as SignalClosedTrade, serverType)).toEqual(parts);
});

test('reads hundredths of a lot, and the word of the server on its sums', () => {
  expect([150, '7', '1,250', undefined, '--'].map(paddedLots)).toEqual([
    '1.50',
    '0.07',
    '12.50',
    '0.00',
    '--',
  ]);
  expect([2, '2', 1, 0, '', null, undefined].map(shouldShowOrderStatistics)).toEqual([
    true,
    true,
    ...Array<boolean>(5).fill(false),
  ]);
});

test.each([
  ['-1,234.50', '-1,234.50 USD', '-1,234.50 USD'],
  ['0.00', undefined, undefined],
  [undefined, undefined, '-'],
  ['n/a', '-- USD', '-- USD'],
])('a commission of %s reads %s, and %s in a copy', (amount, ofSignal, ofCopy) => {
  expect([false, true].map((isCopy) => commissionText(amount, 'USD', isCopy))).toEqual([
    ofSignal,
    ofCopy,
  ]);
});
