import { signedIn, type Handler } from '../reply';

export const memberHandlers: Record<string, Handler> = {
  '/api/member/info': (call) => {
    const {
      password: _,
      hasRealAccount,
      hasDemoAccount,
      firstPayTime,
      gate,
      googleEmail,
      ...info
    } = signedIn(call);
    return info;
  },
  '/api/member/safety_guarantee_tip_info': (call) => {
    const member = signedIn(call);
    return {
      has_real_mt_account: member.hasRealAccount,
      has_demo_mt_account: member.hasDemoAccount,
      first_pay_time: member.firstPayTime,
      kyc_status: String(member.kyc_status),
      show_tip: false,
      tip_time: 0,
    };
  },
  '/api/member/country_business_permission': () => ({}),
};
