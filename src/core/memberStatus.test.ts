import { hasFundPassword, isVerified } from './memberStatus';

test.each([
  [{ kyc_status: 9, bind_withdraw_password: 1 }, true],
  [{ kyc_status: '9', bind_withdraw_password: '1' }, true],
  [{ kyc_status: true, bind_withdraw_password: true }, true],
  [{ kyc_status: 1, bind_withdraw_password: 9 }, false],
  [{ kyc_status: '', bind_withdraw_password: '0' }, false],
  [{}, false],
  [null, false],
])('%j is verified and has a fund password: %s', (member, expected) => {
  expect([isVerified(member), hasFundPassword(member)]).toEqual([expected, expected]);
});
