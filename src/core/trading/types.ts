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

/** One account of the account lists; numbers may come as text. */
export interface TradingAccountRecord {
  id: Numeric;
  /** With this id the account is made the current one. */
  ext_id: Numeric;
  loginid: Numeric;
  account_name?: string;
  /** The same in the list of the member's accounts. */
  name?: string;
  /** 1 live, 0 demo. */
  real: Numeric;
  /** 1 active, 2 archived. */
  status: Numeric;
  /** 1: the current account. */
  default: Numeric;
  mt_type: string;
  ver?: string;
  /** The label of the account's group. */
  open_account_type?: string;
  /** 0 plain, 9 own-platform signal account, 10 PAMM. */
  account_type?: Numeric;
  /** 1: standard signal account. */
  is_single?: Numeric;
  /** 1: copy account. */
  is_follow?: Numeric;
  balance: Numeric;
  equity: Numeric;
  credit?: Numeric;
  bonus_credit?: Numeric;
  bonus_non_loss_credit?: Numeric;
  margin_free: Numeric;
  unrealized_pl?: Numeric;
  leverage?: Numeric;
  max_leverage?: Numeric;
  currency: string;
  server_id: Numeric;
  server_name: string;
  real_exchange_name?: string;
  /** Of accounts at other brokers. */
  online?: Numeric;
  signal_id?: Numeric;
}

/** How far the member has come with identity, deposits and accounts. */
export interface SafetyTipInfo {
  show_tip?: boolean;
  tip_time?: Numeric;
  has_real_mt_account?: boolean;
  has_demo_mt_account?: boolean;
  /** 0: never deposited. */
  first_pay_time?: Numeric;
  kyc_expired_time?: Numeric;
  kyc_status?: Numeric;
  kyc_type?: Numeric;
  kyc_level?: Numeric;
  has_ib_apply?: boolean;
  phone_verify?: boolean;
  step_total?: Numeric;
  step_now?: Numeric;
  ib_type_text?: string;
  ib_pdf_url?: string;
  ib_agreement_uuid?: string;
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
  /** The decimals of its prices; a few servers do not tell. */
  digits?: number;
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
  /** Where nobody tells, prices show as they came. */
  DIGITS?: number;
  COMMENT: string;
  MARGIN: Numeric;
  LOGIN: Numeric;
  symbol_svg?: SymbolSvg | '';
}

/** What the trading history tells of orders, positions and their exits alike. */
interface ClosedRecord {
  /** Hundredths of a lot. */
  volume: Numeric;
  /** 0: none. */
  tp: Numeric;
  sl: Numeric;
  commission: Numeric;
  profit: Numeric;
  digits?: number;
}

interface ClosedRow extends ClosedRecord {
  symbol: string;
  symbol_svg?: SymbolSvg | '';
  /** A `SELL_BUY` value. */
  cmd: number;
  open_price: Numeric;
  /** Times are texts on the trade server's clock. */
  open_time: string;
  swaps: Numeric;
  /** Where it differs from that of the account. */
  accountType?: string;
}

/** A closed order of an MT4 account. */
export interface ClosedOrder extends ClosedRow {
  ticket: number;
  close_price: Numeric;
  close_time: string;
}

/** A position of an MT5 account that was closed, at once or in parts. */
export interface ClosedPosition extends ClosedRow {
  position_id: number;
  close_volume: Numeric;
  /** How many exits it has. */
  close_count: number;
  close_profit: Numeric;
}

/** The closing of an MT5 position, or of a part of it. */
export interface PositionExit extends ClosedRecord {
  ticket?: number;
  /** Its number where there is no ticket. */
  order?: number;
  cmd: Numeric;
  close_price: Numeric;
  close_time: string;
}

export type ClosedOrderRecord = ClosedOrder | ClosedPosition;

/** One movement of money between two sides. */
export interface MoneyChangeRecord {
  id: Numeric;
  type_id: Numeric;
  type_txt_trans: string;
  /** "reject", "finish" or another state. */
  status: string;
  status_trans: string;
  /** 0: the money leaves the account viewed. */
  direction: Numeric;
  from_txt: string;
  to_txt: string;
  from_member_id: Numeric | null;
  /** "0": the platform itself. */
  to_member_id: Numeric | null;
  from_nickname?: string;
  to_nickname?: string;
  from_name?: string;
  to_name?: string;
  from_member_desc?: string;
  to_member_desc?: string;
  from_currency: string;
  to_currency: string;
  from_amount_change: Numeric;
  to_amount_change: Numeric;
  from_amount_old: Numeric;
  to_amount_old: Numeric;
  from_amount_new: Numeric;
  to_amount_new: Numeric;
  exchange_rate_value?: Numeric;
  create_time: Numeric;
  update_time: Numeric;
  /** Text, pictures or HTML. */
  memo?: unknown;
}

/** Whether an account may trade, and what must be deposited before it may. */
export interface TradePermission {
  /** "0" blocks trading, anything else allows it. */
  can_trade?: Numeric | null;
  readonly_min_deposit?: Numeric;
  current_balance?: Numeric;
  shortfall_amount?: Numeric | null;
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
  /** As text where many positions are closed at once. */
  ticket: Numeric;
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
  OpenCommand | CloseCommand | ReverseCommand | DeletePendingCommand | ProfitRefreshCommand;

/** The order in the gateway's reply to a command. */
export interface GatewayOrder {
  Ticket: number;
  Symbol: string;
  Cmd: number;
  Lots: Numeric;
  OpenPrice?: Numeric;
  ClosePrice?: Numeric;
  Digits?: number;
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
  ticket?: Numeric;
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
  | { event: 'accountmargin'; data?: Partial<AccountFigures> };

/** A notice about an order, shown as a banner. */
export type OrderMessageEvent =
  | { event: 'positionupdate'; data: { TP: string; SL: string } }
  | { event: 'pendingupdate'; data: { TP: string; SL: string; PRICE: string } }
  | { event: 'pendingdelete'; data: OpenOrderRecord }
  /** The late answer to an order. */
  | { event: 'done'; data: { title: string; lines: string[] } }
  | { event: 'failed'; data: { message: string } }
  | { event: 'report'; data: Record<string, never> };
