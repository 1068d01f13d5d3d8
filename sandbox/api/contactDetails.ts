import type * as api from '../../src/core/api/securityApi';
import type { Member } from '../broker';
import { copyingSites } from '../copyingSites';
import { deletionPage } from '../deletionPage';
import { forMember, Refusal, type Call, type Family } from '../reply';

import { checkName } from './members';

type MemberCall = Pick<Call, 'headers'> & { member: Member };

const NEW_ADDRESS = 'new_address';

/** How the broker reaches its members. A new address has to show by a code whose it is. */
export const createContactDetailHandlers: Family = ({ broker, book }) => {
  const { codes, members, passages } = broker;

  function checkFree(field: 'email' | 'phone', address: string): void {
    if (!address) throw new Refusal(422, 'Please say where to send the code');
    if (members.some((member) => member[field]?.toLowerCase() === address.toLowerCase())) {
      throw new Refusal(20010, 'This address already belongs to an account');
    }
  }

  function checkEmailAllowance({ month_update_email_cnt, month_update_email_cnt_limit }: Member) {
    if (Number(month_update_email_cnt) < Number(month_update_email_cnt_limit)) return;
    throw new Refusal(20011, 'You have changed your email too often this month');
  }

  /** The number on file needs no verification, nor does a first one. */
  function checkPhone(call: MemberCall, phone: string): void {
    if (phone && phone === call.member.phone) return;
    if (call.member.phone || call.headers.passagekey) {
      checkName(call, 'update_phone');
      passages.check(call, 'update_phone');
    }
    checkFree('phone', phone);
  }

  return {
    '/api/member/get_update_email_code': forMember<typeof api.getChangeEditCode>((call) => {
      const { email } = call.body;
      checkName(call, 'update_email');
      passages.check(call, 'update_email');
      checkEmailAllowance(call.member);
      checkFree('email', email);
      codes.send(email, NEW_ADDRESS);
    }),
    '/api/member/update_email': forMember<typeof api.getUpdateEmail>((call) => {
      const { member, body } = call;
      checkName(call, 'update_email');
      passages.redeem(call, 'update_email', () => {
        checkEmailAllowance(member);
        codes.redeem(body.email, NEW_ADDRESS, body.code);
        member.email = body.email;
        member.month_update_email_cnt = Number(member.month_update_email_cnt) + 1;
        book.blockPayouts(member, 'Change of Email');
      });
    }),

    '/api/member/get_update_phone_code': forMember<typeof api.getChangePhoneCode>((call) => {
      checkPhone(call, call.body.phone);
      codes.send(call.body.phone, NEW_ADDRESS);
    }),
    /** Confirms the number on file, or puts the first one there. */
    '/api/member/verification_phone': forMember<typeof api.verificationPhone>(
      ({ member, body: { phone, d_code, phone_code } }) => {
        if (member.phone && phone !== member.phone) {
          throw new Refusal(20021, 'Please verify first');
        }
        codes.redeem(phone, NEW_ADDRESS, phone_code);
        Object.assign(member, { phone, d_code });
      },
    ),
    '/api/member/update_phone': forMember<typeof api.changePhone>((call) => {
      const { phone, d_code, phone_code } = call.body;
      checkName(call, 'update_phone');
      passages.redeem(call, 'update_phone', () => {
        codes.redeem(phone, NEW_ADDRESS, phone_code);
        Object.assign(call.member, { phone, d_code });
      });
    }),

    /** The broker's web site. */
    '/delete': () => Buffer.from(deletionPage),
    ...Object.fromEntries(
      Object.entries(copyingSites).map(([path, site]) => [path, () => Buffer.from(site)]),
    ),
  };
};
