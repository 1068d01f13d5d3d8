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

  const isOpen = (): boolean => socket?.readyState === WebSocket.OPEN;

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
    let unanswered = 0;
    let answersPings = false;

    own.onopen = () => {
      if (own !== socket) return;
      const again = attempts > 0;
      attempts = 0;
      beat = setInterval(() => {
        if (answersPings && unanswered >= MISSED_PINGS) {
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
      unanswered = 0;
      if (data === 'pong') answersPings = true;
      else onFrame(String(data));
    };
    own.onclose = () => {
      if (own === socket) reconnectLater(new Error('The gateway closed the connection'));
    };
  }

  return {
    isOpen,
    /** 0 connecting, 1 open, 2 closing, 3 closed. */
    state: (): number => socket?.readyState ?? WebSocket.CLOSED,
    /** Changes with every `connect` and `close`, but not when a lost socket is replaced. */
    target: () => target,
    /** Whether this account is served already, with the present login. */
    serves: ({ loginid, server_host, server_name }: GatewayAccount): boolean =>
      target?.token === store.getState().auth.token &&
      target.account.loginid === loginid &&
      target.account.server_host === server_host &&
      target.account.server_name === server_name,
    connect(account: GatewayAccount): void {
      attempts = 0;
      target = { account, token: store.getState().auth.token };
      open();
    },
    /** Resolves once commands are taken; rejects at the first close, or when it takes too long. */
    whenReady: (): Promise<void> =>
      new Promise((resolve, reject) => {
        if (isReady) return resolve();
        const timer = setTimeout(() => reject(new Error('The gateway took too long')), PATIENCE);
        waiting.push((failure) => {
          clearTimeout(timer);
          if (failure) reject(failure);
          else resolve();
        });
      }),
    /** False when there is no open socket to send on. */
    send(frame: string): boolean {
      if (isOpen()) socket?.send(frame);
      return isOpen();
    },
    /** Introduces the client again; false when the code could not be sent. */
    async authorise(): Promise<boolean> {
      const before = target;
      if (!before) return false;
      const code = await requestSafeCode(before.account);
      return before === target && this.send(`auth:${code}`);
    },
    close(): void {
      target = undefined;
      attempts = 0;
      dropSocket();
      settle(new Error('The connection was closed'));
    },
  };
}

export type Connection = ReturnType<typeof createConnection>;
