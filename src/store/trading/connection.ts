import { store } from '../index';

import {
  addressOf,
  isSameAccount,
  needsAuthorisation,
  requestAuthFrame,
  type GatewayAccount,
} from './gatewayAccount';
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
}

const BEAT = 5000;
const FIRST_WAIT = 3000;
const LONGEST_WAIT = 60_000;
/** Pings without a word in return, after which a socket counts as lost, however open it looks. */
const MOST_SILENT_BEATS = 3;

const OPEN = 1;
const CLOSED = 3;

/**
 * Holds the one socket to the gateway of the current account, and replaces it when it is lost.
 * What a socket that was replaced or closed still reports is not heard.
 */
export function createConnection(events: ConnectionEvents) {
  const readiness = createReadiness();
  let target: Target | undefined;
  let socket: WebSocket | undefined;
  let attempts = 0;
  let nextAttempt: ReturnType<typeof setTimeout> | undefined;
  let beat: ReturnType<typeof setInterval> | undefined;
  let renewal: Promise<boolean> | undefined;

  const isOpen = (): boolean => socket?.readyState === OPEN;

  /** False when there is no open socket to send on. */
  function send(frame: string): boolean {
    if (!isOpen()) return false;
    socket?.send(frame);
    return true;
  }

  function dropSocket(reason: Error): void {
    const old = socket;
    socket = undefined;
    clearInterval(beat);
    clearTimeout(nextAttempt);
    old?.close();
    readiness.fail(reason);
  }

  function reconnectLater(reason: Error): void {
    dropSocket(reason);
    attempts += 1;
    nextAttempt = setTimeout(open, Math.min(FIRST_WAIT * 2 ** (attempts - 1), LONGEST_WAIT));
  }

  async function introduce(own: WebSocket, { account }: Target): Promise<void> {
    try {
      const frame = needsAuthorisation(account) ? await requestAuthFrame(account) : undefined;
      if (own !== socket) return;
      if (frame) own.send(frame);
    } catch (failure) {
      if (own !== socket) return;
      // A refusal counts twice, so that the next attempt comes later than after a drop.
      attempts += 1;
      return reconnectLater(failure instanceof Error ? failure : new Error('Not authorised'));
    }
    events.onReady();
    readiness.succeed();
  }

  function open(): void {
    if (!target) return;
    const served = target;
    let own: WebSocket;
    try {
      own = new WebSocket(addressOf(served.account));
    } catch (failure) {
      return reconnectLater(failure as Error);
    }
    socket = own;
    // Counts once the gateway has shown that it keeps the connection alive too.
    let silentBeats = -Infinity;

    function keepAlive(): void {
      if (silentBeats >= MOST_SILENT_BEATS) {
        return reconnectLater(new Error('The gateway fell silent'));
      }
      silentBeats += 1;
      own.send('ping');
      events.onBeat();
    }

    own.onopen = () => {
      if (own !== socket) return;
      attempts = 0;
      beat = setInterval(keepAlive, BEAT);
      void introduce(own, served);
    };
    own.onmessage = ({ data }: { data: unknown }) => {
      if (own !== socket) return;
      const isKeepAlive = data === 'ping' || data === 'pong';
      if (isKeepAlive || silentBeats >= 0) silentBeats = 0;
      if (!isKeepAlive) events.onFrame(String(data));
    };
    own.onclose = () => {
      if (own === socket) reconnectLater(new Error('The gateway closed the connection'));
    };
  }

  async function renewAuthorisation({ account }: Target): Promise<boolean> {
    const own = socket;
    try {
      // The first introduction may still be under way.
      if (!readiness.isReady()) return await readiness.wait().then(() => true);
      const frame = await requestAuthFrame(account);
      return own === socket && send(frame);
    } catch {
      return false;
    }
  }

  function close(): void {
    target = undefined;
    attempts = 0;
    dropSocket(new Error('The connection was closed'));
  }

  return {
    isOpen,
    /** 0 connecting, 1 open, 2 closing, 3 closed. */
    state: (): number => socket?.readyState ?? CLOSED,
    /** Changes with every `connect` and `close`, but not when a lost socket is replaced. */
    target: () => target,
    /** Whether the socket is, or will be, that of this account in the present login. */
    serves: (account: GatewayAccount): boolean =>
      target?.token === store.getState().auth.token && isSameAccount(target.account, account),
    connect(account: GatewayAccount): void {
      close();
      target = { account, token: store.getState().auth.token };
      open();
    },
    /** Ends the wait for the next attempt. */
    retryNow(): void {
      if (socket) return;
      clearTimeout(nextAttempt);
      open();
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
