import type { KycField } from '@/core/api/identityApi';

import { optionsOf, readChoices } from './choices';

const field = (extra: KycField['extra']): KycField => ({
  title: 'Purpose',
  field: 'purpose',
  type: 'checkbox',
  extra,
});
const [HEDGING, SAVINGS] = [{ value: 'Hedging, risk' }, { value: 'Savings' }];

test.each([
  ['in a list', [HEDGING, SAVINGS]],
  ['by number', { 1: HEDGING, 2: SAVINGS }],
])('choices that come %s are offered, and read back as they were saved', (_, extra) => {
  const item = field(extra);
  expect(optionsOf(item, []).map(({ value }) => value)).toEqual(['Hedging, risk', 'Savings']);
  expect(
    ['Hedging, risk', 'Savings,Income', ['Savings'], { 0: 'Savings' }, {}, [], '', null].map(
      (saved) => readChoices(saved, item),
    ),
  ).toEqual([['Hedging, risk'], ['Savings', 'Income'], ['Savings'], ['Savings'], [], [], [], []]);
});
