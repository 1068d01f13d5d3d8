import { filterAccountText } from './accountText';

test.each([
  ['Latin, Chinese and their signs', 'Größe «1» ~ 我的账户。', 'Größe «1» ~ 我的账户。'],
  ['emoji, also of several characters', 'My 👨‍👩‍👧 gold 🪙', 'My  gold '],
  ['digits of other scripts', 'طلا ۱۲٣ ४५', ' 123 45'],
  ['other scripts, controls and full-width forms', 'Счёт\tสวัสดี\u0080ＡＢ€', ''],
  ['the 21st character', '123456789 123456789 1', '123456789 123456789 '],
  ['refused characters, which take no room', `🚀${'a'.repeat(19)}🚀b🚀c`, `${'a'.repeat(19)}b`],
])('%s', (_, typed, kept) => {
  expect(filterAccountText(typed)).toBe(kept);
});
