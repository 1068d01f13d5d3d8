import { v4 as uuid } from 'uuid';

import { MT_COMMAND, TRADE_METHOD } from '@/core/trading/constants';
import type { OpenCommand, OpenOrderRecord } from '@/core/trading/types';

import { readPosition, type OrderAccount, type OrderKey } from './liveOrder';
import { sendDeletion, sendTrade } from './tradeCommand';

// Each takes the account whose orders the member saw when they pressed. When another one has become
// the current account since, the command is not sent. Positions are read as they are at the moment of
// sending, and nothing is sent for one that is gone: its card and its sheets have gone with it.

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

/** What names a position in a command, and how much there is of it. */
const whole = (account: OrderAccount, { SYMBOL, VOLUME, TICKET }: OpenOrderRecord) => ({
  ...addressed(account),
  symbol: SYMBOL,
  lots: Number(VOLUME),
  ticket: TICKET,
});

/** Closes a position at market price: whole, or so many lots of it. */
export function closePosition(account: OrderAccount, key: OrderKey, lots?: number): void {
  const position = readPosition(account, key);
  if (!position) return;
  const all = whole(account, position);
  const closing = { account, ticket: all.ticket, volume: position.VOLUME, lots: lots || all.lots };
  const command = { mtCmd: MT_COMMAND.CLOSE, ...all, lots: closing.lots };
  sendTrade([{ ...command, method: TRADE_METHOD.CLOSE }], closing);
}

/** Gives how many of the positions are still there to be closed. */
export function closeAllPositions(account: OrderAccount, keys: readonly OrderKey[]): number {
  const positions = keys.flatMap((key) => readPosition(account, key) ?? []);
  sendTrade(
    positions.map((position) => ({
      mtCmd: MT_COMMAND.CLOSE,
      ...whole(account, position),
      ticket: String(position.TICKET),
      method: TRADE_METHOD.ALLCLOSE,
    })),
  );
  return positions.length;
}

/** Closes a position and opens the opposite one. */
export function reversePosition(account: OrderAccount, key: OrderKey): void {
  const position = readPosition(account, key);
  if (!position) return;
  const method = TRADE_METHOD.REVERSE_OPEN;
  sendTrade([{ mtCmd: MT_COMMAND.REVERSE, ...whole(account, position), method }]);
}

export function deletePendingOrder(account: OrderAccount, order: OpenOrderRecord): void {
  const { seq, servername, loginid } = addressed(account);
  sendDeletion({
    mtCmd: MT_COMMAND.CLOSE,
    seq,
    exchange_name: servername,
    loginid,
    ticket: order.TICKET,
    method: TRADE_METHOD.PEDDING_CLOSE,
    item: order,
  });
}
