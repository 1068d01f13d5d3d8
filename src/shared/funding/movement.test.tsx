import { fireEvent, render, screen } from '@testing-library/react-native';
import { useRef } from 'react';

import { i18n } from '@/core/i18n';
import type { MoneyChangeRecord } from '@/core/trading/types';
import { readScreen } from '@/testing/screenReader';
import { TestRoot } from '@/testing/TestRoot';

import { MovementCard } from './MovementCard';
import { MovementDetails, MovementFacts, type MovementDetailsRef } from './MovementDetails';
import { describeMovement, type MovementScope } from './movementTexts';

const record: MoneyChangeRecord = {
  id: 1,
  type_id: 77,
  type_txt_trans: 'Transfer',
  status: 'finish',
  status_trans: 'Completed',
  direction: 0,
  from_txt: 'MT5-100-live',
  to_txt: 'Wallet-9',
  from_member_id: 9,
  to_member_id: '0',
  from_nickname: 'Ann',
  to_nickname: 'Admin',
  from_member_desc: 'You',
  to_member_desc: 'Company',
  from_currency: 'USD',
  to_currency: 'USC',
  from_amount_change: '-1123.5',
  to_amount_change: 112350,
  from_amount_old: '2123.50',
  to_amount_old: 0,
  from_amount_new: '1000.00',
  to_amount_new: 0,
  create_time: 1741950000,
  update_time: 1741950600,
  memo: 'By hand',
};

const describeFor = (scope: MovementScope, changes: Partial<MoneyChangeRecord>) =>
  describeMovement(
    { ...record, ...changes },
    { scope, memberId: '9', t: i18n.getFixedT('en', ['assetsPandect', 'common']) },
  );

test.each<[string, Partial<MoneyChangeRecord>, string, string]>([
  ['leaves', {}, '-$ 1,123.5', '$ 1,000.00'],
  ['leaves, told as text', { direction: '0' as never }, '-$ 1,123.5', '$ 1,000.00'],
  ['comes', { direction: 1 }, '+¢ 112,350', '-'],
  ['comes, unsaid', { direction: undefined as never }, '+¢ 112,350', '-'],
  ['comes in an unknown currency', { direction: 1, to_currency: 'XXX' }, '+ 112,350', '-'],
])('money that %s', (_, changes, amount, balance) => {
  expect(describeFor('member', changes)).toMatchObject({ amount, balance });
});

test.each<[MovementScope, Partial<MoneyChangeRecord>, string[]]>([
  ['member', {}, ['You', 'Ann', 'Company', 'Platform']],
  ['account', {}, ['Self', 'Ann', 'External', 'Admin']],
  ['account', { from_nickname: '', to_nickname: '' }, ['Self', 'Self', 'External', '-']],
  [
    'account',
    { from_member_id: null, from_nickname: '' },
    ['External', 'External', 'External', 'Admin'],
  ],
])('the sides of a movement of the %s with %j', (scope, changes, names) => {
  const { from, to } = describeFor(scope, changes);
  expect([from.flow, from.name, to.flow, to.name]).toEqual(names);
});

function Movement({ scope }: { scope: MovementScope }) {
  const details = useRef<MovementDetailsRef>(null);
  return (
    <>
      <MovementCard record={record} scope={scope} onPress={(one) => details.current?.open(one)} />
      <MovementDetails ref={details} scope={scope} />
    </>
  );
}

test.each<[MovementScope, number]>([
  ['member', 1],
  ['account', 0],
])('a press on the card of the %s opens the details, with %d remark', (scope, remarks) => {
  render(<Movement scope={scope} />, { wrapper: TestRoot });
  fireEvent.press(screen.getByRole('button', { name: /MT5｜100-live/ }));
  screen.getByText('#77');
  screen.getByText('2,123.50 USD');
  screen.getByText('112,350 USC');
  expect(screen.queryAllByText('By hand')).toHaveLength(remarks);
});

test('in the details of a movement each figure stands under its own label', () => {
  const figures = {
    from_amount_old: 11,
    from_amount_new: 12,
    exchange_rate_value: 13,
    to_amount_change: 14,
    to_amount_old: 15,
    to_amount_new: 16,
    create_time: 1_741_950_000,
    update_time: 1_742_036_400,
  };
  render(<MovementFacts record={{ ...record, ...figures }} scope="member" />, {
    wrapper: TestRoot,
  });
  const told = readScreen().join(', ');
  for (const text of [
    'From Balance Before, 11 USD, From Balance After, 12 USD, Exchange Rate, 13',
    'Amount In, 14 USC, To Balance Before, 15 USC, To Balance After, 16 USC',
    'Created At, 2025-03-14',
    'Audited At, 2025-03-15',
  ]) {
    expect(told).toContain(text);
  }
});
