import { acceptDecimal, readDecimal } from './decimalText';
import { filterNumber, readNumber, showsValue, stepValue, type NumberRules } from './numberField';

const money = { decimalPlaces: 2 };

/** Presses the keys one by one. */
const type = (keys: string, rules: NumberRules) =>
  [...keys].reduce((text, key) => filterNumber(text + key, rules), '');

test.each<[string, NumberRules, string, string, number | undefined]>([
  ['a comma is a decimal point', money, '1,5', '1,5', 1.5],
  ['decimals beyond the limit are cut', money, '12.3456', '12.34', 12.34],
  ['three of them may be thousands, and count as decimals', money, '12.345', '12.345', 12.34],
  ['until a comma follows', money, '1.250,', '1.250,', 1250],
  ['which changes nothing behind two', money, '1.25,', '1.25', 1.25],
  ['decimals behind the last of both marks', money, '1.250,50', '1.250,50', 1250.5],
  ['in either order', money, '1,250.50', '1,250.50', 1250.5],
  ['those beyond the limit are cut here too', money, '1.250,505', '1.250,50', 1250.5],
  ['millions', money, '-1.234.567,89 €', '-1.234.567,89', -1_234_567.89],
  ['without decimals', money, '1.234.567', '1.234.567', 1_234_567],
  ['a point too many', money, '1.250.5', '1.250.5', 1.25],
  ['one decimal point stays of several', money, '1.2.345', '1.23', 1.23],
  ['a lone point too', money, '12..5', '12.5', 12.5],
  ['letters are dropped', money, '1a2 USD', '12', 12],
  ['a point ends the whole part', money, '1250.', '1250.', 1250],
  ['thousands as the app writes them', money, ' $12,345.67', '12,345.67', 12_345.67],
  ['more of them', money, '1,234,567', '1,234,567', 1_234_567],
  ['where fewer decimals are taken', { decimalPlaces: 1 }, '12,345', '12,345', 12_345],
  ['thousands before the last comma', money, '1,000,50', '1,000,50', 1000.5],
  ['four digits are no thousands', money, '1,2345', '1.23', 1.23],
  ['nor are more behind some', money, '1,234,5678', '1234.56', 1234.56],
  ['no thousands behind a leading zero', money, '0,500', '0.50', 0.5],
  ['nor behind four digits', money, '1234,567', '1234.56', 1234.56],
  ['thousands set apart by blanks', money, '1 234,56', '1234.56', 1234.56],
  ['a fraction that has room', { decimalPlaces: 5 }, '1,085', '1,085', 1.085],
  ['with a second comma', { decimalPlaces: 5 }, '1,085,', '1.085', 1.085],
  ['thousands in a fine price', { decimalPlaces: 3 }, '2,350.125', '2,350.125', 2350.125],
  ['set apart by a point', { decimalPlaces: 3 }, '2.350,125', '2.350,125', 2350.125],
  ['Arabic digits', money, '١٬٢٣٤٫٥', '1234.5', 1234.5],
  ['with both marks', money, '١.٢٣٤,٥', '1.234,5', 1234.5],
  ['Persian ones too', money, '۱,۲۳۴.۵', '1,234.5', 1234.5],
  ['Persian digits', { integerOnly: true }, '۱۲۰', '120', 120],
  ['no sign where no number is below 0', { min: 0 }, '-5', '5', 5],
  ['a sign stands in front', money, '-1,000-5', '-1.00', -1],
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
])('%s, pasted or typed', (_, rules, typed, text, value) => {
  expect([filterNumber(typed, rules), type(typed, rules)]).toEqual([text, text]);
  expect(readNumber(text, rules)).toBe(value);
});

test.each([
  ['₹1,00,000', 100_000],
  ['१२,३४,५६७.८९', 1_234_567.89],
  ['1,00,00,000', 10_000_000],
])('%s, pasted as India writes it, is %d', (pasted, value) => {
  expect(readNumber(filterNumber(pasted, money), money)).toBe(value);
});

test.each([
  ['1,000.50125', 1000.50125],
  ['1,000', 1000],
  ['1.000,50', 1000.5],
  ['1,0005', 1.0005],
])('an amount with five decimals: %s is %d, pasted or typed', (keys, value) => {
  const typed = [...keys].reduce(
    (text, key) => acceptDecimal(text + key, { digits: 5 }) ?? text,
    '',
  );
  expect(typed).toBe(acceptDecimal(keys, { digits: 5 }));
  expect(readDecimal(typed)?.toNumber()).toBe(value);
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
  expect(showsValue(text, value, money)).toBe(expected);
});
