import type { IbTradeRecord, IbTradeSummary } from '@/core/api/ibReportsApi';
import { readAmount } from '@/core/format/amount';
import { timestampToUtcDateTime } from '@/core/format/date';
import { SELL_BUY } from '@/core/trading/constants';
import type { Numeric } from '@/core/trading/types';

/** Closed trades, open positions, pending orders. */
export type OrderType = 'stopOrder' | 'position' | 'pend';

const AT_MARKET = [
  { cmd: SELL_BUY.BUY, name: 'buy', tone: 'buy' },
  { cmd: SELL_BUY.SELL, name: 'sell', tone: 'sell' },
] as const;

const PENDING = [
  { cmd: SELL_BUY.BUY_LIMIT, name: 'lmtBuy', tone: 'buy' },
  { cmd: SELL_BUY.SELL_LIMIT, name: 'lmtSell', tone: 'sell' },
  { cmd: SELL_BUY.BUY_STOP, name: 'tsBuy', tone: 'buy' },
  { cmd: SELL_BUY.SELL_STOP, name: 'tsSell', tone: 'sell' },
] as const;

/** What an order of each type can be. `name` is the key of its text. */
export const COMMANDS = { stopOrder: AT_MARKET, position: AT_MARKET, pend: PENDING } as const;

export const commandOf = (orderType: OrderType, { cmd }: IbTradeRecord) =>
  COMMANDS[orderType].find((command) => command.cmd === Number(cmd)) ?? COMMANDS[orderType][0];

/** On MT5 a closed trade has a row for each of its deals: the one into the market, and the one out. */
export function dealOf(
  orderType: OrderType,
  { entry }: IbTradeRecord,
  summary: IbTradeSummary | undefined,
): 'in' | 'out' | undefined {
  if (orderType !== 'stopOrder' || Number(summary?.ver) !== 5) return undefined;
  return Number(entry) === 1 ? 'out' : 'in';
}

export const isGain = ({ profit_amount }: IbTradeRecord): boolean =>
  readAmount(profit_amount)?.gt(0) ?? false;

/** Everyone reads the times of trades alike, wherever they are. */
export const tradeTime = (time: Numeric | undefined): string =>
  Number(time) ? timestampToUtcDateTime(time) : '--';
