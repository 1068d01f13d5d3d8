/*
 * Checks the copy form without rendering: what it starts with, which fields it objects to and what
 * it sends to the server. settingsOf starts a form, lays the fields of a case over it and converts
 * the result, so a case names only what it changes. A running copy is also taken the whole way
 * round, from the server's values into the form and back.
 */
import type { FollowAccount } from '@/core/api/accountApi';

import {
  checkCopyForm,
  runningAccount,
  startCopyForm,
  toCopySettings,
  type CopyForm,
} from './copyForm';

const signal = { signal_id: 7, fee_type: 1 };
const account = { server_name: 'Live 1', loginid: 8001, mt_type: 'MT5' } as FollowAccount;
const offered = ['EURUSD', 'XAUUSD'];
/**
 * Only the keys matter here: checkCopyForm picks entries by field and does not look at the texts.
 */
const texts = {
  account: '',
  symbols: '',
  subscription: '',
  times: '',
  takeProfit: '',
  stopLoss: '',
  agrees: '',
};

const settingsOf = (form: Partial<CopyForm>, isEdit = false) =>
  toCopySettings(
    { ...startCopyForm(signal, isEdit), ...form },
    {
      isEdit,
      account,
      offered,
      accountSymbols: [],
    },
  );

// The form starts with undefined symbols, which go out as an empty list and so include symbols
// that the signal gets later.
test('starts a copy of all symbols, one month long, with a hundredth of the lots', () => {
  expect(settingsOf({})).toEqual({
    server_name: 'Live 1',
    loginid: 8001,
    mt_type: 'MT5',
    sub_month: 1,
    direct: 0,
    follow_type: 0,
    follow_times: 0.01,
    symbols: [],
  });
});

// In the last case both lists have two names, so comparing lengths alone would send [] and copy
// XAUUSD unasked.
test.each([
  [['XAUUSD', 'EURUSD'], []],
  [['EURUSD'], ['EURUSD']],
  // As many names as the signal has by now, but not the same ones.
  [
    ['EURUSD', 'GBPUSD'],
    ['EURUSD', 'GBPUSD'],
  ],
])('sends %j as %j: only all names stand for all', (symbols, sent) => {
  expect(settingsOf({ symbols }).symbols).toEqual(sent);
});

// Number('2,000.5') is NaN, so the check and the conversion both have to read the field through
// typedNumber.
test('takes a limit in the thousands as its field shows it', () => {
  const limits = {
    hasTakeProfit: true,
    takeProfit: '2,000.5',
    hasStopLoss: true,
    stopLoss: '1,250',
  };
  const form = { ...startCopyForm(signal, false), ...limits, account };
  expect(checkCopyForm({ form, account, symbols: offered, texts })).toEqual({});
  expect(settingsOf(limits)).toMatchObject({ target_profit: 2000.5, stop_loss: 1250 });
});

test('shows a copy as it was set up, and sends it back so', () => {
  const copy = {
    ...signal,
    copy_id: 3,
    Server: 'Live 1',
    Login: '8001',
    Direct: '1',
    FollowNumber: '0.50',
    Symbols: '["EURUSD"]',
    SymbolMatch: '{"suffixs":{},"symbols":{"EURUSD":"EURUSD.m"}}',
    TargetProfit: '1,100.00',
    StopLoss: 0,
  };
  // "1,100.00" is read as a decimal and shown as "1100". A StopLoss of 0 is no limit, so its
  // switch stays off.
  const form = startCopyForm(copy, true);
  expect(form).toMatchObject({ takeProfit: '1100', hasStopLoss: false, subscription: undefined });
  const running = {
    isEdit: true,
    account: runningAccount(copy)!,
    offered,
    accountSymbols: [],
    inviteCode: '12',
  };
  // sub_month is empty because the copy is not prolonged; a missing period alone would have
  // counted as 1 month.
  expect(toCopySettings(form, running)).toMatchObject({
    server_name: 'Live 1',
    loginid: 8001,
    sub_month: '',
    direct: 1,
    follow_times: 0.5,
    invite_code: '12',
    symbols: ['EURUSD'],
    symbol_match: { suffixs: {}, symbols: { EURUSD: 'EURUSD.m' } },
    target_profit: 1100,
  });
});

// Each case spoils one field, and comparing the whole list of keys proves that no other is
// reported. The first needs prolongs, since a missing period is wrong only then.
test.each<[string, Partial<CopyForm>]>([
  ['subscription', { prolongs: true, subscription: undefined }],
  ['times', { times: '' }],
  ['takeProfit', { hasTakeProfit: true, takeProfit: '0' }],
  ['stopLoss', { hasStopLoss: true, stopLoss: '' }],
  ['agrees', { agrees: false }],
])('asks for %s', (field, part) => {
  const form = { ...startCopyForm(signal, false), ...part };
  expect(Object.keys(checkCopyForm({ form, account, symbols: offered, texts }))).toEqual([field]);
});
