import type {
  ClientDetails,
  DailyCommissionRecord,
  ReferredClient,
} from '@/core/api/memberReferralApi';

import { clientFigures, clientLines } from './clientTexts';
import { commissionLines } from './commissionLines';
import { columnText, commissionText, millionsText, quantityText, toFourDecimals } from './figures';

const key = ((name: string) => name) as never;
const valuesOf = (lines: { title?: string; value?: unknown }[]) =>
  Object.fromEntries(lines.map(({ title, value }) => [title, value]));

test.each([
  [toFourDecimals(12.345678), '12.3457'],
  [toFourDecimals('1234.10'), '1234.1'],
  [toFourDecimals(1.00005), '1.0001'],
  [toFourDecimals(0.0000001), '0'],
  [toFourDecimals(null), '0'],
  [toFourDecimals('--'), '--'],
  [millionsText(0.123456), '0.1235'],
  [millionsText(0), '--'],
  [millionsText('1,234.56789'), '1234.5679'],
  [quantityText('1,234.50'), '1,234.50'],
  [columnText(0, 2), '--'],
  [columnText('0.5', 4), '0.5000'],
  [commissionText(3), '3.00'],
  [commissionText('1.005'), '1.01'],
  [commissionText('1,5'), '--'],
])('writes a figure as %s', (text, expected) => expect(text).toBe(expected));

test('an opened client tells what is known of them', () => {
  const client: ReferredClient = {
    id: 7,
    realname: null,
    nickname: '',
    country: null,
    parent_user: null,
    sale_commission: null,
    total_volume_nums: '1234.5',
    total_usd_amount: 0,
    kyc_status: '9',
    create_time: null,
  };
  expect(valuesOf(clientLines(client, key))).toEqual({
    nickname: '--',
    country: '--',
    parentInfo: '--',
    tradeVolume: '1,234.5',
    tradeVolumeUsd: '--',
    kycStatus: 'verified',
    regTime: '--',
  });

  const details: ClientDetails = { ...client, level: 1, total_number: null };
  expect(clientFigures(details, key).map(({ value }) => value)).toEqual(['1,234.5 / --', '--']);
});

test.each<[Partial<DailyCommissionRecord>, Record<string, string>]>([
  [
    { level_name: 0, status: 1 },
    { rebateType: 'internalCommission', status: 'success' },
  ],
  [
    { level_name: 1, status: 0 },
    { rebateType: 'externalCommission', status: '--' },
  ],
  [{ level_name: 2 }, { rebateType: 'referralRebate' }],
  [{ mt_trade: undefined }, { tradeType: '--', openPrice: '--', openTime: '--' }],
  [
    { mt_trade: { cmd: 1, price: '1.10', price_position: 0, time_position: 0 } },
    { tradeType: 'sell', openPrice: '1.10', closePrice: '--', openTime: '--' },
  ],
])('a record with %j tells %j', (given, told) => {
  const record = { formula: '1 × 6', ...given } as DailyCommissionRecord;
  expect(valuesOf(commissionLines(record, key))).toMatchObject(told);
});
