import { i18n } from '@/core/i18n';
import type { FundingAccountOption } from '@/shared/funding/fundingAccounts';

import { checkTransfer, type TransferForm } from './transferRules';

const t = i18n.getFixedT('en', 'transfer');
const account = (value: string) =>
  ({ value, login: 7, available: '100.10', currency: 'USD' }) as FundingAccountOption;

const GOOD: TransferForm = {
  tab: '1',
  source: account('101_7'),
  target: account('103_7'),
  toaccount: '8',
  toemail: 'a@demo.example',
  amount: '100.1',
  password: '123456',
};

test.each<[string, Partial<TransferForm>, Record<string, string>]>([
  ['another server with the same login', {}, {}],
  ['all there is', { amount: '100.10' }, {}],
  ['no source', { source: undefined }, { source: 'Please select from account' }],
  ['no target', { target: undefined }, { targetAccountId: 'Please select to account' }],
  [
    'the source as its target',
    { target: account('101_7') },
    { targetAccountId: 'To account cannot be the same as from account' },
  ],
  ['fields of the other tab', { toaccount: '', toemail: '' }, {}],
  ['a target of the other tab', { tab: '2', target: undefined }, {}],
  ['no receiver', { tab: '2', toaccount: '' }, { toaccount: 'To account cannot be empty' }],
  ['no address', { tab: '2', toemail: '' }, { toemail: 'To member email cannot be empty' }],
  [
    'half an address',
    { tab: '2', toemail: 'A@DEMO.E' },
    { toemail: 'Please enter a valid email address' },
  ],
  ['no amount', { amount: '' }, { amount: 'Please enter transfer amount' }],
  ['nothing', { amount: '0' }, { amount: 'Transfer amount must be greater than 0' }],
  ['too much', { amount: '100.11' }, { amount: 'Insufficient balance' }],
  ['no password', { password: '' }, { password: 'Please enter fund password' }],
  ['a short one', { password: '1' }, { password: 'Fund password cannot be less than 6 digits' }],
])('%s', (_, change, errors) => {
  expect(checkTransfer({ ...GOOD, ...change }, t)).toEqual(errors);
});
