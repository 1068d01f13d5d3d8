import type { IncomingHttpHeaders } from 'node:http';

import type * as memberApi from '../../src/core/api/memberApi';
import type * as api from '../../src/core/api/signInApi';
import type { AuthTokens } from '../../src/core/types';
import type { Member } from '../broker';
import { forAnyone, Refusal, type Family } from '../reply';
import { deviceOf } from '../security/devices';

import { loginChallenge } from './security';

const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');

/** Stands for a Google identity that no member has linked. */
const BIND_ID = /^google:(.+)/;

const linkIdentity = (member: Member, bindId: unknown): void => {
  member.googleEmail = BIND_ID.exec(textOf(bindId))?.[1];
};

const PURPOSES: Record<number, string> = { 0: 'register', 2: 'reset password' };

export const createSignInHandlers: Family = ({ broker }) => {
  const { codes, invitations, members, passages } = broker;

  const findByEmail = (email: unknown): Member | undefined =>
    members.find((member) => member.email === textOf(email).toLowerCase());

  function memberWith(email: string): Member {
    const member = findByEmail(email);
    if (!member) throw new Refusal(20002, 'No member has this e-mail address');
    return member;
  }

  /** Signs in a member whose password is right, unless something else stands in the way. */
  function passGate(member: Member, headers: IncomingHttpHeaders): AuthTokens {
    const signIn = () => broker.signIn(member, headers);
    if (member.gate === 'locked') {
      throw new Refusal(-9, 'This account is locked', {
        title: 'Account locked',
        remark: 'Please contact the customer service to unlock your account.',
      });
    }
    if (member.gate === 'temporaryPassword') {
      const reset_token = `reset-${member.id}`;
      throw new Refusal(10096, 'Please choose a new password', { reset_token });
    }
    const isGuarded = member.gate === 'newDevice' || member.authenticatorSecret !== undefined;
    if (!isGuarded || broker.devices.find(member, headers['device-id'])) return signIn();
    if (!headers.passagekey) {
      const challenge = loginChallenge(broker, headers, member);
      throw new Refusal(10086, 'Please verify this device', challenge);
    }
    return passages.redeem({ headers, member }, 'new_device_login', signIn);
  }

  return {
    '/api/pub/login': forAnyone<typeof api.login>(({ body, headers }) => {
      const member =
        body.type === 1
          ? members.find(({ phone }) => phone === body.phone)
          : findByEmail(body.email);
      if (!member || member.password !== body.password) {
        if (member) broker.logs.addSignIn(member, deviceOf(headers), 'app', 'Wrong password');
        throw new Refusal(20001, 'Wrong account or password');
      }
      return passGate(member, headers);
    }),
    '/api/pub/check_email': forAnyone<typeof memberApi.checkEmail>(({ body }) => {
      if (findByEmail(body.email)) throw new Refusal(20003, 'Email already exists');
    }),
    '/api/pub/get_code': forAnyone<typeof memberApi.getCode>(({ body }) => {
      const purpose = PURPOSES[body.type];
      if (!purpose) throw new Refusal(400, 'Unknown type of code');
      if (purpose === 'reset password') memberWith(body.email);
      codes.send(body.email.toLowerCase(), purpose);
    }),
    '/api/pub/reset_pwd': forAnyone<typeof memberApi.resetPwd>(({ body }) => {
      const member = memberWith(body.email);
      codes.redeem(member.email, 'reset password', body.code);
      member.password = body.password;
    }),
    '/api/pub/set_admin_reset_password': forAnyone<typeof memberApi.setAdminResetPassword>(
      ({ body }) => {
        const member = members.find(
          ({ id, gate }) => gate === 'temporaryPassword' && body.reset_token === `reset-${id}`,
        );
        if (!member) throw new Refusal(20004, 'Please log in again to choose a new password');
        member.password = body.password;
        member.gate = undefined;
      },
    ),
    '/api/pub/get_share_setting': forAnyone<typeof memberApi.getShareSetting>(({ body }) => ({
      hidden_share: invitations.isHidden(body.code) ? 1 : 0,
    })),
    '/api/pub/reg': forAnyone<typeof memberApi.reg, Record<string, unknown>>(
      ({ body, headers }) => {
        const email = textOf(body.email).toLowerCase();
        if (findByEmail(email)) throw new Refusal(20003, 'Email already exists');
        if (!body.bindId) codes.redeem(email, 'register', body.code);
        const [first_name, last_name] = [textOf(body.firstname), textOf(body.lastname)];
        const company_name = textOf(body.company_name);
        const name = company_name || `${first_name} ${last_name}`;
        const member = broker.addMember(email, {
          password: textOf(body.password),
          nickname: name,
          realname: name,
          first_name,
          last_name,
          company_name,
          country: textOf(body.country),
          phone: textOf(body.phone),
          d_code: textOf(body.area),
          gate: 'newDevice',
          parent_id: invitations.inviterOf(body.invitation_code)?.id,
        });
        linkIdentity(member, body.bindId);
        return broker.signIn(member, headers);
      },
    ),

    '/api/third/google_check': forAnyone<
      typeof api.checkGoogleIdentity,
      { google_token: { data: { user: { email: string } } } }
    >(({ body, headers }) => {
      const { email } = body.google_token.data.user;
      const member = members.find(({ googleEmail }) => googleEmail === email);
      return member ? broker.signIn(member, headers) : { email, bind_id: `google:${email}` };
    }),
    '/api/third/sendBindCode': forAnyone<typeof api.sendBindCode>(({ body }) =>
      codes.send(memberWith(body.member_email).email, 'link Google'),
    ),
    '/api/third/bindMember': forAnyone<typeof api.bindMember>(({ body, headers }) => {
      const member = memberWith(body.member_email);
      codes.redeem(member.email, 'link Google', body.bind_code);
      linkIdentity(member, body.bind_id);
      return broker.signIn(member, headers);
    }),
  };
};
