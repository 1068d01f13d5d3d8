import { toLatinDigits } from './latinDigits';

test.each([
  ['Arabic', '٠١٢٣٤٥٦٧٨٩'],
  ['Persian', '۰۱۲۳۴۵۶۷۸۹'],
  ['Hindi', '०१२३४५६७८९'],
  ['Bengali', '০১২৩৪৫৬৭৮৯'],
  ['Thai', '๐๑๒๓๔๕๖๗๘๙'],
  ['Burmese', '၀၁၂၃၄၅၆၇၈၉'],
  ['Japanese', '０１２３４５６７８９'],
])('%s digits become those of the server', (_, digits) => {
  expect(toLatinDigits(`S-${digits}`)).toBe('S-0123456789');
});
