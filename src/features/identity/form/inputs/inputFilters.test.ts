import { acceptName, formatDigit, settlePercent } from './inputFilters';

test.each([
  ['Zoë (Ann-Marie) St. John', 'Zoë (Ann-Marie) St. John'],
  ['O’Neil', 'O’Neil'],
  ["O'Neil", "O'Neil"],
  ['محمد', 'محمد'],
  ['李小龙', '李小龙'],
  ['', ''],
  ['Ann2', 'before'],
  ['Ann 🙂', 'before'],
])('the name field takes "%s" as "%s"', (typed, expected) => {
  expect(acceptName(typed, 'before')).toBe(expected);
});

test.each([
  ['', '', ''],
  ['12.345', '12.34', 12.34],
  ['12,5', '12.5', 12.5],
  ['1.2.3', '1.23', 1.23],
  ['007', '7', 7],
  ['00.5', '0.5', 0.5],
  ['.5', '0.5', 0.5],
  ['.', '0.', 0.01],
  ['0', '0', 0.01],
  ['150', '150', 100],
  ['٢٥', '25', 25],
  ['abc', '', ''],
])('a share typed as "%s" reads "%s", and %s once it is left', (typed, shown, settled) => {
  expect(formatDigit(typed, 2)).toBe(shown);
  expect(settlePercent(shown)).toBe(settled);
});
