/** Zero to nine in Arabic, Persian, Hindi, Bengali, Thai and Burmese, and as wide as Japanese letters. */
const DIGITS = [
  '٠١٢٣٤٥٦٧٨٩',
  '۰۱۲۳۴۵۶۷۸۹',
  '०१२३४५६७८९',
  '০১২৩৪৫৬৭৮৯',
  '๐๑๒๓๔๕๖๗๘๙',
  '၀၁၂၃၄၅၆၇၈၉',
  '０１２３４５６７８９',
].join('');
const ANY_DIGIT = new RegExp(`[${DIGITS}]`, 'g');

/**
 * Turns the digits that keyboards of these languages write into those of the server. On iPhones set
 * to such a region they are the only ones on the number pad.
 */
export const toLatinDigits = (text: string): string =>
  text.replace(ANY_DIGIT, (digit) => String(DIGITS.indexOf(digit) % 10));
