import { authenticatorCode } from './authenticators';

/** The secret of the standard's examples, "12345678901234567890". */
const SECRET = 'GEZDGNBVGY3TQOJQGEZDGNBVGY3TQOJQ';

test.each([
  [59, '287082'],
  [1_111_111_109, '081804'],
  [20_000_000_000, '353130'],
])('at second %d an authenticator app shows %s', (seconds, code) => {
  expect(authenticatorCode(SECRET, seconds * 1000)).toBe(code);
});
