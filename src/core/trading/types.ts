import type { MT_COMMAND, PageSource, TRADE_METHOD, TradeMethod } from './constants';

/** A decimal figure; the trade servers write some as text. */
export type Numeric = number | string;

/** The icon of a symbol for the light and the dark mode. */
export interface SymbolSvg {
  svg_png?: string;
  svgb_png?: string;
}

export interface SymbolIconRecord extends SymbolSvg {
  symbol: string;
}

// Accounts

/** The current trading account. */
export interface MtAccount {
  /** 0: the member has no trading account. */
  loginid: number;
  server_id: number;
  server_name: string;
  /** Address of the trading gateway. */
  server_host: string;
  mt_type: string;
  currency?: string;
  balance: Numeric;
  credit: Numeric;
  equity: Numeric;
  margin: Numeric;
  margin_free: Numeric;
  /** 1 live, 0 demo. */
  real: number;
  account_name?: string;
  /** The trade server's clock minus UTC. */
  server_offset_seconds?: number;
}

/** What the trading socket needs to know of an account. */
export interface SocketAccount {
  server_name: string;
  loginid: number;
  auth: string;
  server_host: string;
}

// Symbols

/** One tab of the market list. */
export interface SymbolCategory {
  id: number;
  title: string;
  /** What the symbol request is asked for; empty for all symbols. */
  type: string;
}

export interface SymbolRow {
  id: number;
  symbol: string;
  description?: string;
  digits?: number;
  symbol_svg?: SymbolSvg;
  is_favorite?: number | boolean;
  /** Given by the app, fresh for each loaded row. */
  uuid: string;
}

export interface TradingSession {
  open: string;
  close: string;
}

/** Sessions by weekday, 0 being Sunday, on the trade server's clock. */
export type TradingSessions = Record<number, TradingSession[]>;

/** The trading specification of a symbol. */
export interface SymbolInfo {
  symbol: string;
  symbol_id: number;
  description?: string;
  digits: number;
  contract_size: Numeric;
  /** The margin currency. */
  currency?: string;
  min_volume: Numeric;
  max_volume: Numeric;
  step_volume: Numeric;
  /** Minimum distance of stops, in points. */
  stop_level: Numeric;
  /** As the server writes them; `normalizeTradingSessions` makes `TradingSessions` of it. */
  sessions_quote?: unknown;
  symbol_svg?: SymbolSvg;
  margin_in_user_currency?: Numeric;
  is_favorite?: number | boolean;
}

// Quotes

export type PriceChange = 'up' | 'down' | 'unchanged';

/** The last quote of a symbol. */
export interface MarketQuote {
  symbol: string;
  askPrice: string;
  bidPrice: string;
  /** Unix seconds on the trade server's clock. */
  time: string;
  todayOpen: string;
  highest: string;
  lowest: string;
  yesterdayClose: string;
  askPriceChange: PriceChange;
  bidPriceChange: PriceChange;
  changePercent: string;
  high: number;
  low: number;
  volume: number;
  /** Counts the quotes of a symbol for the chart views. */
  quoteSeq?: number;
}

/** One reload of a chart's candles, during which the chart's quote stands still. */
export interface KlineQuoteSync {
  id: number;
  reason: 'period' | 'foreground' | 'networkReconnect';
  symbol: string;
  pageSource: PageSource;
  periodMinutes: number;
  startedAt: number;
  baselineQuoteTime: number;
  baselineQuoteSeq?: number;
  hasKlineData: boolean;
  hasFreshQuote: boolean;
  /** The newest quote that arrived after the start. */
  freshMarketData?: MarketQuote;
}

// Orders

/** An open position or a pending order, in the trade server's spelling. */
export interface OpenOrderRecord {
  TICKET: number;
  SYMBOL: string;
  /** A `SELL_BUY` value. */
  CMD: number;
  /** Lots. */
  VOLUME: Numeric;
  /** Of a pending order its trigger price. */
  OPEN_PRICE: Numeric;
  CLOSE_PRICE: Numeric;
  OPEN_TIME: string;
  CLOSE_TIME: string;
  /** 0: none. */
  TP: Numeric;
  SL: Numeric;
  SWAPS: Numeric;
  COMMISSION: Numeric;
  PROFIT: Numeric;
  DIGITS: number;
  COMMENT: string;
  MARGIN: Numeric;
  LOGIN: Numeric;
  symbol_svg?: SymbolSvg | '';
}

/** A row of the trading history. */
export interface ClosedOrderRecord {
  ticket: number;
  symbol: string;
  symbol_svg?: SymbolSvg;
  cmd: number;
  /** Hundredths of a lot. */
  volume: Numeric;
  open_price: Numeric;
  close_price: Numeric;
  open_time: Numeric;
  close_time: Numeric;
  tp: Numeric;
  sl: Numeric;
  swaps: Numeric;
  commission: Numeric;
  profit: Numeric;
  digits: number;
  accountType?: string;
  /** MT5 accounts get one row per position, with its exits summed. */
  position_id?: number;
  close_count?: number;
  close_volume?: Numeric;
  close_profit?: Numeric;
}

// Commands to the trading gateway and their outcome

interface CommandBase {
  /** A fresh UUID; the reply carries it back. */
  seq: string;
  loginid: number;
}

interface PositionCommand extends CommandBase {
  servername: string;
  symbol: string;
  lots: number;
  ticket: number;
}

export interface OpenCommand extends CommandBase {
  mtCmd: typeof MT_COMMAND.OPEN;
  method: typeof TRADE_METHOD.OPEN;
  cmd: number;
  servername: string;
  symbol: string;
  lots: number;
  symbol_svg: SymbolSvg | '';
  /** The trigger price of a pending order. */
  price?: number;
  tp?: number;
  sl?: number;
}

export interface CloseCommand extends PositionCommand {
  mtCmd: typeof MT_COMMAND.CLOSE;
  method: typeof TRADE_METHOD.CLOSE | typeof TRADE_METHOD.ALLCLOSE;
}

export interface ReverseCommand extends PositionCommand {
  mtCmd: typeof MT_COMMAND.REVERSE;
  method: typeof TRADE_METHOD.REVERSE_OPEN;
}

export interface DeletePendingCommand extends CommandBase {
  mtCmd: typeof MT_COMMAND.CLOSE;
  method: typeof TRADE_METHOD.PEDDING_CLOSE;
  exchange_name: string;
  ticket: number;
  item: OpenOrderRecord;
}

export interface ProfitRefreshCommand extends CommandBase {
  mtCmd: typeof MT_COMMAND.PROFIT_REFRESH;
  servername: string;
  /** Joined by commas. */
  tickets: string;
}

export type OrderCommand =
  | OpenCommand
  | CloseCommand
  | ReverseCommand
  | DeletePendingCommand
  | ProfitRefreshCommand;

/** The order in the gateway's reply to a command. */
export interface GatewayOrder {
  Ticket: number;
  Symbol: string;
  Cmd: number;
  Lots: Numeric;
  OpenPrice?: Numeric;
  ClosePrice?: Numeric;
  Digits: number;
  Comment?: string;
  OpenTime?: string;
  margin?: Numeric;
}

export type ProfitRefreshEntry = Pick<
  OpenOrderRecord,
  'TICKET' | 'PROFIT' | 'OPEN_PRICE' | 'CLOSE_PRICE'
>;

/** The gateway's reply: the command's own fields, the verdict and what came of it. */
export interface TradeResponse {
  code: number;
  message?: string;
  seq: string;
  mtCmd?: number;
  method?: TradeMethod;
  cmd?: number;
  servername?: string;
  loginid?: number;
  symbol?: string;
  lots?: number;
  symbol_svg?: SymbolSvg | '';
  price?: number;
  sl?: number;
  tp?: number;
  ticket?: number;
  item?: OpenOrderRecord;
  data?: GatewayOrder | ProfitRefreshEntry[];
}

interface Outcome {
  seq: string;
  method?: TradeMethod;
}

export interface OrderResult extends Outcome, OpenOrderRecord {
  code: 0;
  mtCmd: typeof MT_COMMAND.OPEN | typeof MT_COMMAND.CLOSE;
}

export interface ReverseResult extends Outcome {
  code: 0;
  mtCmd: typeof MT_COMMAND.REVERSE;
  SYMBOL: string;
  origin_ticket: number;
  /** The new position. */
  ticket: number;
}

export interface FailedResult extends Outcome {
  code: number;
  message: string;
}

/** The outcome of a command; a failure is the one with a `message`. */
export type TradeResult = OrderResult | ReverseResult | FailedResult;

export interface AccountFigures {
  BALANCE: Numeric;
  CREDIT: Numeric;
  EQUITY: Numeric;
  MARGIN: Numeric;
  MARGIN_FREE: Numeric;
}

/** What the gateway tells by itself or in reply. */
export type TradeSocketEvent =
  | { event: 'response'; data: TradeResponse }
  | { event: 'positionadd'; data: OpenOrderRecord }
  | { event: 'positiondelete'; data: Pick<OpenOrderRecord, 'TICKET' | 'SYMBOL'> }
  | { event: 'positionupdate'; data: Partial<OpenOrderRecord> & { TICKET: number } }
  | { event: 'accountmargin'; data: AccountFigures };

/** A notice about an order, shown as a banner. */
export type OrderMessageEvent =
  | { event: 'positionupdate'; data: { TP: string; SL: string } }
  | { event: 'pendingupdate'; data: { TP: string; SL: string; PRICE: string } }
  | { event: 'pendingdelete'; data: OpenOrderRecord }
  | { event: 'failed'; data: { message: string } }
  | { event: 'report'; data: Record<string, never> };
