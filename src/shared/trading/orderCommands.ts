import { v4 as uuid } from 'uuid';

import { MT_COMMAND, TRADE_METHOD } from '@/core/trading/constants';
import { volumeOf } from '@/core/trading/lots';
import type { OpenCommand, OpenOrderRecord } from '@/core/trading/types';

import { readPosition, type OrderAccount, type OrderKey } from './liveOrder';
import { sendDeletion, sendTrade } from './tradeCommand';

// Each takes the account whose orders the member saw when they pressed. When another one has become
// the current account since, the command is not sent. Positions are read as they are at the moment of
// sending, and nothing is sent for one that is gone: its card and its sheets have gone with it. Each
// gives the wait for the answer, as `sendTrade` does, or nothing when nothing was sent.

type NewOrder = Pick<OpenCommand, 'cmd' | 'symbol' | 'lots' | 'price' | 'tp' | 'sl'> &
  Partial<Pick<OpenCommand, 'symbol_svg'>>;

const addressed = (account: OrderAccount) => ({
  seq: uuid(),
  servername: account?.server_name ?? '',
  loginid: account?.loginid ?? 0,
});

/** Opens a position at market price, or places a pending order. */
export function openOrder(account: OrderAccount, order: NewOrder): Promise<void> {
  const { cmd, symbol, lots, symbol_svg = '', price, tp, sl } = order;
  return sendTrade([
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
const whole = (account: OrderAccount, position: OpenOrderRecord) => ({
  ...addressed(account),
  symbol: position.SYMBOL,
  lots: volumeOf(position),
  ticket: position.TICKET,
});

/** Closes a position at market price: whole, or so many lots of it. */
export function closePosition(
  account: OrderAccount,
  key: OrderKey,
  lots?: number,
): Promise<void> | undefined {
  const position = readPosition(account, key);
  if (!position) return undefined;
  const all = whole(account, position);
  const closing = { account, ticket: all.ticket, volume: all.lots, lots: lots || all.lots };
  const command = { mtCmd: MT_COMMAND.CLOSE, ...all, lots: closing.lots };
  return sendTrade([{ ...command, method: TRADE_METHOD.CLOSE }], closing);
}

/** Closes those of the positions that are still there. */
export function closeAllPositions(
  account: OrderAccount,
  keys: readonly OrderKey[],
): Promise<void> | undefined {
  const positions = keys.flatMap((key) => readPosition(account, key) ?? []);
  if (positions.length === 0) return undefined;
  return sendTrade(
    positions.map((position) => ({
      mtCmd: MT_COMMAND.CLOSE,
      ...whole(account, position),
      ticket: String(position.TICKET),
      method: TRADE_METHOD.ALLCLOSE,
    })),
  );
}

/** Closes a position and opens the opposite one. */
export function reversePosition(account: OrderAccount, key: OrderKey): Promise<void> | undefined {
  const position = readPosition(account, key);
  if (!position) return undefined;
  const method = TRADE_METHOD.REVERSE_OPEN;
  return sendTrade([{ mtCmd: MT_COMMAND.REVERSE, ...whole(account, position), method }]);
}

export function deletePendingOrder(account: OrderAccount, order: OpenOrderRecord): Promise<void> {
  const { seq, servername, loginid } = addressed(account);
  return sendDeletion({
    mtCmd: MT_COMMAND.CLOSE,
    seq,
    exchange_name: servername,
    loginid,
    ticket: order.TICKET,
    method: TRADE_METHOD.PEDDING_CLOSE,
    item: order,
  });
}
