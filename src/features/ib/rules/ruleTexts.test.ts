import type { CommissionRule } from '@/core/api/ibRebateRulesApi';

import {
  filterCommissionRulesByTradeType,
  readPercentage,
  readRebate,
  rebateText,
  ruleId,
} from './ruleTexts';

test.each([
  ['3.5', 3.5],
  [' 2 ', 2],
  ['3,5', 3.5],
  ['1,125', 1.125],
  ['1,125.5', 1125.5],
  ['1.2.5', undefined],
  ['١٫٢٥', 1.25],
  ['۰,۵', 0.5],
  ['-1', -1],
  ['.5', 0.5],
  ['3.5x', undefined],
  ['0x10', undefined],
  ['1e3', undefined],
  ['', undefined],
])('a rebate of %j is %j', (text, value) => expect(readRebate(text)).toBe(value));

test.each([
  ['3.50', '3.50'],
  ['1,125', '1125'],
  [0, '0'],
  ['--', ''],
])('a field begins the rebate %j with %j', (came, text) => expect(rebateText(came)).toBe(text));

test.each([
  ['0', '1'],
  ['250', '100'],
  ['12.5', '12.5'],
  ['0,', '0,'],
  ['٢٫٥', '2.5'],
  ['80%', '80'],
  ['٨٠', '80'],
  ['۲۵', '25'],
  ['abc', ''],
])('a percentage typed as %j shows %j', (text, shown) => expect(readPercentage(text)).toBe(shown));

const rule = (rule_id: number, symbol_title?: string[], server_id = 101) =>
  ({ rule_id, server_id, symbol_title }) as CommissionRule;

test('rules are found by what they cover, and told apart by their server', () => {
  const rules = [rule(1, ['EURUSD', 'Metals']), rule(2, ['BTCUSD', 'مؤشر ٣٠']), rule(3)];
  expect(filterCommissionRulesByTradeType(rules, ' eur')).toEqual([rules[0]]);
  expect(filterCommissionRulesByTradeType(rules, 'مؤشر ٣٠ ')).toEqual([rules[1]]);
  expect(filterCommissionRulesByTradeType(rules, ' ')).toEqual(rules);
  expect(ruleId(rule(1))).not.toBe(ruleId(rule(1, [], 103)));
});
