import { randomUUID } from 'node:crypto';

import type { AuthTokens, UserInfo } from '../src/core/types';

export interface Member extends UserInfo {
  id: number;
  email: string;
  password: string;
  /** Whether the member has a live and a demo trading account. */
  hasRealAccount: boolean;
  hasDemoAccount: boolean;
  /** Unix seconds of the first deposit; 0 is never. */
  firstPayTime: number;
}

export interface Session {
  member: Member;
  accessToken: string;
  refreshToken: string;
  expired: boolean;
}

export interface Broker {
  members: Member[];
  /** Signs a member in on one more device. */
  signIn: (member: Member) => AuthTokens;
  /** The session of an "Authorization" header, unless its token is unknown or expired. */
  sessionOf: (authorization: string | undefined) => Session | undefined;
  renew: (refreshToken: unknown) => AuthTokens | undefined;
  /** Lets every access token run out; with `refreshToo` nobody can renew theirs either. */
  expireTokens: (refreshToo?: boolean) => void;
  /** Tells whoever runs the sandbox, as a mail or a text message would tell the member. */
  log: (line: string) => void;
  close: () => void;
}

const TOKEN_LIFETIME = 2 * 60 * 60;

const member = (id: number, email: string, details: Partial<Member> = {}): Member => ({
  id,
  email,
  password: 'Demo1234',
  nickname: email.split('@')[0],
  kyc_status: 9,
  status: 1,
  create_time: 1700000000,
  userType: 'user',
  hasRealAccount: true,
  hasDemoAccount: true,
  firstPayTime: 1700000000,
  ...details,
});

const seedMembers = (): Member[] => [
  member(1001, 'trader@demo.example', { nickname: 'Tara Trader' }),
  member(1002, 'partner@demo.example', { nickname: 'Ian Broker', userType: 'agent' }),
  member(1003, 'newcomer@demo.example', {
    nickname: 'Nora New',
    kyc_status: 0,
    hasRealAccount: false,
    hasDemoAccount: false,
    firstPayTime: 0,
  }),
];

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
  const open = (owner: Member): Session => {
    const session = {
      member: owner,
      accessToken: randomUUID(),
      refreshToken: randomUUID(),
      expired: false,
    };
    sessions.add(session);
    return session;
  };

  return {
    members: seedMembers(),
    signIn: (owner) => grant(open(owner)),
    sessionOf(authorization) {
      const token = authorization?.replace(/^Bearer\s+/i, '');
      return [...sessions].find((session) => session.accessToken === token && !session.expired);
    },
    renew(refreshToken) {
      const old = [...sessions].find((session) => session.refreshToken === refreshToken);
      if (!old) return undefined;
      sessions.delete(old);
      return grant(open(old.member));
    },
    expireTokens(refreshToo = false) {
      if (refreshToo) sessions.clear();
      for (const session of sessions) session.expired = true;
    },
    log,
    close: () => sessions.clear(),
  };
}
