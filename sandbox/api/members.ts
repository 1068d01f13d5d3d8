import type { UserInfo } from '../../src/core/types';
import type { Member } from '../broker';
import { Refusal, signedIn, type Call, type Handler } from '../reply';

import { withPassage } from './security';

const IDENTITY_STATUS = { none: 0, waiting: 1, refused: -1, done: 9 };

/** What a member is told of themselves; the rest of the record stays here. */
const infoOf = ({ broker, market }: Call, member: Member): UserInfo => ({
  id: member.id,
  nickname: member.nickname,
  avatar: member.avatar,
  email: member.email,
  phone: member.phone,
  d_code: member.d_code,
  kyc_status: IDENTITY_STATUS[market.book.identityOf(member) ?? 'none'],
  status: member.status,
  remark: member.remark,
  create_time: member.create_time,
  realname: member.realname,
  userType: member.userType,
  credential: broker.passkeys.kindsOf(member),
  bind_withdraw_password: member.fundPassword ? 1 : 0,
});

const setPassword = (call: Call, scene: string, pattern: RegExp, field: keyof Member) => {
  const member = signedIn(call);
  const password = String(call.body.password);
  withPassage(call, scene, member, () => {
    if (!pattern.test(password)) throw new Refusal(20006, 'This password is not allowed');
    Object.assign(member, { [field]: password });
  });
};

const LOGIN_PASSWORD = /^(?=.*[a-z])(?=.*[A-Z])(?=.*\d).{6,32}$/;
const FUND_PASSWORD = /^\d{6}$/;

export const memberHandlers: Record<string, Handler> = {
  '/api/member/info': (call) => infoOf(call, signedIn(call)),
  '/api/member/update_pwd': (call) =>
    setPassword(call, 'new_update_pwd', LOGIN_PASSWORD, 'password'),
  '/api/member/set_fund_pwd': (call) =>
    setPassword(call, 'update_fund_pwd', FUND_PASSWORD, 'fundPassword'),
  '/api/member/safety_guarantee_tip_info': (call) => {
    const member = signedIn(call);
    const { book } = call.market;
    const accounts = book.accountsOf(member);
    return {
      has_real_mt_account: accounts.some(({ real }) => real),
      has_demo_mt_account: accounts.some(({ real }) => !real),
      first_pay_time: Math.floor((book.firstDeposit(member)?.decidedAt ?? 0) / 1000),
      kyc_status: String(IDENTITY_STATUS[book.identityOf(member) ?? 'none']),
      show_tip: false,
      tip_time: 0,
    };
  },
  '/api/member/country_business_permission': () => ({}),
};
