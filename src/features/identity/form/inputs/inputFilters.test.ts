import { filterDocumentNumber, formatDigit, settlePercent } from './inputFilters';

test.each([
  ['1234 5678 9012', '123456789012'],
  ['1-2345-67890-12-3', '1234567890123'],
  ['A123456(7)', 'A1234567'],
  ['۰۰۱-۲۳۴۵۶۷-۸', '0012345678'],
  // The check tells of these.
  ['АВ 12é', 'АВ12é'],
])('a document with the number "%s" has %s', (printed, number) => {
  expect(filterDocumentNumber(printed)).toBe(number);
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
