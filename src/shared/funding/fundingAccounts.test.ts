import { chooseAccount, toOptions, type AccountChoice } from './fundingAccounts';

const account = { ver: 5, currency: 'USD', balance: 10, available: 10 };
const listed = {
  mt: [
    { ...account, login: 7001, server_id: 101, server_name: 'Live 1' },
    { ...account, login: 7001, server_id: 103, server_name: 'Live 2', ver: 4 },
    { ...account, login: 1001, server_id: 101, mt_type: 'MT4' },
  ],
  wallet: { id: '1001', amount: 2500, currency: 'USD' },
};
const options = toOptions(listed);

test('every account has a row of its own, and the wallet comes last', () => {
  expect(new Set(options.map(({ value }) => value)).size).toBe(4);
  expect(options.map(({ label }) => label)).toEqual(['7001 Live 1', '7001 Live 2', '1001', '1001']);
  expect(options[0]).toMatchObject({ type: 'MT5', mt_type: 'MT5', exchange_name: 'Live 1' });
  expect(options[2]).toMatchObject({ type: 'MT5', mt_type: 'MT4' });
  expect(options[3]).toMatchObject({
    type: 'wallet',
    login: 1001,
    label: '1001',
    subLabel: '2,500   USD',
    available: 2500,
  });
  expect(toOptions({ mt: [] })).toEqual([]);
});

const [first, second, third, wallet] = options.map(({ value }) => value);

test.each<[string, AccountChoice, string | undefined, (string | undefined)[]?]>([
  ['the first one is there at once', {}, first],
  ['unless the member shall choose', { noAutoSelect: true }, undefined],
  ['or unless it cannot be chosen', {}, second, [first]],
  ['a picked one stays', { picked: third }, third],
  ['a picked one that is barred meanwhile makes way', { picked: third }, first, [third]],
  ['if there is another', { picked: third }, third, [first, second, third, wallet]],
  ['a picked one that is gone leaves none', { picked: '9_9' }, undefined],
  ['an emptied field stays empty', { picked: null }, undefined],
  ['of one login the server decides', { wanted: { value: '7001', server_id: '103' } }, second],
  ['without a server it is the wallet', { wanted: { value: '1001' } }, wallet],
  ['if the number is its', { wanted: { value: 7001 } }, first],
  ['one that is not on offer is none', { wanted: { value: 7001, server_id: 9 } }, undefined],
  ['no number is no wish', { wanted: { value: 'undefined' } }, first],
])('%s', (_, choice, expected, barred = []) => {
  const shown = options.map((option) => ({ ...option, disabled: barred.includes(option.value) }));
  expect(chooseAccount(shown, choice)?.value).toBe(expected);
});
