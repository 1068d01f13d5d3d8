import type { AuthTokens } from '../../src/core/types';
import type { Broker, Member } from '../broker';
import { Refusal, type Call, type Handler } from '../reply';

import { loginChallenge, withPassage } from './security';

const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');

const findByEmail = ({ members }: Broker, email: unknown): Member | undefined =>
  members.find((member) => member.email === textOf(email).toLowerCase());

function memberWith({ broker, body }: Call, field = 'email'): Member {
  const member = findByEmail(broker, body[field]);
  if (!member) throw new Refusal(20002, 'No member has this e-mail address');
  return member;
}

/** Signs in a member whose password is right, unless something else stands in the way. */
function passGate(call: Call, member: Member): AuthTokens {
  const { broker, headers } = call;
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
  const isKnown = broker.devices.has(member, textOf(headers['device-id']));
  if (member.gate !== 'newDevice' || isKnown) return signIn();
  if (!headers.passagekey) {
    throw new Refusal(10086, 'Please verify this device', loginChallenge(call, member));
  }
  return withPassage(call, 'new_device_login', member, signIn);
}

/** Stands for a Google identity that no member has linked. */
const BIND_ID = /^google:(.+)/;

const linkIdentity = (member: Member, bindId: unknown): void => {
  member.googleEmail = BIND_ID.exec(textOf(bindId))?.[1];
};

const PURPOSES: Record<string, string> = { 0: 'register', 2: 'reset password' };

export const signInHandlers: Record<string, Handler> = {
  '/api/pub/login': (call) => {
    const { broker, body } = call;
    const member =
      body.type === 1
        ? broker.members.find(({ phone }) => phone === body.phone)
        : findByEmail(broker, body.email);
    if (!member || member.password !== body.password)
      throw new Refusal(20001, 'Wrong account or password');
    return passGate(call, member);
  },
  '/api/pub/check_email': ({ broker, body }) => {
    if (findByEmail(broker, body.email)) throw new Refusal(20003, 'Email already exists');
  },
  '/api/pub/get_code': (call) => {
    const { broker, body } = call;
    const purpose = PURPOSES[String(body.type)];
    if (!purpose) throw new Refusal(400, 'Unknown type of code');
    if (purpose === 'reset password') memberWith(call);
    broker.codes.send(textOf(body.email).toLowerCase(), purpose);
  },
  '/api/pub/reset_pwd': (call) => {
    const member = memberWith(call);
    call.broker.codes.redeem(member.email, 'reset password', call.body.code);
    member.password = textOf(call.body.password);
  },
  '/api/pub/set_admin_reset_password': ({ broker, body }) => {
    const member = broker.members.find(
      ({ id, gate }) => gate === 'temporaryPassword' && body.reset_token === `reset-${id}`,
    );
    if (!member) throw new Refusal(20004, 'Please log in again to choose a new password');
    member.password = textOf(body.password);
    member.gate = undefined;
  },
  '/api/pub/get_share_setting': ({ body }) => ({
    hidden_share: textOf(body.code).startsWith('HIDDEN') ? 1 : 0,
  }),
  '/api/pub/reg': ({ broker, body, headers }) => {
    const email = textOf(body.email).toLowerCase();
    if (findByEmail(broker, email)) throw new Refusal(20003, 'Email already exists');
    if (!body.bindId) broker.codes.redeem(email, 'register', body.code);
    const member = broker.addMember(email, {
      password: textOf(body.password),
      nickname: textOf(body.company_name) || `${body.firstname} ${body.lastname}`,
      phone: textOf(body.phone),
      d_code: textOf(body.area),
      gate: 'newDevice',
    });
    linkIdentity(member, body.bindId);
    return broker.signIn(member, headers);
  },

  '/api/third/google_check': ({ broker, body, headers }) => {
    const { data } = body.google_token as { data: { user: { email: string } } };
    const { email } = data.user;
    const member = broker.members.find(({ googleEmail }) => googleEmail === email);
    return member ? broker.signIn(member, headers) : { email, bind_id: `google:${email}` };
  },
  '/api/third/sendBindCode': (call) =>
    call.broker.codes.send(memberWith(call, 'member_email').email, 'link Google'),
  '/api/third/bindMember': (call) => {
    const { broker, body, headers } = call;
    const member = memberWith(call, 'member_email');
    broker.codes.redeem(member.email, 'link Google', body.bind_code);
    linkIdentity(member, body.bind_id);
    return broker.signIn(member, headers);
  },
};
