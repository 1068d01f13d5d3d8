import { getMinimumDepositRange } from './minimumDeposit';
import { checkRatios, filterInviteRate, NO_RATIOS, removeInviterLevel, toShares } from './ratios';

const MESSAGES = { total: 'total', range: 'range', oneShare: 'one', missing: 'missing' };
const sharers = { hasSharers: true };
const inviters = { hasInviters: true };

test.each([
  ['nobody has a share', { share1: '70', invite0: '' }, {}],
  ['sharers without one', sharers, { share2: 'one' }],
  ['one level is enough', { ...sharers, share2: '50' }, {}],
  ['outside', { ...sharers, share1: '0.5', share2: '51' }, { share1: 'range', share2: 'range' }],
  ['a comma is a point', { ...sharers, share1: '12,5' }, {}],
  ['no number', { ...sharers, share1: '.' }, { share1: 'range' }],
  [
    'inviters take whole percent',
    { ...inviters, levels: 2, invite0: '2.5', invite1: '2' },
    { invite0: 'range' },
  ],
  ['each inviter', { ...inviters, levels: 2, invite0: '8' }, { invite1: 'missing' }],
  [
    'too much in all',
    { ...sharers, ...inviters, share1: '50', share2: '50', invite0: '1' },
    { share1: 'total', share2: 'total', invite0: 'total' },
  ],
])('shares: %s', (_, ratios, errors) => {
  expect(checkRatios({ ...NO_RATIOS, ...ratios }, MESSAGES)).toEqual(errors);
});

test('a level without a share can stand below one that has it, where the product allows it', () => {
  const gap = { ...NO_RATIOS, ...inviters, levels: 3, invite0: '10', invite1: '', invite2: '5' };
  const open = { ...gap, levels: 4, invite3: '' };
  const check = (ratios: typeof gap, allowsGaps: boolean) =>
    checkRatios(ratios, MESSAGES, { allowsGaps });
  expect([check(gap, true), check(gap, false)]).toEqual([{}, { invite1: 'missing' }]);
  expect(check(open, true)).toEqual({ invite3: 'missing' });
  expect(toShares(gap).commission_value).toEqual([
    { level: '1', value: 10 },
    { level: '3', value: 5 },
  ]);
});

test('the levels above a removed one move up', () => {
  const ratios = { ...NO_RATIOS, ...inviters, levels: 3, invite0: '5', invite1: '3', invite2: '1' };
  expect(removeInviterLevel(ratios, 1)).toEqual({ levels: 2, invite0: '5', invite1: '1' });
});

test.each([
  ['007', '7'],
  ['0', ''],
  ['75', '50'],
  ['-1x2', '12'],
  ['٢٥', '25'],
  ['12.5', '12.5'],
])('typed as the share of an inviter, %s is %s', (typed, shown) => {
  expect(filterInviteRate(typed)).toBe(shown);
});

test.each([
  ['USC', { min: 1000, max: 100_000 }],
  ['usc', { min: 10, max: 1000 }],
])('the least deposit in %s', (currency, range) => {
  expect(getMinimumDepositRange({ min: 10, max: 1000 }, currency)).toEqual(range);
  expect(getMinimumDepositRange(undefined, currency)).toBeUndefined();
});
