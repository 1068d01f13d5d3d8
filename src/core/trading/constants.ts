/** The trading view that a quote, an order list or a profit figure belongs to. */
export const PAGE_SOURCE = {
  QUOTES: 'quotes',
  QUOTECHAT: 'quotechat',
  TRADE: 'trade',
  ACCOUNTS: 'accounts',
} as const;
export type PageSource = (typeof PAGE_SOURCE)[keyof typeof PAGE_SOURCE];

/** The type of an order. Even values are the buy side, odd ones the sell side. */
export const SELL_BUY = {
  BUY: 0,
  SELL: 1,
  BUY_LIMIT: 2,
  SELL_LIMIT: 3,
  BUY_STOP: 4,
  SELL_STOP: 5,
} as const;

/** The command numbers of the trading gateway. */
export const MT_COMMAND = {
  OPEN: 1,
  CLOSE: 3,
  REVERSE: 13,
  PROFIT_REFRESH: 62,
} as const;

/** What the user wanted with a command; the gateway's reply repeats it. */
export const TRADE_METHOD = {
  OPEN: 0,
  CLOSE: 1,
  ALLCLOSE: 2,
  SLTP: 4,
  REVERSE_OPEN: 5,
  PEDDING_CLOSE: 6,
} as const;
export type TradeMethod = (typeof TRADE_METHOD)[keyof typeof TRADE_METHOD];

/** Orders are placed on a page of their own, or with one tap under the chart. */
export const TRADE_MODE = { STANDARD: 0, QUICK: 1 } as const;
export type OrderEntryMode = (typeof TRADE_MODE)[keyof typeof TRADE_MODE];

export const ORDER_TABS = {
  POSITIONS: 'positions',
  PENDING: 'pending',
  CLOSED: 'closed',
  FUNDS: 'funds',
} as const;
export type OrderTab = (typeof ORDER_TABS)[keyof typeof ORDER_TABS];

/** Whether a stop loss or take profit is entered as a price or as a distance in points. */
export const POINT_TYPE = { PRICE: 'price', POINT: 'point' } as const;
export type PointType = (typeof POINT_TYPE)[keyof typeof POINT_TYPE];

/** The tabs of the sheet that edits a position. */
export const OPEN_OPERATE = { PART_CLOSE: '1', SLTP: '2' } as const;
export type OpenOperate = (typeof OPEN_OPERATE)[keyof typeof OPEN_OPERATE];

export const ACCOUNT_TYPE = { MT4: 'MT4', MT5: 'MT5' } as const;

/** Units of the account currency per US dollar. */
export const CURRENCY_RATE = { USD: 1, USC: 100 } as const;

/** The trade server whose symbols a visitor sees. */
export const VISITOR_SERVER = 'GPW-Rmfr_1';
