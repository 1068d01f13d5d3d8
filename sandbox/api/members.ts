import type * as accountApi from '../../src/core/api/accountApi';
import type * as api from '../../src/core/api/memberApi';
import type * as securityApi from '../../src/core/api/securityApi';
import type * as tradeApi from '../../src/core/api/tradeApi';
import type { Member } from '../broker';
import { forMember, Refusal, type Call, type Family } from '../reply';

const IDENTITY_STATUS = { none: 0, waiting: 1, refused: -1, done: 9 };

/** Seconds after the first deposit. */
const TIME_FOR_IDENTITY = 30 * 24 * 60 * 60;

const LOGIN_PASSWORD = /^(?=.*[a-z])(?=.*[A-Z])(?=.*\d).{6,32}$/;
const FUND_PASSWORD = /^\d{6}$/;

const check = (password: string, pattern: RegExp): string => {
  if (pattern.test(password)) return password;
  throw new Refusal(20006, 'This password is not allowed');
};

/** The security centre's requests name their operation beside the key. */
export function checkName({ headers }: Pick<Call, 'headers'>, identifier: string): void {
  if (headers.identifierid !== identifier || headers.channel !== '1') {
    throw new Refusal(20021, 'Please verify first');
  }
}

export const createMemberHandlers: Family = ({ broker, book, agreements }) => {
  const identityOf = (member: Member) => IDENTITY_STATUS[book.identityOf(member) ?? 'none'];

  const rightsOf = (member: Member) => ({
    kyc_status: identityOf(member),
    bind_withdraw_password: member.fundPassword ? 1 : 0,
    bind_google_secret: member.authenticatorSecret ? 1 : 0,
  });

  return {
    /** Only what the member may know; the rest of the record stays here. */
    '/api/member/info': forMember<typeof api.getUserInfo>(({ member }) => ({
      id: member.id,
      parent_id: member.parent_id,
      nickname: member.nickname,
      avatar: member.avatar,
      email: member.email,
      phone: member.phone,
      phone_text: member.phone?.replace(/(?<=\d{4})\d(?=\d{3})/g, '*'),
      d_code: member.d_code,
      status: member.status,
      remark: member.remark,
      individual_resume_audit_status: member.individual_resume_audit_status,
      individual_resume_refuse_reason: member.individual_resume_refuse_reason,
      create_time: member.create_time,
      realname: member.realname,
      first_name: member.first_name,
      last_name: member.last_name,
      company_name: member.company_name,
      country: member.country,
      kyc_type: member.kyc_type,
      userType: member.userType,
      month_update_email_cnt: member.month_update_email_cnt,
      month_update_email_cnt_limit: member.month_update_email_cnt_limit,
      credential: broker.passkeys.kindsOf(member),
      ...rightsOf(member),
    })),
    '/api/member/v2/get_auth': forMember<typeof api.getMemberAuth>(({ member }) =>
      rightsOf(member),
    ),
    '/api/member/update_pwd': forMember<typeof securityApi.changeLoginPassword>((call) => {
      checkName(call, 'new_update_pwd');
      broker.passages.redeem(call, 'new_update_pwd', () => {
        call.member.password = check(call.body.password, LOGIN_PASSWORD);
      });
    }),
    '/api/member/set_fund_pwd': forMember<typeof securityApi.changeFundPassword>((call) => {
      checkName(call, 'update_fund_password');
      broker.passages.redeem(call, 'update_fund_pwd', () => {
        call.member.fundPassword = check(call.body.password, FUND_PASSWORD);
      });
    }),
    '/api/member/safety_guarantee_tip_info': forMember<typeof accountApi.getSafetyGuaranteeTipInfo>(
      ({ member }) => {
        const accounts = book.accountsOf(member);
        const status = identityOf(member);
        const steps = book.identitySteps(member);
        const agreement = agreements.waitingForBroker(member);
        const firstPayment = Math.floor((book.firstDeposit(member)?.decidedAt ?? 0) / 1000);
        return {
          has_real_mt_account: accounts.some(({ real }) => real),
          has_demo_mt_account: accounts.some(({ real }) => !real),
          first_pay_time: firstPayment,
          // A number for those who have not begun, a text for all others.
          kyc_status: status && String(status),
          kyc_expired_time: status === 0 && firstPayment ? firstPayment + TIME_FOR_IDENTITY : 0,
          step_total: steps.length,
          step_now: steps.filter(({ handedIn }) => handedIn).length,
          has_ib_apply: agreement !== undefined,
          ib_type_text: agreement?.type_text ?? '',
          ib_pdf_url: agreement?.doc_url ?? '',
          ib_agreement_uuid: agreement?.uuid ?? '',
          show_tip: false,
          tip_time: 0,
        };
      },
    ),
    '/api/member/country_business_permission': forMember<
      typeof tradeApi.getCountryBusinessPermissionApi
    >(() => ({})),
  };
};
