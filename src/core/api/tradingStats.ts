import type { Numeric } from '../trading/types';

/** How a managed account, or a signal of the app's own platform, has traded. */
export interface TradingStats {
  day_max_gain_amount?: Numeric;
  day_max_loss_amount?: Numeric;
  /** The sums of what was won, and of what was lost. */
  total_gain_amount?: Numeric;
  total_loss_amount?: Numeric;
  total_trade_symbol?: { symbol?: string; percent?: Numeric }[];
  total_trade_nums?: Numeric;
  /** Trades a week. */
  trade_num_percent_week?: Numeric;
  /** Seconds that a trade is held on average. */
  trade_postion_second?: Numeric;
  total_gain_nums?: Numeric;
  total_loss_nums?: Numeric;
  /** Trades that bought, and those that sold. */
  total_trade_open_nums?: Numeric;
  total_trade_close_nums?: Numeric;
  week_gain_nums?: Numeric;
  week_loss_nums?: Numeric;
}
