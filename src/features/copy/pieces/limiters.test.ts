import {
  restrictToPositiveNumbers,
  restrictToPositiveNumbersWithParse,
  restrictToZeroToFiftyIntegers,
} from './limiters';

/** What a field that held "before" holds after the typing. */
function typed<Value>(limit: (accept: (value: Value) => void) => void): Value | 'before' {
  let held: Value | 'before' = 'before';
  limit((value) => (held = value));
  return held;
}

test.each<[text: string, held: string, decimals?: number, max?: number]>([
  ['abc', '', 0, 50],
  ['0', '', 0, 50],
  ['007', '7', 0, 50],
  ['51', '50', 0, 50],
  ['4a5', '45', 0, 50],
  ['1.234', '1.23', 2],
  ['1..5', '1.5', 2],
  ['.5', '.5', 2],
  ['5.', '5.', 2],
  ['', '', 2],
  ['0', 'before', 2],
  ['0.', 'before', 2],
  ['.', 'before', 2],
  ['12.5', '12', 2, 12],
  ['1.2.3', '1.2.3'],
])('a positive number typed as "%s" leaves "%s"', (text, held, ...limits) => {
  expect(typed<string>((accept) => restrictToPositiveNumbers(text, accept, ...limits))).toBe(held);
});

test.each<[text: string, held: number | string, decimals?: number, max?: number]>([
  ['12.5', 12.5],
  ['12.', 12],
  ['', ''],
  ['0', 'before'],
  ['0', '', 0, 50],
  ['60', 50, 0, 50],
])('"%s" is held as %p', (text, held, ...limits) => {
  expect(
    typed<number | ''>((accept) => restrictToPositiveNumbersWithParse(text, accept, ...limits)),
  ).toBe(held);
});

test.each<[text: string, held: string, max?: number]>([
  ['0', '0'],
  ['00', '0'],
  ['007', '7'],
  ['x', ''],
  ['60', '50'],
  ['12', '10', 10],
])('a whole number typed as "%s" leaves "%s"', (text, held, ...limits) => {
  expect(typed<string>((accept) => restrictToZeroToFiftyIntegers(text, accept, ...limits))).toBe(
    held,
  );
});
