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

test('the field takes 16 characters, and no pictures', () => {
  expect(filterCode('abc😀123公司')).toBe('abc123公司');
  expect(filterCode('a'.repeat(20))).toHaveLength(16);
});
