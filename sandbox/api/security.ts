import type { IncomingHttpHeaders } from 'node:http';

import type * as api from '../../src/core/api/securityApi';
import { BLOCK } from '../book/payoutAccounts';
import type { Broker, Member } from '../broker';
import { forAnyone, forMember, Refusal, type Family } from '../reply';
import { deviceOf } from '../security/devices';
import type { Passage } from '../security/passages';

/** What the member holds that may answer beside or in place of sent codes. */
const shortcuts = ({ devices, passkeys }: Broker, headers: IncomingHttpHeaders, member: Member) => {
  const main = devices.main(member);
  return {
    has_default_device: main ? 1 : 0,
    is_default_device: main?.device_id === headers['device-id'] ? 1 : 0,
    credential: passkeys.kindsOf(member),
    bind_google_secret: member.authenticatorSecret ? 1 : 0,
  };
};

/** Sent with code 10086 to whoever signs in on a device that the member has not used. */
export const loginChallenge = (
  broker: Broker,
  headers: IncomingHttpHeaders,
  member: Member,
): api.LoginRiskChallenge => ({
  security_code: 'new_device_login',
  main_device_login: 1,
  biometric: 1,
  ...shortcuts(broker, headers, member),
  email_text: member.email,
  ...(member.phone && { phone_verify: 1, phone_text: member.phone }),
});

function stepsFor(member: Member, isSigningIn: boolean, takesPasskey: boolean): api.PolicyStep[] {
  const step = (operator: 'AND' | 'OR', ...types: api.VerificationType[]) => [
    { operator, conditions: types.map((type) => ({ type })) },
  ];
  if (takesPasskey) return step('AND', 'biometric_validate');
  if (member.authenticatorSecret) return step('AND', 'app_validate');
  if (isSigningIn || !member.phone) return step('AND', 'email_validate');
  return step('OR', 'email_validate', 'sms_validate');
}

const addressFor = ({ member }: Passage, type: unknown): string =>
  (type === 'sms_validate' && member.phone) || member.email;

/** The changes that keep the member's money in for a while. */
const BLOCKING = ['bind_auth', 'update_email'];

/** The fields that passkeys come with depend on the device. */
type PasskeyBody = Record<string, unknown>;

export const createSecurityHandlers: Family = ({ broker, book, deviceSocket }) => {
  const { authenticators, codes, devices, passages, passkeys } = broker;

  function passageOf({ passage_key }: { passage_key: string }): Passage {
    const passage = passages.find(passage_key);
    if (!passage) throw new Refusal(20020, 'The verification has expired');
    return passage;
  }

  /** Whom a verification is about when nobody is signed in: the name that they try to do it with. */
  function named({ identifierid }: IncomingHttpHeaders): Member {
    const name = String(identifierid).toLowerCase();
    const found = broker.members.find(({ email, phone }) => name === email || name === phone);
    if (!found) throw new Refusal(20022, 'This account is not known');
    return found;
  }

  return {
    '/api/v2/security/get_risk_param': forMember<typeof api.getRiskV2ParamsApi>(
      ({ member, headers, body }) => ({
        ban_time: BLOCKING.includes(body.security_code) ? BLOCK : 0,
        strategy: { main_device_login: 1, biometric: 1 },
        ...shortcuts(broker, headers, member),
        email: member.email,
        phone: member.phone,
        phone_verify: member.phone ? 1 : 0,
      }),
    ),
    '/api/security/get_limitation_time_info': forMember<typeof api.getForbiddenTime>(
      ({ member }) => {
        const { seconds = 0, reason = '' } = book.payoutBlockOf(member) ?? {};
        return { remaining_time: seconds, risk_security_text: reason };
      },
    ),
    '/api/security/begin': forAnyone<typeof api.getSecurityPolicy>((call) => {
      const { body, headers } = call;
      const member = call.member ?? named(headers);
      const takesPasskey = passkeys.kindsOf(member).includes(Number(body.credential_type));
      const { key, scene, steps } = passages.begin({
        scene: body.security_code,
        member,
        device: deviceOf(headers),
        steps: stepsFor(member, !call.member, takesPasskey),
        asksMainDevice: body.main_device_login === '1',
      });
      return { security_code: scene, passage_key: key, steps };
    }),
    '/api/security/send_code': forAnyone<typeof api.sendRiskCode<object | null>>(
      async ({ body, headers }) => {
        const passage = passageOf(body);
        if (passage.asksMainDevice) {
          if (!deviceSocket.ask(passage)) {
            throw new Refusal(10000, 'Your primary device is not online');
          }
          return { device_info: devices.main(passage.member) };
        }
        if (body.verification_type === 'biometric_validate') {
          const options = await passkeys.requestOptions(headers, passage.member);
          passage.optionsToken = options.options_token;
          return options;
        }
        codes.send(addressFor(passage, body.verification_type), passage.scene);
        return null;
      },
    ),
    '/api/security/submit': forAnyone<typeof api.submitRiskCode>(async ({ headers, body }) => {
      const passage = passageOf(body);
      const { verification_type: type, verification_code: code } = body;
      if (type === 'biometric_validate') {
        const answer = JSON.parse(code);
        await passkeys.verify({ ...answer, options_token: passage.optionsToken }, headers);
      } else if (type === 'app_validate') authenticators.check(passage.member, code);
      else codes.redeem(addressFor(passage, type), passage.scene, code);
      passage.passed.add(type);
    }),
    '/api/security/get_security_result': forAnyone<typeof api.getSecurytyResultApi>(({ body }) => {
      const { isApproved } = passageOf(body);
      return { status: isApproved === undefined ? 0 : 1, can_verify: isApproved === true };
    }),

    '/api/third/get_credential_code': forMember<typeof api.getPassKeyParams>(
      ({ member, headers }) => passkeys.creationOptions(member, headers),
    ),
    '/api/third/add_credential': forMember<typeof api.addPassKeyParams, PasskeyBody>((call) =>
      passages.redeem(call, 'add_credential', () =>
        passkeys.add(call.member, call.body, call.headers),
      ),
    ),
    '/api/third/get_login_credential_code': forAnyone<typeof api.getLoginPassKeyParams>(
      ({ headers }) => passkeys.requestOptions(headers),
    ),
    '/api/third/login_by_credential': forAnyone<typeof api.loginByPassKey, PasskeyBody>(
      async ({ body, headers }) => {
        const member = await passkeys.verify(body, headers);
        return { ...broker.signIn(member, headers), id: member.id };
      },
    ),
  };
};
