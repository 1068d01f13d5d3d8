import { filterCode, isInviteCode } from './codeRules';

test.each([
  ['abc123', true],
  ['abcdef', false],
  ['123456', false],
  ['abc12', false],
  ['abc 123', false],
  ['ab1234567890abcd', true],
  ['ab1234567890abcde', false],
  ['公司abc123', false],
])('the code %j may be used: %j', (code, isGood) => expect(isInviteCode(code)).toBe(isGood));

test.each([
  ['no pictures', 'abc😀123公司', 'abc123公司'],
  ['16 characters', 'a'.repeat(20), 'a'.repeat(16)],
  ['no blanks around a code', ' abcdefghijkl1234 ', 'abcdefghijkl1234'],
  ['digits of other scripts', 'abc१२৩', 'abc123'],
])('the field takes %s', (_, typed, shown) => expect(filterCode(typed)).toBe(shown));
