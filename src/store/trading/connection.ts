import { restAfter } from '@/core/restAfter';
import { OPENS_SOCKETS_TOGETHER } from '@/platform/sockets';

import { store } from '../index';

import {
  addressOf,
  isSameAccount,
  needsAuthorisation,
  requestAuthFrame,
  type GatewayAccount,
} from './gatewayAccount';
import { createGatewaySearch } from './gatewaySearch';
import { createHeartbeat, LONGEST_SILENCE } from './heartbeat';
import { createKeptSockets } from './keptSockets';
import { createReadiness } from './readiness';

/** An account in one login: another token takes another socket, even for the same account. */
interface Target {
  account: GatewayAccount;
  token: string | null;
}

interface ConnectionEvents {
  /** The gateway takes commands from now on. */
  onReady: () => void;
  /** Every five seconds while the socket is open. */
  onBeat: () => void;
  onFrame: (frame: string) => void;
  /** Attempts come to nothing: the gateway may have moved to another address. */
  onMissing: () => void;
}

/**
 * Milliseconds for a socket to open. Phones themselves wait up to a minute, or for ever, while the
 * signal may long be back.
 */
const OPENING = { first: 10_000, later: 20_000 };
/** Milliseconds for which one may open all the same once another attempt takes its turn. */
const SLOW_OPENING = 20_000;
/**
 * Milliseconds for which answers may still come on an open socket that another has replaced. A silent one
 * has as long as without an order: while they carry that out, some gateways answer nothing else.
 */
const FAREWELL = { usual: 3000, silent: LONGEST_SILENCE };
/**
 * Milliseconds after which an attempt to connect gives way to another, for whoever wants to trade. The
 * next has twice as long, or a slow gateway would never come to an end.
 */
const LONGEST_ATTEMPT = 8000;

const CONNECTING = 0;
const OPEN = 1;
const CLOSED = 3;

/**
 * Holds the one socket to the gateway of the current account, and replaces it when it is lost.
 * What a socket that was replaced or closed still reports is not heard, with two exceptions. One that was
 * open, as under a renewed login, may have an answer to an order on its way. One that was still opening, as on
 * a slow line, is used if it opens before the next.
 */
export function createConnection(events: ConnectionEvents) {
  const readiness = createReadiness();
  const search = createGatewaySearch(events.onMissing);
  const heartbeat = createHeartbeat({
    sendPing: () => send('ping'),
    onBeat() {
      // A gateway in trouble lets clients in and sends them away again.
      if (readiness.isReady()) attempts = 0;
      events.onBeat();
    },
    onSilence: () => reconnectLater(new Error('The gateway fell silent')),
    onSilenceAfterOrder: replaceSilent,
  });
  let target: Target | undefined;
  let socket: WebSocket | undefined;
  /** Those that were replaced while they were open, and on which answers may still come. */
  const leaving = createKeptSockets(() => {
    // Until the next is there, nobody hears the gateway any more.
    if (!readiness.isReady()) hasMissedNews = true;
  });
  /** Those that were still opening when another attempt took their turn. */
  const opening = createKeptSockets();
  /** Those in vain since the gateway was last there for a while. */
  let attempts = 0;
  /** When the latest began, on the clock of `performance.now`. */
  let begunAt = 0;
  let longestAttempt = LONGEST_ATTEMPT;
  /** From the loss of a socket until the next is ready: orders may have changed unheard. */
  let hasMissedNews = false;
  /** Leads to the next attempt: it gives up the present one, or ends the rest after it. */
  let nextAttempt: ReturnType<typeof setTimeout> | undefined;
  let renewal: Promise<boolean> | undefined;

  const isOpen = (): boolean => socket?.readyState === OPEN;

  /** False when there is no open socket to send on. */
  function send(frame: string): boolean {
    if (!isOpen()) return false;
    socket?.send(frame);
    return true;
  }

  function dropSocket(): void {
    const old = socket;
    socket = undefined;
    heartbeat.stop();
    clearTimeout(nextAttempt);
    old?.close();
    readiness.restart();
  }

  function reconnectLater(reason: Error): void {
    dropSocket();
    readiness.fail(reason);
    hasMissedNews = true;
    attempts += 1;
    const rest = restAfter(attempts);
    nextAttempt = setTimeout(open, rest);
    search.byChance(rest);
  }

  async function introduce(own: WebSocket, { account }: Target): Promise<void> {
    // Members hear why their first attempt fails, not each time that the app tries again by itself.
    const isBackground = attempts > 0;
    try {
      const frame = needsAuthorisation(account)
        ? await requestAuthFrame(account, { isBackground })
        : undefined;
      if (own !== socket) return;
      if (frame) own.send(frame);
    } catch (failure) {
      if (own !== socket) return;
      // A refusal counts twice, so that the next attempt comes later than after a drop.
      attempts += 1;
      return reconnectLater(failure instanceof Error ? failure : new Error('Not authorised'));
    }
    // From the answer on silence counts.
    heartbeat.ping();
    events.onReady();
    hasMissedNews = false;
    longestAttempt = LONGEST_ATTEMPT;
    readiness.succeed();
  }

  function open(): void {
    if (!target) return;
    const served = target;
    begunAt = performance.now();
    let own: WebSocket;
    try {
      own = new WebSocket(addressOf(served.account));
    } catch (failure) {
      return reconnectLater(failure as Error);
    }
    socket = own;
    nextAttempt = setTimeout(
      () => {
        keepOpening();
        reconnectLater(new Error('The socket did not open'));
      },
      attempts === 0 ? OPENING.first : OPENING.later,
    );

    own.onopen = () => {
      if (opening.take(own)) {
        dropSocket();
        socket = own;
        // The code that follows has as long as any other attempt.
        begunAt = performance.now();
      }
      // Android cannot close a socket before it is open.
      if (own !== socket) return own.close();
      opening.closeAll();
      clearTimeout(nextAttempt);
      heartbeat.start();
      void introduce(own, served);
    };
    own.onmessage = ({ data }: { data: unknown }) => {
      const isKeepAlive = data === 'ping' || data === 'pong';
      if (own === socket) heartbeat.hear(isKeepAlive);
      else if (!leaving.has(own)) return;
      if (!isKeepAlive) events.onFrame(String(data));
    };
    own.onclose = () => {
      if (own === socket) reconnectLater(new Error('The gateway closed the connection'));
      else leaving.end(own);
    };
  }

  async function renewAuthorisation({ account }: Target): Promise<boolean> {
    const own = socket;
    try {
      if (readiness.isReady()) {
        // Whoever waits for an order reads there that it has failed.
        const frame = await requestAuthFrame(account, { isBackground: true });
        if (own === socket && serves(account)) return send(frame);
        // The request has renewed the login, which takes another socket.
        if (own === socket) connect(account);
      }
      // A socket that is new introduces the client by itself.
      await readiness.wait();
      return true;
    } catch {
      return false;
    }
  }

  function close(): void {
    target = undefined;
    attempts = 0;
    longestAttempt = LONGEST_ATTEMPT;
    search.reset();
    // Also while the app rests.
    hasMissedNews = true;
    leaving.closeAll();
    opening.closeAll();
    dropSocket();
    readiness.fail(new Error('The connection was closed'));
  }

  /** Lets another socket take the place of this one, which closes once it has told the last answers. */
  function leaveSocket(farewell = FAREWELL.usual): void {
    if (!socket || !isOpen()) return;
    leaving.keep(socket, farewell);
    socket = undefined;
  }

  /** On a slow line every new attempt would otherwise begin from nothing. */
  function keepOpening(): void {
    if (!OPENS_SOCKETS_TOGETHER || socket?.readyState !== CONNECTING) return;
    opening.keep(socket, SLOW_OPENING);
    socket = undefined;
  }

  /** Whoever waits for the gateway goes on waiting. */
  function beginAnew(): void {
    dropSocket();
    attempts = 0;
    open();
  }

  /** Another takes the place of a socket on which nothing is heard any more. */
  function replaceSilent(): void {
    keepOpening();
    leaveSocket(FAREWELL.silent);
    hasMissedNews = true;
    beginAnew();
  }

  /** An attempt that has taken so long will hardly lead to a gateway that takes commands. */
  const isStuck = (): boolean =>
    socket !== undefined && !readiness.isReady() && performance.now() - begunAt > longestAttempt;

  /** Whether the socket is, or will be, that of this account in the present login. */
  function serves(account: GatewayAccount): boolean {
    return target?.token === store.getState().auth.token && isSameAccount(target.account, account);
  }

  function connect(account: GatewayAccount): void {
    const before = target?.account;
    const isSameLogin = before?.loginid === account.loginid;
    // A renewed login or a gateway that has moved takes another socket, but is no reason to give up waiting
    // for this account.
    if (isSameLogin && before.server_name === account.server_name) leaveSocket();
    else if (before) {
      close();
      // Nobody has seen the orders of another account yet. This one's server may only have a new name.
      hasMissedNews = isSameLogin;
    }
    opening.closeAll();
    target = { account, token: store.getState().auth.token };
    beginAnew();
  }

  return {
    isOpen,
    /** 0 connecting, 1 open, 2 closing, 3 closed. */
    state: (): number => socket?.readyState ?? CLOSED,
    /** Changes with every `connect` and `close`, but not when a lost socket is replaced. */
    target: () => target,
    serves,
    connect,
    /** Ends the rest between two attempts, or one that is stuck. Any other goes on. */
    retryNow(): void {
      const isInVain = !readiness.isReady() && attempts > 0;
      if (isInVain || isStuck()) search.now();
      if (isStuck()) {
        longestAttempt *= 2;
        replaceSilent();
      } else if (!socket) beginAnew();
    },
    /** Whether orders may have changed unheard since the gateway was last there. */
    hasMissedNews: (): boolean => hasMissedNews || isStuck(),
    ping: heartbeat.ping,
    onUnanswered: heartbeat.onUnanswered,
    /** The network is back: what was opening without it will hardly open any more. */
    onNetwork(): void {
      if (socket && socket.readyState !== CONNECTING) return;
      opening.closeAll();
      beginAnew();
    },
    /** Resolves once the gateway takes commands. */
    whenReady: readiness.wait,
    send,
    /** Introduces the client again, once for all who ask meanwhile; false when that failed. */
    async authorise(): Promise<boolean> {
      if (!target) return false;
      renewal ??= renewAuthorisation(target).finally(() => {
        renewal = undefined;
      });
      return renewal;
    },
    close,
  };
}

export type Connection = ReturnType<typeof createConnection>;
