import type {
  LoginRiskChallenge,
  PolicyStep,
  RiskParams,
  SecurityPolicy,
  SecurityResult,
  VerificationType,
} from '../../src/core/api/securityApi';
import type { Member } from '../broker';
import { Refusal, signedIn, type Call, type Handler } from '../reply';
import { deviceOf } from '../security/devices';
import type { Passage } from '../security/passages';

/** Whom a verification is about: the signed-in member, or whoever signs in under the given name. */
function subject({ member, broker, headers }: Call): Member {
  const name = String(headers.identifierid).toLowerCase();
  const found =
    member ?? broker.members.find(({ email, phone }) => name === email || name === phone);
  if (!found) throw new Refusal(20022, 'This account is not known');
  return found;
}

function passageOf({ broker, body }: Call): Passage {
  const passage = broker.passages.find(body.passage_key);
  if (!passage) throw new Refusal(20020, 'The verification has expired');
  return passage;
}

/** What may answer in place of codes. */
const shortcuts = ({ broker, headers }: Call, member: Member) => {
  const main = broker.devices.main(member);
  return {
    has_default_device: main ? 1 : 0,
    is_default_device: main?.device_id === headers['device-id'] ? 1 : 0,
    credential: broker.passkeys.kindsOf(member),
  };
};

/** Sent with code 10086 to whoever signs in on a device that the member has not used. */
export const loginChallenge = (call: Call, member: Member): LoginRiskChallenge => ({
  security_code: 'new_device_login',
  main_device_login: 1,
  biometric: 1,
  ...shortcuts(call, member),
  email_text: member.email,
  ...(member.phone && { phone_verify: 1, phone_text: member.phone }),
});

/** Makes a change for which the member has to be verified. */
export const withPassage = <Result>(
  { broker, headers }: Call,
  scene: string,
  member: Member,
  change: () => Result,
): Result => broker.passages.redeem(headers.passagekey, scene, member, change);

function stepsFor(member: Member, isSigningIn: boolean, takesPasskey: boolean): PolicyStep[] {
  const step = (operator: 'AND' | 'OR', ...types: VerificationType[]) => [
    { operator, conditions: types.map((type) => ({ type })) },
  ];
  if (takesPasskey) return step('AND', 'biometric_validate');
  if (isSigningIn || !member.phone) return step('AND', 'email_validate');
  return step('OR', 'email_validate', 'sms_validate');
}

const addressFor = ({ member }: Passage, type: unknown): string =>
  (type === 'sms_validate' && member.phone) || member.email;

export const securityHandlers: Record<string, Handler> = {
  '/api/v2/security/get_risk_param': (call): RiskParams => {
    const member = signedIn(call);
    return {
      ban_time: 0,
      strategy: { main_device_login: 1, biometric: 1 },
      ...shortcuts(call, member),
      email: member.email,
      phone: member.phone,
      phone_verify: member.phone ? 1 : 0,
    };
  },
  '/api/security/begin': (call): SecurityPolicy => {
    const { broker, body, headers } = call;
    const member = subject(call);
    const takesPasskey = broker.passkeys.kindsOf(member).includes(Number(body.credential_type));
    const { key, scene, steps } = broker.passages.begin({
      scene: String(body.security_code),
      member,
      device: deviceOf(headers),
      steps: stepsFor(member, !call.member, takesPasskey),
      asksMainDevice: body.main_device_login === '1',
    });
    return { security_code: scene, passage_key: key, steps };
  },
  '/api/security/send_code': async (call) => {
    const { broker, body, headers, deviceSocket } = call;
    const passage = passageOf(call);
    if (passage.asksMainDevice) {
      if (!deviceSocket.ask(passage)) {
        throw new Refusal(10000, 'Your primary device is not online');
      }
      return { device_info: broker.devices.main(passage.member) };
    }
    if (body.verification_type === 'biometric_validate') {
      const options = await broker.passkeys.requestOptions(headers, passage.member);
      passage.optionsToken = options.options_token;
      return options;
    }
    broker.codes.send(addressFor(passage, body.verification_type), passage.scene);
    return null;
  },
  '/api/security/submit': async (call) => {
    const { broker, headers, body } = call;
    const passage = passageOf(call);
    const type = body.verification_type as VerificationType;
    if (type === 'biometric_validate') {
      const answer = JSON.parse(String(body.verification_code));
      await broker.passkeys.verify({ ...answer, options_token: passage.optionsToken }, headers);
    } else {
      broker.codes.redeem(addressFor(passage, type), passage.scene, body.verification_code);
    }
    passage.passed.add(type);
  },
  '/api/security/get_security_result': (call): SecurityResult => {
    const { isApproved } = passageOf(call);
    return { status: isApproved === undefined ? 0 : 1, can_verify: isApproved === true };
  },

  '/api/third/get_credential_code': (call) =>
    call.broker.passkeys.creationOptions(signedIn(call), call.headers),
  '/api/third/add_credential': async (call) => {
    const member = signedIn(call);
    await withPassage(call, 'add_credential', member, () =>
      call.broker.passkeys.add(member, call.body, call.headers),
    );
  },
  '/api/third/get_login_credential_code': ({ broker, headers }) =>
    broker.passkeys.requestOptions(headers),
  '/api/third/login_by_credential': async ({ broker, body, headers }) => {
    const member = await broker.passkeys.verify(body, headers);
    return { ...broker.signIn(member, headers), id: member.id };
  },
};
