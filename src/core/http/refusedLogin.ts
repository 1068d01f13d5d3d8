import { storage } from '@/platform/storage';

import { pause } from '../pause';

import { isEnvelope } from './envelope';

/** Another after each sign-in; null while nobody is signed in. */
export type Login = number | null;

interface Server {
  getLogin: () => Login;
  /** Gives the new token, or null when there is none to be had. */
  renew: () => Promise<string | null>;
  /** Whether the stored token has run out by the phone's clock. */
  isTokenExpired: () => Promise<boolean>;
  /** Whether the server refuses the token also where the member is known best. */
  refuses: (token: string) => Promise<boolean>;
}

/** How a refused request is sent again, and whether for the last time. */
interface Repeat {
  token: string;
  isLast: boolean;
}

/** How often something is refused, and the milliseconds in between. */
interface Refusals {
  times: number;
  rest: number;
}

/** One web server in ten may refuse what all others take. So many refusals are no slip, and end a login. */
const SURE: Refusals = { times: 3, rest: 1000 };
/** Enough to renew it, for which a member whose token has run out is waiting. */
const LIKELY: Refusals = { times: 2, rest: 0 };
/** Milliseconds until all of the broker's servers have heard of a renewed login. */
const SPREAD = 2000;
/** Milliseconds in which a renewed token cannot have run out by itself. */
const SHORTEST_LIFE = 60_000;
/** Milliseconds for which an answer about a token counts. */
const ANSWER_LIFE = 10_000;

// The clock of a phone can be set back.
const since = (time: number): number => Math.abs(Date.now() - time);

/**
 * Decides what becomes of a request whose token was refused. The login is renewed once. Where the new token
 * is refused too, the server is asked whether that is its last word: each renewal reopens the phone's
 * sockets, and over one service that refuses everybody all phones would renew without end.
 */
export function createRefusedLogin({ getLogin, renew, isTokenExpired, refuses }: Server) {
  let running: { login: Login; token: Promise<string | null>; refusal: Promise<null> } | undefined;
  /** On a phone whose clock is hours ahead, a new token seems to have run out already. */
  let renewed: { token: string | null; time: number; seemsExpired: boolean } | undefined;
  let asked: { token: string; time: number; answer: Promise<boolean | undefined> } | undefined;

  async function isRefused(
    ask: () => Promise<boolean>,
    { times, rest }: Refusals,
    login = getLogin(),
  ): Promise<boolean> {
    // The next member's login is neither asked about nor renewed.
    if (getLogin() !== login || !(await ask())) return false;
    if (times === 1) return true;
    await pause(rest);
    return isRefused(ask, { times: times - 1, rest }, login);
  }

  function startRenewal(login: Login) {
    let tellRefusal = (_: null) => {};
    const refusal = new Promise<null>((resolve) => (tellRefusal = resolve));
    async function run() {
      let token: string | null = null;
      await isRefused(async () => {
        // The phone may sleep before it reads the answer.
        const time = Date.now();
        try {
          token = await renew();
          renewed = { token, time, seemsExpired: await isTokenExpired() };
          // Some servers renew a login with the token that it had.
          asked = undefined;
          return false;
        } catch (failure) {
          if (!isEnvelope(failure) || failure.code !== 401) throw failure;
          tellRefusal(null);
          return true;
        }
      }, SURE);
      return token;
    }
    const token = run().finally(() => {
      if (running?.token === token) running = undefined;
    });
    return { login, token, refusal };
  }

  /** One renewal serves all who wait. Whoever signs out waits for no second word. */
  function renewOnce(endsLogin: boolean): Promise<string | null> {
    const login = getLogin();
    if (running?.login !== login) running = startRenewal(login);
    return endsLogin ? Promise.race([running.token, running.refusal]) : running.token;
  }

  /** Undefined where nobody can say. */
  function isTokenRefused(token: string, refusals: Refusals): Promise<boolean | undefined> {
    if (asked?.token !== token || since(asked.time) >= ANSWER_LIFE) {
      const answer = isRefused(() => refuses(token), refusals).catch(() => undefined);
      const question = { token, time: Date.now(), answer };
      void answer.then(() => (question.time = Date.now()));
      asked = question;
    }
    return asked.answer;
  }

  /** Gives nothing when the login is over. Rejects when it could not be renewed. */
  return async function findRepeat(sent: string, endsLogin = false): Promise<Repeat | undefined> {
    const login = getLogin();
    const withNewToken = async () => {
      const token = getLogin() === login ? await renewOnce(endsLogin) : null;
      return token ? { token, isLast: false } : undefined;
    };
    const isExpired = await isTokenExpired();
    // Read after it, or a renewal could end unseen in between.
    const stored = await storage.getItem('access_token').catch(() => null);
    // Another request has renewed the login meanwhile.
    if (sent && stored && sent !== stored) return { token: stored, isLast: false };
    // While new tokens are being stored, their expiry is there before they are.
    if (sent !== renewed?.token || running?.login === login) return withNewToken();
    const { time, seemsExpired } = renewed;
    const isYoung = () => since(time) < SHORTEST_LIFE;
    if (endsLogin) return isYoung() ? undefined : withNewToken();
    if (isExpired && !seemsExpired && !isYoung()) return withNewToken();
    const refused = await isTokenRefused(sent, isYoung() ? SURE : LIKELY);
    // It may have run out since it was asked about, on a phone that slept.
    if (refused !== false && !isYoung()) return withNewToken();
    if (refused) return undefined;
    await pause(Math.max(0, SPREAD - since(time)));
    return { token: sent, isLast: true };
  };
}
