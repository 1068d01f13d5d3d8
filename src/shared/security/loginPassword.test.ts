import { isLoginPasswordValid } from './loginPassword';

test.each([
  ['Abcde1', true],
  ['Abcd1', false],
  ['abcde1', false],
  ['ABCDE1', false],
  ['Abcdef', false],
  ['É密aaB 1', true],
  ['É密密密密1', false],
  [`aB1${'x'.repeat(29)}`, true],
  [`aB1${'x'.repeat(30)}`, false],
  ['Ab1\nxyz', false],
  ['aB1😀', false],
  ['aB1😀x', true],
  ['', false],
])('%j as a login password: %p', (password, isValid) => {
  expect(isLoginPasswordValid(password)).toBe(isValid);
});
