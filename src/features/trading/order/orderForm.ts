import { Decimal } from 'decimal.js';

import { POINT_TYPE, SELL_BUY } from '@/core/trading/constants';
import { calcPoint } from '@/core/trading/stops';
import type { MarketQuote, Numeric, OpenCommand } from '@/core/trading/types';
import { priceOf, type LevelBasis, type LevelKind, type Levels } from '@/shared/orders/levels';

export type Side = typeof SELL_BUY.BUY | typeof SELL_BUY.SELL;

/** What the member has entered for a new order, but for its lots. */
export interface OrderForm extends Levels {
  side: Side;
  /** Waits for its price instead of taking that of the market. */
  isPending: boolean;
  /** Of a pending order; "" while none that is allowed is entered. */
  price: Numeric;
  /** Whether the order gets a take profit and a stop loss. */
  hasLevels: boolean;
}

const NO_LEVEL = { value: 0, unit: POINT_TYPE.PRICE };

export const sideOf = (wanted: unknown): Side =>
  wanted === SELL_BUY.BUY ? SELL_BUY.BUY : SELL_BUY.SELL;

export const EMPTY_FORM: Omit<OrderForm, 'side'> = {
  isPending: false,
  price: '',
  hasLevels: false,
  takeProfit: NO_LEVEL,
  stopLoss: NO_LEVEL,
};

type Prices = Pick<MarketQuote, 'askPrice' | 'bidPrice'>;

/** What the side trades at now. */
const livePrice = (side: Side, { askPrice, bidPrice }: Prices): Decimal =>
  new Decimal(side === SELL_BUY.BUY ? askPrice : bidPrice);

/** Points between the live price and the one that is proposed for a pending order. */
const PROPOSED_DISTANCE = 100;

/** Above the market for a buy, below it for a sell. */
export function proposedPrice(side: Side, quote: Prices, digits: number): number {
  const distance = new Decimal(calcPoint(digits)).times(PROPOSED_DISTANCE);
  return livePrice(side, quote)
    .plus(side === SELL_BUY.BUY ? distance : distance.negated())
    .toDecimalPlaces(digits)
    .toNumber();
}

/** Where the price lies makes a pending order a limit or a stop; at the market it is filled at once. */
function pendingType(side: Side, price: Numeric, quote: Prices): number {
  const fromMarket = new Decimal(price).comparedTo(livePrice(side, quote));
  if (fromMarket === 0) return side;
  if (side === SELL_BUY.BUY) return fromMarket < 0 ? SELL_BUY.BUY_LIMIT : SELL_BUY.BUY_STOP;
  return fromMarket < 0 ? SELL_BUY.SELL_STOP : SELL_BUY.SELL_LIMIT;
}

type Order = Pick<OpenCommand, 'cmd' | 'price' | 'tp' | 'sl'>;

/** The order that the form asks for, or the first of its values that is not allowed. */
export function composeOrder(
  form: OrderForm,
  quote: Prices,
  basis: LevelBasis,
): Order | LevelKind | 'price' {
  const { side, isPending, price, hasLevels } = form;
  const order: Order = { cmd: side };
  if (isPending) {
    if (!(Number(price) > 0)) return 'price';
    order.cmd = pendingType(side, price, quote);
    order.price = Number(price);
  }
  if (!hasLevels) return order;
  for (const [kind, field] of [
    ['takeProfit', 'tp'],
    ['stopLoss', 'sl'],
  ] as const) {
    const level = priceOf(kind, form[kind], basis);
    if (level === undefined) return kind;
    if (Number(level) !== 0) order[field] = Number(level);
  }
  return order;
}
