import { randomUUID } from 'node:crypto';
import type { IncomingHttpHeaders } from 'node:http';

import type { AuthTokens, UserInfo } from '../src/core/types';

import { createClients } from './clients';
import { createInvitations } from './invitations';
import { utcTime } from './market/clock';
import { createAuthenticators } from './security/authenticators';
import { createCodes } from './security/codes';
import { createDevices, deviceOf, type KnownDevice } from './security/devices';
import { createFundPasswords } from './security/fundPasswords';
import { createMemberLogs } from './security/memberLogs';
import { createPassages } from './security/passages';
import { createPasskeys } from './security/passkeys';

export interface Member extends UserInfo {
  id: number;
  email: string;
  password: string;
  /** The six digits that money-moving actions ask for. */
  fundPassword?: string;
  /** What their authenticator app makes its codes from. */
  authenticatorSecret?: string;
  /** What stands between their right password and the app. */
  gate?: 'newDevice' | 'temporaryPassword' | 'locked';
  /** The others are left in peace, and so is whoever tests what they do. */
  getsAds?: boolean;
  /** The Google identity that signs them in. */
  googleEmail?: string;
}

export interface Session {
  member: Member;
  device: KnownDevice;
  accessToken: string;
  refreshToken: string;
  expired: boolean;
}

export interface Broker {
  members: Member[];
  addMember: (email: string, details: Partial<Member>) => Member;
  authenticators: ReturnType<typeof createAuthenticators>;
  codes: ReturnType<typeof createCodes>;
  devices: ReturnType<typeof createDevices>;
  fundPasswords: ReturnType<typeof createFundPasswords>;
  invitations: ReturnType<typeof createInvitations>;
  logs: ReturnType<typeof createMemberLogs>;
  passages: ReturnType<typeof createPassages>;
  passkeys: ReturnType<typeof createPasskeys>;
  /** Signs a member in on the device that the request's headers name. */
  signIn: (member: Member, headers?: IncomingHttpHeaders) => AuthTokens;
  /** Ends what the device was signed in with, renewals included. */
  signOut: (device: KnownDevice) => void;
  /** The session of an "Authorization" header, unless its token is unknown or expired. */
  sessionOf: (authorization: string | undefined) => Session | undefined;
  renew: (refreshToken: unknown) => AuthTokens | undefined;
  /** Lets every access token run out; with `refreshToo` nobody can renew theirs either. */
  expireTokens: (refreshToo?: boolean) => void;
}

const TOKEN_LIFETIME = 2 * 60 * 60;

const member = (id: number, email: string, details: Partial<Member> = {}): Member => ({
  id,
  email,
  password: 'Demo1234',
  nickname: email.split('@')[0],
  status: 1,
  create_time: '2024-03-01 10:00:00',
  month_update_email_cnt: 0,
  month_update_email_cnt_limit: 3,
  country: 'United Kingdom',
  userType: 'user',
  ...details,
});

const seedMembers = (): Member[] => [
  member(1001, 'trader@demo.example', {
    nickname: 'Tara Trader',
    realname: 'Tara Trader',
    first_name: 'Tara',
    last_name: 'Trader',
    remark: 'I trade currencies and gold, never over the weekend.',
    parent_id: 1002,
    fundPassword: '123456',
    phone: '+447700900123',
    d_code: '+44',
  }),
  member(1002, 'partner@demo.example', {
    nickname: 'Ian Broker',
    realname: 'Ian Broker',
    userType: 'agent',
  }),
  member(1003, 'newcomer@demo.example', {
    nickname: 'Nora New',
    realname: 'Nora New',
    first_name: 'Nora',
    last_name: 'New',
  }),
  member(1004, 'traveller@demo.example', { nickname: 'Theo Traveller', gate: 'newDevice' }),
  member(1005, 'reset@demo.example', { nickname: 'Rita Reset', gate: 'temporaryPassword' }),
  member(1006, 'locked@demo.example', { nickname: 'Leo Locked', gate: 'locked' }),
  member(1007, 'reader@demo.example', { nickname: 'Rhea Reader', getsAds: true }),
  member(1008, 'company@demo.example', {
    nickname: 'Contoso',
    company_name: 'Contoso Trading Ltd',
    kyc_type: '1',
  }),
  ...createClients().map(({ id, email, ...details }) => member(id, email, details)),
];

/** `log` tells whoever runs the sandbox, as a mail or a text message would tell the member. */
export function createBroker(log: (line: string) => void): Broker {
  const sessions = new Set<Session>();

  const grant = (session: Session): AuthTokens => {
    const expire_time = Math.floor(Date.now() / 1000) + TOKEN_LIFETIME;
    return {
      access_token: session.accessToken,
      refresh_token: session.refreshToken,
      expire_at: TOKEN_LIFETIME,
      expire_time,
    };
  };
  const open = (owner: Member, device: KnownDevice): Session => {
    const session = {
      member: owner,
      device,
      accessToken: randomUUID(),
      refreshToken: randomUUID(),
      expired: false,
    };
    sessions.add(session);
    return session;
  };

  const members = seedMembers();
  const devices = createDevices();
  const logs = createMemberLogs();

  return {
    members,
    addMember(email, details) {
      const lastId = Math.max(...members.map(({ id }) => id));
      const added = member(lastId + 1, email, {
        create_time: utcTime(Date.now()),
        ...details,
      });
      members.push(added);
      return added;
    },
    authenticators: createAuthenticators(),
    codes: createCodes(log),
    devices,
    fundPasswords: createFundPasswords(),
    invitations: createInvitations(members),
    logs,
    passages: createPassages(({ member, headers }, scene) =>
      logs.addOperation(member, deviceOf(headers), scene),
    ),
    passkeys: createPasskeys(),
    signIn(owner, headers = {}) {
      const device = devices.signIn(owner, headers);
      logs.addSignIn(owner, device, device.type);
      return grant(open(owner, device));
    },
    signOut(device) {
      device.isSignedIn = false;
      for (const session of sessions) if (session.device === device) sessions.delete(session);
    },
    sessionOf(authorization) {
      const token = authorization?.replace(/^Bearer\s+/i, '');
      return [...sessions].find((session) => session.accessToken === token && !session.expired);
    },
    renew(refreshToken) {
      const old = [...sessions].find((session) => session.refreshToken === refreshToken);
      if (!old) return undefined;
      sessions.delete(old);
      return grant(open(old.member, old.device));
    },
    expireTokens(refreshToo = false) {
      if (refreshToo) sessions.clear();
      for (const session of sessions) session.expired = true;
    },
  };
}
