import { toLatinDigits } from './latinDigits';

test.each([
  ['Arabic', '٠١٢٣٤٥٦٧٨٩'],
  ['Persian', '۰۱۲۳۴۵۶۷۸۹'],
  ['Hindi', '०१२३४५६७८९'],
  ['Bengali', '০১২৩৪৫৬৭৮৯'],
])('%s digits become those of the server', (_, digits) => {
  expect(toLatinDigits(`S-${digits}`)).toBe('S-0123456789');
});
