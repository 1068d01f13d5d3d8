import { v4 as uuid } from 'uuid';

import { MT_COMMAND, TRADE_METHOD } from '@/core/trading/constants';
import type { MtAccount, OpenCommand, OpenOrderRecord } from '@/core/trading/types';
import { webSocketManager } from '@/store/trading/webSocketManager';

import { sendTrade } from './tradeCommand';

// Each takes the account whose orders the member saw when they pressed. When another one has become
// the current account since, the command is not sent.

export type OrderAccount = Pick<MtAccount, 'loginid' | 'server_name'> | null | undefined;
export type HeldPosition = Pick<OpenOrderRecord, 'TICKET' | 'SYMBOL' | 'VOLUME'>;
type NewOrder = Pick<OpenCommand, 'cmd' | 'symbol' | 'lots' | 'price' | 'tp' | 'sl'> &
  Partial<Pick<OpenCommand, 'symbol_svg'>>;

const addressed = (account: OrderAccount) => ({
  seq: uuid(),
  servername: account?.server_name ?? '',
  loginid: account?.loginid ?? 0,
});

/** Opens a position at market price, or places a pending order. */
export function openOrder(account: OrderAccount, order: NewOrder): void {
  const { cmd, symbol, lots, symbol_svg = '', price, tp, sl } = order;
  sendTrade([
    {
      mtCmd: MT_COMMAND.OPEN,
      cmd,
      ...addressed(account),
      symbol,
      lots,
      symbol_svg,
      method: TRADE_METHOD.OPEN,
      price,
      tp,
      sl,
    },
  ]);
}

/** Closes a position at market price: whole, or so many lots of it. */
export function closePosition(
  account: OrderAccount,
  { SYMBOL, VOLUME, TICKET }: HeldPosition,
  lots = Number(VOLUME),
): void {
  sendTrade([
    {
      mtCmd: MT_COMMAND.CLOSE,
      ...addressed(account),
      symbol: SYMBOL,
      lots,
      ticket: TICKET,
      method: TRADE_METHOD.CLOSE,
    },
  ]);
}

export function closeAllPositions(account: OrderAccount, positions: readonly HeldPosition[]): void {
  sendTrade(
    positions.map(({ SYMBOL, VOLUME, TICKET }) => ({
      mtCmd: MT_COMMAND.CLOSE,
      ...addressed(account),
      symbol: SYMBOL,
      lots: Number(VOLUME),
      ticket: String(TICKET),
      method: TRADE_METHOD.ALLCLOSE,
    })),
  );
}

/** Closes a position and opens the opposite one. */
export function reversePosition(
  account: OrderAccount,
  { SYMBOL, VOLUME, TICKET }: HeldPosition,
): void {
  sendTrade([
    {
      mtCmd: MT_COMMAND.REVERSE,
      ...addressed(account),
      symbol: SYMBOL,
      lots: Number(VOLUME),
      ticket: TICKET,
      method: TRADE_METHOD.REVERSE_OPEN,
    },
  ]);
}

/** Notices tell how this goes, no result sheet. False: the command has not left the phone. */
export function deletePendingOrder(account: OrderAccount, order: OpenOrderRecord): boolean {
  const { seq, servername, loginid } = addressed(account);
  return webSocketManager.sendCommand({
    mtCmd: MT_COMMAND.CLOSE,
    seq,
    exchange_name: servername,
    loginid,
    ticket: order.TICKET,
    method: TRADE_METHOD.PEDDING_CLOSE,
    item: order,
  });
}
