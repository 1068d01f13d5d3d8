import { mtSafeCodeApi } from '@/core/api/tradeApi';
import type { SocketAccount } from '@/core/trading/types';

import { store } from '../index';

export type GatewayAccount = Pick<SocketAccount, 'server_host' | 'server_name' | 'loginid'>;

/** An account in one login: another token takes another socket, even for the same account. */
interface Target {
  account: GatewayAccount;
  token: string | null;
}

interface ConnectionEvents {
  /** A socket has opened, `again` after one that was lost. Nothing has been sent yet. */
  onOpen: (again: boolean) => void;
  /** The gateway takes commands from now on. */
  onReady: () => void;
  /** Every five seconds while the socket is open. */
  onBeat: () => void;
  onFrame: (frame: string) => void;
}

const BEAT = 5000;
const FIRST_WAIT = 3000;
const LONGEST_WAIT = 60_000;
/** How long anybody waits for an account to become ready. */
const PATIENCE = 15_000;
/** Unanswered pings after which a socket counts as lost, however open it looks. */
const MISSED_PINGS = 3;

const OPEN = 1;
const CLOSED = 3;

const addressOf = ({ server_host, server_name, loginid }: GatewayAccount): string =>
  `${server_host}?auth=1&servername=${encodeURIComponent(server_name)}` +
  `&loginid=${encodeURIComponent(loginid)}`;

const needsAuthorisation = ({ loginid }: GatewayAccount): boolean =>
  store.getState().auth.isLoggedIn && Number(loginid) !== 0;

async function requestSafeCode({ server_name, loginid }: GatewayAccount): Promise<string> {
  const { data } = await mtSafeCodeApi({ exchange_name: server_name, loginid: String(loginid) });
  return data.safe_code;
}

/**
 * Holds the one socket to the gateway of the current account, and replaces it when it is lost.
 * What a socket that was replaced or closed still reports is not heard.
 */
export function createConnection({ onOpen, onReady, onBeat, onFrame }: ConnectionEvents) {
  let target: Target | undefined;
  let socket: WebSocket | undefined;
  let isReady = false;
  let attempts = 0;
  let nextAttempt: ReturnType<typeof setTimeout> | undefined;
  let beat: ReturnType<typeof setInterval> | undefined;
  let waiting: ((failure?: Error) => void)[] = [];
  let renewal: Promise<boolean> | undefined;

  const isOpen = (): boolean => socket?.readyState === OPEN;

  function settle(failure?: Error): void {
    const callers = waiting;
    waiting = [];
    for (const caller of callers) caller(failure);
  }

  function dropSocket(): void {
    const old = socket;
    socket = undefined;
    isReady = false;
    clearInterval(beat);
    clearTimeout(nextAttempt);
    old?.close();
  }

  function reconnectLater(failure: Error): void {
    dropSocket();
    attempts += 1;
    nextAttempt = setTimeout(open, Math.min(FIRST_WAIT * 2 ** (attempts - 1), LONGEST_WAIT));
    settle(failure);
  }

  function becomeReady(): void {
    isReady = true;
    onReady();
    settle();
  }

  async function authorise(own: WebSocket, account: GatewayAccount): Promise<void> {
    try {
      const code = await requestSafeCode(account);
      if (own !== socket) return;
      own.send(`auth:${code}`);
    } catch (failure) {
      if (own !== socket) return;
      // A refusal counts twice, so that the next attempt comes later than after a drop.
      attempts += 1;
      return reconnectLater(failure instanceof Error ? failure : new Error('Not authorised'));
    }
    becomeReady();
  }

  function open(): void {
    if (!target) return;
    const { account } = target;
    dropSocket();
    let own: WebSocket;
    try {
      own = new WebSocket(addressOf(account));
    } catch (failure) {
      return reconnectLater(failure as Error);
    }
    socket = own;
    // Counts once the gateway has answered a first ping.
    let unanswered = -Infinity;

    own.onopen = () => {
      if (own !== socket) return;
      const again = attempts > 0;
      attempts = 0;
      beat = setInterval(() => {
        if (unanswered >= MISSED_PINGS) {
          return reconnectLater(new Error('The gateway fell silent'));
        }
        unanswered += 1;
        own.send('ping');
        onBeat();
      }, BEAT);
      onOpen(again);
      if (needsAuthorisation(account)) void authorise(own, account);
      else becomeReady();
    };
    own.onmessage = ({ data }: { data: unknown }) => {
      if (own !== socket) return;
      if (data === 'pong') unanswered = 0;
      else onFrame(String(data));
    };
    own.onclose = () => {
      if (own === socket) reconnectLater(new Error('The gateway closed the connection'));
    };
  }

  /** Resolves once the gateway takes commands; rejects at the first close or after a while. */
  const whenReady = (): Promise<void> =>
    new Promise((resolve, reject) => {
      if (isReady) return resolve();
      const timer = setTimeout(() => reject(new Error('The gateway took too long')), PATIENCE);
      waiting.push((failure) => {
        clearTimeout(timer);
        if (failure) reject(failure);
        else resolve();
      });
    });

  async function renewAuthorisation(): Promise<boolean> {
    const own = socket;
    try {
      if (!isReady || !target) {
        await whenReady();
        return true;
      }
      const code = await requestSafeCode(target.account);
      return own === socket && send(`auth:${code}`);
    } catch {
      return false;
    }
  }

  /** False when there is no open socket to send on. */
  function send(frame: string): boolean {
    if (!isOpen()) return false;
    socket?.send(frame);
    return true;
  }

  function close(): void {
    target = undefined;
    attempts = 0;
    dropSocket();
    settle(new Error('The connection was closed'));
  }

  return {
    isOpen,
    /** 0 connecting, 1 open, 2 closing, 3 closed. */
    state: (): number => socket?.readyState ?? CLOSED,
    /** Changes with every `connect` and `close`, but not when a lost socket is replaced. */
    target: () => target,
    /** Whether the socket is, or will be, that of this account in the present login. */
    serves: ({ loginid, server_host, server_name }: GatewayAccount): boolean =>
      target?.token === store.getState().auth.token &&
      target.account.loginid === loginid &&
      target.account.server_host === server_host &&
      target.account.server_name === server_name,
    connect(account: GatewayAccount): void {
      close();
      target = { account, token: store.getState().auth.token };
      open();
    },
    whenReady,
    send,
    /** Introduces the client again, once for all who ask meanwhile; false when that failed. */
    authorise(): Promise<boolean> {
      renewal ??= renewAuthorisation().finally(() => {
        renewal = undefined;
      });
      return renewal;
    },
    close,
  };
}

export type Connection = ReturnType<typeof createConnection>;
