import { readTyped, showsValue, stepValue, type NumberRules } from './numberField';

const money = { decimalPlaces: 2 };

test.each<[string, NumberRules, string, string, number | undefined]>([
  ['a comma is a decimal point', money, '1,5', '1.5', 1.5],
  ['decimals beyond the limit are cut', money, '12.345', '12.34', 12.34],
  ['one decimal point stays of several', money, '1.2.345', '1.23', 1.23],
  ['a point at the end belongs to the number before it', money, '12.', '12.', 12],
  ['letters are dropped', money, '1a2 USD', '12', 12],
  ['an empty field is 0, whatever the minimum', { min: 10 }, '', '', 0],
  ['a sign alone is no number yet', {}, '-', '-', undefined],
  ['nor is a point', {}, '.', '.', undefined],
  ['the step sets the decimals', { step: 0.5 }, '1.26', '1.26', 1.3],
  ['a whole step rounds', { step: 1 }, '1.6', '1.6', 2],
  ['too much becomes the maximum', { max: 100 }, '150', '100', 100],
  ['too little is shown and not reported', { min: 10 }, '5', '5', undefined],
  ['whole numbers have no point', { integerOnly: true }, '1.5', '15', 15],
  ['a maximum for whole numbers', { integerOnly: true, max: 9.9 }, '10', '9', 9],
  ['text without digits empties such a field', { integerOnly: true }, 'abc', '', undefined],
])('%s', (_, rules, typed, text, value) => {
  expect(readTyped(typed, rules)).toEqual({ text, value });
});

test.each<[number, 'up' | 'down', NumberRules, number | undefined]>([
  [0.1, 'up', { step: 0.2 }, 0.3],
  [12.34, 'up', money, 13.34],
  [9.5, 'up', { max: 10 }, undefined],
  [9, 'up', { max: 10 }, 10],
  [0.5, 'down', { min: -5 }, undefined],
  [10, 'down', { min: 10 }, undefined],
  [11, 'down', { min: 10 }, 10],
])('from %d one step %s with %j', (value, direction, rules, next) => {
  expect(stepValue(value, direction, rules)).toBe(next);
});

test.each([
  ['12.', 12, true],
  ['12.50', 12.5, true],
  ['', 0, true],
  ['', 5, false],
  ['-', 0, false],
  ['1.6', 2, false],
])('"%s" shows %d: %s', (text, value, expected) => {
  expect(showsValue(text, value)).toBe(expected);
});
