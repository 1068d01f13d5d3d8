import { randomUUID } from 'node:crypto';
import type { IncomingHttpHeaders } from 'node:http';

import type {
  AuthenticationResponseJSON,
  RegistrationResponseJSON,
  WebAuthnCredential,
} from '@simplewebauthn/server';

import type { PasskeyCredential } from '../../src/core/api/securityApi';
import type { Member } from '../broker';
import { Refusal } from '../reply';

import { deviceOf } from './devices';

export interface Passkey {
  credential: WebAuthnCredential;
  member: Member;
  /** 1 iOS, 2 Android. */
  kind: number;
  /** What the member reads of it. */
  record: PasskeyCredential;
}

const seconds = () => Math.floor(Date.now() / 1000);

/** Passkeys belong to the address that the app was opened at. */
function relyingParty({ origin = 'http://localhost' }: IncomingHttpHeaders) {
  return { expectedOrigin: origin, expectedRPID: new URL(origin).hostname };
}

/** Loaded when a passkey first needs it, since it takes a while. */
const webauthn = () => import('@simplewebauthn/server');

const refuse = (failure: Error): never => {
  throw new Refusal(20031, failure.message);
};

export function createPasskeys() {
  let passkeys: Passkey[] = [];
  let lastId = 0;
  /** What each token of options expects to be signed. */
  const challenges = new Map<unknown, string>();

  function withToken<Options extends { challenge: string }>(options: Options) {
    const options_token = randomUUID();
    challenges.set(options_token, options.challenge);
    return { ...options, options_token };
  }

  function expected(token: unknown, headers: IncomingHttpHeaders) {
    const expectedChallenge = challenges.get(token);
    if (!expectedChallenge) throw new Refusal(20030, 'The passkey request has expired');
    challenges.delete(token);
    return { expectedChallenge, requireUserVerification: false, ...relyingParty(headers) };
  }

  const of = (member: Member) => passkeys.filter((passkey) => passkey.member === member);

  function find(member: Member, id: unknown): Passkey {
    const passkey = of(member).find(({ record }) => String(record.id) === String(id));
    if (!passkey) throw new Refusal(20032, 'This passkey is not known');
    return passkey;
  }

  return {
    kindsOf: (member: Member) => [...new Set(of(member).map(({ kind }) => kind))],
    recordsOf: (member: Member) => of(member).map(({ record }) => record),
    rename(member: Member, id: unknown, name: string): void {
      find(member, id).record.name = name;
    },
    remove(member: Member, id: unknown): void {
      const removed = find(member, id);
      passkeys = passkeys.filter((passkey) => passkey !== removed);
    },

    creationOptions: async (member: Member, headers: IncomingHttpHeaders) =>
      withToken(
        await (
          await webauthn()
        ).generateRegistrationOptions({
          rpName: 'Sandbox',
          rpID: relyingParty(headers).expectedRPID,
          userName: member.email,
          userID: new TextEncoder().encode(String(member.id)),
          authenticatorSelection: { residentKey: 'required', userVerification: 'preferred' },
        }),
      ),

    async add(
      member: Member,
      { options_token, ...answer }: Record<string, unknown>,
      headers: IncomingHttpHeaders,
    ): Promise<void> {
      const { verifyRegistrationResponse } = await webauthn();
      const { registrationInfo } = await verifyRegistrationResponse({
        response: { ...answer, clientExtensionResults: {} } as RegistrationResponseJSON,
        ...expected(options_token, headers),
      }).catch(refuse);
      if (!registrationInfo) throw new Refusal(20031, 'The passkey could not be verified');
      const kind = headers['app-type'] === 'ios' ? 1 : 2;
      const { os, browser } = deviceOf(headers);
      const record = {
        id: ++lastId,
        name: `${os} ${browser}`,
        is_cloud: registrationInfo.credentialDeviceType === 'multiDevice' ? 1 : 0,
        brand: kind,
        create_time: seconds(),
        last_time: 0,
      };
      passkeys.push({ credential: registrationInfo.credential, member, kind, record });
    },

    /** Without a member, any passkey may sign. */
    requestOptions: async (headers: IncomingHttpHeaders, member?: Member) =>
      withToken(
        await (
          await webauthn()
        ).generateAuthenticationOptions({
          rpID: relyingParty(headers).expectedRPID,
          allowCredentials: member && of(member).map(({ credential }) => credential),
        }),
      ),

    /** Gives the member whose passkey signed. */
    async verify(
      { options_token, ...answer }: Record<string, unknown>,
      headers: IncomingHttpHeaders,
    ): Promise<Member> {
      const passkey = passkeys.find(({ credential }) => credential.id === answer.id);
      if (!passkey) throw new Refusal(20032, 'This passkey is not known');
      const { verifyAuthenticationResponse } = await webauthn();
      const { verified, authenticationInfo } = await verifyAuthenticationResponse({
        response: { ...answer, clientExtensionResults: {} } as AuthenticationResponseJSON,
        credential: passkey.credential,
        ...expected(options_token, headers),
      }).catch(refuse);
      if (!verified) throw new Refusal(20031, 'The passkey could not be verified');
      passkey.credential.counter = authenticationInfo.newCounter;
      passkey.record.last_time = seconds();
      return passkey.member;
    },
  };
}
