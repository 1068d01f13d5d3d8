import { checkSignal, NEW_SIGNAL, presetCurrency, toNewSignal } from './signalForm';

const ACCOUNT = {
  mt_server_id: 3,
  account_type: 'STD',
  max_leverage: 100,
  currency_symbol: 'USC',
};

const FILLED = {
  ...NEW_SIGNAL,
  name: 'Tea Time',
  desc: 'Gold at five.',
  photo: 'https://pictures.example/1.png',
  minimumDeposit: '1000',
  fee: '12,5',
  periodUnit: 'months',
};

test.each([
  ['STD', ['USD', 'USC'], 'USC'],
  ['STD', ['USD'], 'USD'],
  ['STP', ['EUR'], 'USD'],
  ['ECN', ['USC', 'USD'], 'USD'],
  ['ECN', ['USC'], 'USC'],
  ['PRO', ['EUR', 'USD'], undefined],
])('%s accounts with %j begin with %s', (type, offered, currency) => {
  expect(presetCurrency(type, offered)).toBe(currency);
});

test.each<[Partial<typeof FILLED>, string, object]>([
  [{}, 'USC', {}],
  [{}, 'USD', {}],
  [{ minimumDeposit: '999' }, 'USC', { minimumDeposit: 'depositRange' }],
  [{ minimumDeposit: '10001' }, 'USD', { minimumDeposit: 'depositRange' }],
  [{ minimumDeposit: '', fee: '' }, 'USD', { minimumDeposit: 'minimumDeposit', fee: 'fee' }],
  [{ fee: '50.01' }, 'USD', { fee: 'feeRange' }],
  [{ periodUnit: '' }, 'USD', { periodLength: 'periodLength' }],
  [{ periodLength: '0' }, 'USD', { periodLength: 'periodLength' }],
  [{ photo: '' }, 'USD', { photo: 'photo' }],
  [{ name: ' ' }, 'USD', { name: 'name' }],
])('finds in %j of a signal in %s what is wrong', (part, currency, found) => {
  const names = ['name', 'desc', 'photo', 'minimumDeposit', 'fee', 'periodLength'] as const;
  const messages = Object.fromEntries(
    [...names, 'depositRange', 'feeRange'].map((name) => [name, name]),
  ) as Parameters<typeof checkSignal>[2];
  expect(checkSignal({ ...FILLED, ...part }, currency, messages)).toEqual(found);
});

test('sends no shares of those who get none, and counts the levels of inviters from 1', () => {
  const shares = { share1: '10', share2: '', levels: 2, invite0: '8', invite1: '4' };
  expect(toNewSignal(ACCOUNT, { ...FILLED, ...shares }, 1)).toMatchObject({
    ...ACCOUNT,
    minimum_deposit: 1000,
    performace_fee: 12.5,
    settle_interval_type: 'months',
    settle_interval_value: 1,
    share1_value: 0,
    share2_value: 0,
    commission_value: [],
  });
  const shared = { ...FILLED, ...shares, hasSharers: true, hasInviters: true };
  expect(toNewSignal(ACCOUNT, shared, 2)).toMatchObject({
    share1_value: 10,
    share2_value: 0,
    commission_value: [
      { level: '1', value: 8 },
      { level: '2', value: 4 },
    ],
    check_content_result: 2,
  });
});
