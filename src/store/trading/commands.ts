import { v4 as uuid } from 'uuid';

import { appEvents } from '@/core/events';
import { i18n } from '@/core/i18n';
import { restAfter } from '@/core/restAfter';
import { MT_COMMAND, TRADE_METHOD, type PageSource } from '@/core/trading/constants';
import type {
  GatewayOrder,
  OrderCommand,
  OrderResult,
  ProfitRefreshCommand,
  ProfitRefreshEntry,
  TradeResponse,
} from '@/core/trading/types';

import { store } from '../index';
import { addProfitTicket } from '../slice/MarketDataSlice';
import {
  addMessageData,
  deletePeddingOrder,
  setNewOrderData,
  updatePeddingOrder,
} from '../slice/OrderSlice';

import { audioService } from './audioService';
import type { Connection } from './connection';
import type { GatewayAccount } from './gatewayAccount';
import { findPosition, takeServerProfits } from './positions';

const COMMAND = 'cmd:';

/** Milliseconds after which the member is told that nothing is known of an order, and may try again. */
export const LONGEST_WAIT = 3000;

interface SentCommand {
  command: OrderCommand;
  frame: string;
  /** On the clock of `performance.now`. */
  sentAt: number;
  /** It was refused once for want of authorisation. */
  isRepeated: boolean;
}

function toOrderResult(response: TradeResponse, order: GatewayOrder): OrderResult {
  const isPending = response.mtCmd === MT_COMMAND.OPEN && order.Cmd > 1;
  return {
    TICKET: order.Ticket,
    SYMBOL: (response.mtCmd === MT_COMMAND.CLOSE && response.symbol) || order.Symbol,
    CMD: order.Cmd,
    VOLUME: order.Lots,
    OPEN_PRICE: (isPending ? response.price : order.OpenPrice) ?? 0,
    CLOSE_PRICE: order.ClosePrice ?? 0,
    DIGITS: order.Digits,
    COMMENT: order.Comment ?? '',
    OPEN_TIME: order.OpenTime ?? '',
    CLOSE_TIME: '',
    MARGIN: order.margin ?? 0,
    LOGIN: response.loginid ?? '',
    SL: response.sl ?? 0,
    TP: response.tp ?? 0,
    PROFIT: 0,
    SWAPS: 0,
    COMMISSION: 0,
    symbol_svg: response.symbol_svg,
    seq: response.seq,
    code: 0,
    method: response.method,
    mtCmd: response.mtCmd as OrderResult['mtCmd'],
  };
}

/** Stores what came of a command. Each outcome wakes the views by itself, so that none is missed. */
function takeSuccess(response: TradeResponse, source: PageSource): void {
  const { seq, method, mtCmd, symbol = '', ticket = 0, item, data } = response;
  if (mtCmd === MT_COMMAND.PROFIT_REFRESH) {
    return takeServerProfits(source, (data ?? []) as ProfitRefreshEntry[]);
  }
  if (method === TRADE_METHOD.PEDDING_CLOSE) {
    if (!item) return;
    store.dispatch(deletePeddingOrder({ source, orderId: item.TICKET }));
    store.dispatch(addMessageData({ event: 'pendingdelete', data: item }));
    appEvents.emit('order:deleted', seq);
  } else if (mtCmd === MT_COMMAND.REVERSE) {
    // Without the margin for a new position the old one is only closed.
    const order = data as GatewayOrder | undefined;
    store.dispatch(
      setNewOrderData({
        origin_ticket: Number(ticket),
        ticket: order?.Ticket ?? 0,
        seq,
        code: 0,
        method,
        mtCmd,
        SYMBOL: symbol,
      }),
    );
  } else if (mtCmd === MT_COMMAND.OPEN || mtCmd === MT_COMMAND.CLOSE) {
    const result = toOrderResult(response, data as GatewayOrder);
    store.dispatch(setNewOrderData(result));
    // A position is announced by itself, that of an order filled at once perhaps before this reply.
    if (mtCmd === MT_COMMAND.OPEN && result.CMD > 1 && !findPosition(source, result.TICKET)) {
      store.dispatch(updatePeddingOrder({ source, orderId: result.TICKET, updates: result }));
    }
  } else {
    return;
  }
  // Whoever closes all positions plays one sound for them all.
  if (method !== TRADE_METHOD.ALLCLOSE) void audioService.playOrderSuccessSound();
}

function takeFailure({ seq, code, message = '', method, mtCmd }: TradeResponse): void {
  if (mtCmd === MT_COMMAND.PROFIT_REFRESH) return;
  if (method !== TRADE_METHOD.ALLCLOSE) void audioService.playOrderFailedSound();
  store.dispatch(setNewOrderData({ seq, code, message, method }));
}

/** Whether the command is meant for the account: orders must never reach another one. */
const isFor = (command: OrderCommand, { loginid, server_name }: GatewayAccount): boolean =>
  Number(command.loginid) === Number(loginid) &&
  ('exchange_name' in command ? command.exchange_name : command.servername) === server_name;

/** Matches the gateway's replies with the commands sent over a connection. */
export function createCommands(connection: Connection) {
  /** Commands without a reply, since the connection was last closed on purpose. */
  let sent = new Map<string, SentCommand>();

  /** Whether the connection is, or will be, that of the account that a command is meant for. */
  function leadsToAccountOf(command: OrderCommand): boolean {
    const account = connection.target()?.account;
    return account !== undefined && isFor(command, account);
  }

  /**
   * Sends an order again that the gateway refused for want of authorisation, once. It goes while the member
   * waits for it or not at all: later it would come on top of what they have done since.
   */
  async function resend(response: TradeResponse, refused: SentCommand): Promise<void> {
    const batch = sent;
    const isWanted = () =>
      // The clock below stands still while an Android phone sleeps.
      batch === sent &&
      leadsToAccountOf(refused.command) &&
      performance.now() - refused.sentAt < LONGEST_WAIT;
    const mayGo = !refused.isRepeated && isWanted() && (await connection.authorise()) && isWanted();
    if (mayGo && connection.send(refused.frame)) {
      sent.set(response.seq, { ...refused, isRepeated: true });
    } else takeFailure({ ...response, message: i18n.t('common:toast.networkError') });
  }

  /** Codes asked for in vain, for the sake of questions about profits. */
  let codesInVain = 0;
  /** When the next may be, on the clock of `performance.now`. */
  let nextCodeAt = 0;

  /** The next beat asks again for these profits, together with all others in doubt. */
  function putBack({ tickets }: ProfitRefreshCommand): void {
    for (const ticket of tickets.split(',')) store.dispatch(addProfitTicket(Number(ticket)));
    if (performance.now() < nextCodeAt) return;
    codesInVain += 1;
    nextCodeAt = performance.now() + restAfter(codesInVain);
    void connection.authorise();
  }

  return {
    /** Sends a frame, and keeps a copy of a command until its reply. False: it has not left. */
    send(frame: string): boolean {
      if (!frame.startsWith(COMMAND)) return connection.send(frame);
      const command = JSON.parse(frame.slice(COMMAND.length)) as OrderCommand;
      if (!leadsToAccountOf(command) || !connection.send(frame)) return false;
      sent.set(command.seq, { command, frame, sentAt: performance.now(), isRepeated: false });
      return true;
    },
    takeResponse(response: TradeResponse, source: PageSource): void {
      const answered = sent.get(response.seq);
      sent.delete(response.seq);
      if (response.code === 400 && response.message === 'unauthorized') {
        // Refused twice, it must not be sent twice.
        if (!answered) return;
        const { command } = answered;
        if (command.mtCmd === MT_COMMAND.PROFIT_REFRESH) putBack(command);
        else void resend(response, answered);
      } else if (response.code === 0) {
        codesInVain = 0;
        takeSuccess(response, source);
      } else {
        takeFailure(response);
      }
    },
    clear(): void {
      sent = new Map();
    },
  };
}

/** Asks for the profits of positions that quotes alone do not tell. */
export const profitRefresh = (
  tickets: ReadonlySet<number>,
  { loginid, server_name }: { loginid: number; server_name: string },
): string =>
  COMMAND +
  JSON.stringify({
    mtCmd: MT_COMMAND.PROFIT_REFRESH,
    seq: uuid(),
    servername: server_name,
    loginid,
    tickets: [...tickets].join(','),
  });
