import type { PublishedPammRecord } from '@/core/api/pammManagerApi';

import { productMoneyOf } from '../productMoney';

import { checkProduct, NEW_PRODUCT, toNewProduct } from './productForm';
import {
  auditsOf,
  getPammPublishDetailActionState,
  hasActions,
  shouldShowPammPublishDetailRecords,
} from './products';
import { sharesOf } from './shares';

const product = (rest: Partial<PublishedPammRecord>): PublishedPammRecord => ({
  uuid: 'P1',
  ...rest,
});

test.each([
  ['ongoing', '1', [true, true, true]],
  ['closed', 2, [false, false, true]],
  ['rejected', -2, [true, false, false]],
  ['under review', 100, [false, false, false]],
])('what a manager can do with a product that is %s', (_, signal_search_status, expected) => {
  const one = product({ signal_search_status });
  const { modifyDisabled, closeDisabled } = getPammPublishDetailActionState(one);
  expect([!modifyDisabled, !closeDisabled, shouldShowPammPublishDetailRecords(one)]).toEqual(
    expected,
  );
});

test.each([
  [{ signal_search_status: 1 }, true],
  [{ signal_search_status: 1, status: '2' }, false],
  [{ signal_search_status: 2 }, false],
])('%j can be changed: %j', (state, expected) => expect(hasActions(product(state))).toBe(expected));

test('a change is announced on a live product alone', () => {
  const information_audit = { audit_status: 1, submit_scenario: 2 };
  const labels = [1, 2].map((signal_search_status) =>
    auditsOf(product({ signal_search_status, information_audit })).map(({ labelKey }) => labelKey),
  );
  expect(labels).toEqual([['informationAudit.labels.updatePending'], []]);
});

test('money counts on the side of the product', () => {
  const sides = {
    from_money: 1,
    from_money_currency: 'EUR',
    to_money: 2,
    to_money_currency: 'USD',
  };
  const currencies = [1, 5, 10, 15, 20, 25].map(
    (apply_type) => productMoneyOf({ apply_type, ...sides }).currency,
  );
  expect(currencies).toEqual(['USD', 'USD', 'EUR', 'EUR', 'EUR', 'EUR']);
});

test('an edit sends the shares of others back at their own levels', () => {
  expect(sharesOf(product({}))).toEqual({});
  expect(sharesOf(product({ invite_config: { 1: { level: 1, value: 8 } } }))).toEqual({});
  expect(
    sharesOf(
      product({
        share1_value: '10',
        invite_config: [
          { level: 1, value: 8 },
          { level: 3, value: 4 },
          { value: '' },
          { value: '2.5' },
        ],
      }),
    ),
  ).toEqual({
    share1_value: 10,
    share2_value: 0,
    commission_value: [
      { level: '1', value: 8 },
      { level: '3', value: 4 },
      { level: '4', value: 2.5 },
    ],
  });
});

test('fees are read with a comma, and the one for management can be left out', () => {
  const messages = {
    name: 'name',
    desc: 'desc',
    photo: 'photo',
    performanceFee: 'fee',
    cycle: 'cycle',
    performanceRange: '1-50',
    managementRange: '0-100',
  };
  expect(
    checkProduct({ ...NEW_PRODUCT, performanceFee: '0,5', managementFee: '101' }, messages),
  ).toEqual({
    name: 'name',
    desc: 'desc',
    photo: 'photo',
    cycle: 'cycle',
    performanceFee: '1-50',
    managementFee: '0-100',
  });
  const account = {
    mt_server_id: 1,
    account_type: 'STD',
    max_leverage: 100,
    currency_symbol: 'USD',
  };
  expect(
    toNewProduct(account, { ...NEW_PRODUCT, performanceFee: '12,5', share1: '9' }, 1),
  ).toMatchObject({
    performace_fee: 12.5,
    management_fee: 0,
    share1_value: 0,
    commission_value: [],
  });
});
