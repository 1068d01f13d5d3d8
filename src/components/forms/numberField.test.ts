import { filterNumber, readNumber, showsValue, stepValue, type NumberRules } from './numberField';

const money = { decimalPlaces: 2 };

test.each<[string, NumberRules, string, string, number | undefined]>([
  ['a comma is a decimal point', money, '1,5', '1.5', 1.5],
  ['decimals beyond the limit are cut', money, '12.345', '12.34', 12.34],
  ['one decimal point stays of several', money, '1.2.345', '1.23', 1.23],
  ['a lone point too', money, '12..5', '12.5', 12.5],
  ['letters are dropped', money, '1a2 USD', '12', 12],
  ['a point ends the whole part', money, '1250.', '1250.', 1250],
  ['thousands are set apart in a pasted amount', money, ' $12,345.67', '12345.67', 12345.67],
  ['without decimals too', money, '1,234,567', '1234567', 1234567],
  ['the thousands of whole dollars', money, '65,000', '65000', 65_000],
  ['a comma behind them', money, '65,000,', '65000', 65_000],
  ['a fraction that has room', { decimalPlaces: 5 }, '1,085', '1.085', 1.085],
  ['no thousands behind a leading zero', money, '0,500', '0.50', 0.5],
  ['and with points', money, '12.345,67 €', '12345.67', 12345.67],
  ['a fraction after a comma', { decimalPlaces: 3 }, '0,125', '0.125', 0.125],
  ['Arabic digits', money, '١٢٫٥', '12.5', 12.5],
  ['Persian digits', { integerOnly: true }, '۱۲۰', '120', 120],
  ['no sign where no number is below 0', { min: 0 }, '-5', '5', 5],
  ['an empty field is 0, whatever the minimum', { min: 10 }, '', '', 0],
  ['so is a sign without a number', {}, '-', '-', 0],
  ['and a point', money, '.', '.', 0],
  ['and nonsense', money, 'abc', '', 0],
  ['the step sets the decimals', { step: 0.5 }, '1.26', '1.26', 1.3],
  ['a whole step rounds', { step: 1 }, '1.6', '1.6', 2],
  ['too much becomes the maximum', { max: 100 }, '150', '100', 100],
  ['too little is shown and not reported', { min: 10 }, '5', '5', undefined],
  ['whole numbers have no point', { integerOnly: true }, '1.5', '15', 15],
  ['a maximum for whole numbers', { integerOnly: true, max: 9.9 }, '10', '9', 9],
])('%s', (_, rules, typed, text, value) => {
  expect(filterNumber(typed, rules)).toBe(text);
  expect(readNumber(text, rules)).toBe(value);
});

/** Presses the keys one by one. */
const type = (keys: string, rules: NumberRules) =>
  [...keys].reduce(
    (text, key) => filterNumber(key === '<' ? text.slice(0, -1) : text + key, rules, text),
    '',
  );

test.each([
  ['65,000', money, 65_000],
  ['1,234,567.89', money, 1_234_567.89],
  ['1,5', money, 1.5],
  ['1,50', money, 1.5],
  ['12,345', { decimalPlaces: 1 }, 12_345],
  ['1,085', { decimalPlaces: 5 }, 1.085],
  ['65,000<', money, 6500],
  ['1,0005', money, 10_005],
])('%s, typed key by key with %j, is %d', (keys, rules, value) => {
  expect(readNumber(type(keys, rules), rules)).toBe(value);
  if (!/<|\d{4}/.test(keys)) expect(readNumber(filterNumber(keys, rules), rules)).toBe(value);
});

test.each([
  ['1.234', '1.234,', '1.234', 5],
  ['1.2345', '1.234,5', '1.2345', 5],
  ['1234.5', '1.234,5', '1234.5', 5],
  // The keys of a quick typist come before the field has shown what became of the last one.
  ['1000', '1,000,0', '10000', 2],
  ['10000', '1,000,00', '100000', 2],
])('over "%s" the text "%s" makes %s', (before, typed, text, decimalPlaces) => {
  expect(filterNumber(typed, { decimalPlaces }, before)).toBe(text);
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
  ['-', 0, true],
  ['.', 5, false],
  ['1.6', 2, false],
])('"%s" shows %d: %s', (text, value, expected) => {
  expect(showsValue(text, value)).toBe(expected);
});
