import type { PublishedSmartCopySignal } from '@/core/api/smartCopyPublisherApi';
import { changeLanguage } from '@/core/i18n';

import { ageText, areMet, investingRequirements, listingRequirements } from './requirements';

const DAY = 86_400;
const NOW = 1_700_000_000;
const AT = { now: NOW, locale: 'en' };

const CONDITION = {
  min_in_amount: 200,
  min_strategy_equity: 300,
  min_trade_nums: '20',
  min_strategy_life: 7 * DAY,
  min_trade_interval: 3 * DAY,
};

const signal = (part: Partial<PublishedSmartCopySignal> = {}): PublishedSmartCopySignal => ({
  uuid: 'S1',
  currency_symbol: 'USD',
  in_amount: '1,200.00',
  balance_equity: 300,
  total_trade_close_nums: '1,100',
  created_at: NOW - 7 * DAY,
  trade_last_time: NOW - 3 * DAY,
  ...part,
});

test('tells what a signal has reached of what the square takes', () => {
  const requirements = listingRequirements(signal(), CONDITION, AT);
  expect(requirements.map(({ label, value }) => [label, value])).toEqual([
    ['Minimum deposit amount ≥200.00 USD', 'Deposited 1,200.00 USD'],
    ['Signal Net Value ≥300.00 USD', 'Signal Net Value 300.00 USD'],
    ['Trades ≥ 20 trades', 'Traded 1,100 trades'],
    ['Signal creation time ≥ 7 days', 'Creation time reached 7 days'],
    [
      'Last trade must be within 3 days (including weekends)',
      expect.stringMatching(/^Last trade time 2023-11-1\d$/),
    ],
  ]);
  expect(areMet(requirements)).toBe(true);
});

test.each<[string, number, Partial<PublishedSmartCopySignal>, typeof CONDITION | object]>([
  ['too little money', 0, { in_amount: 199.99 }, {}],
  ['the limit in its own currency', 0, { min_in_amount_currency: 2000 }, {}],
  ['the limit in the currency of the list', 0, {}, { min_in_amount_currency: 2000 }],
  ['too low a net value', 1, { balance_equity: 299 }, {}],
  // As texts 3 would come after 20.
  ['too few trades', 2, { total_trade_close_nums: 3 }, {}],
  ['too short a life', 3, { created_at: NOW - 7 * DAY + 1 }, {}],
  ['too long a rest', 4, { trade_last_time: NOW - 3 * DAY - 1 }, {}],
  ['no trade yet', 4, { trade_last_time: 8 }, { min_trade_interval: NOW }],
])('a signal is not listed with %s', (_, index, part, condition) => {
  const requirements = listingRequirements(signal(part), { ...CONDITION, ...condition }, AT);
  expect(requirements.map(({ isMet }) => isMet).indexOf(false)).toBe(index);
});

test.each([
  [{ available_amount: 0.1, min_vaild_currency: 300 }, true],
  [{ available_amount: '0.09', min_vaild_currency: 0 }, false],
  [{ available_amount: 500, min_vaild_currency: 301 }, false],
])('with %j a signal can be copied: %s', (part, expected) => {
  expect(areMet(investingRequirements(signal(part)))).toBe(expected);
});

test('times are told in the language of the screen', async () => {
  await changeLanguage('fr');
  expect(ageText(2 * DAY + 60)).toBe('2 j 1 min');
  await changeLanguage('en');
});

test.each([
  [DAY + 3601, 'en', '1 day 1 hour'],
  [2 * DAY + 60, 'en', '2 days 1 minute'],
  [-5, 'en', '0 seconds'],
  [2 * DAY + 60, 'zh-CN', '2天1分钟'],
])('%d seconds in %s are %s', (seconds, locale, text) => {
  expect(ageText(seconds, locale)).toBe(text);
});
