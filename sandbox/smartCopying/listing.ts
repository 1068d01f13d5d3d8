import type { ListingCondition } from '../../src/core/api/smartCopyPublisherApi';
import { DAY } from '../market/clock';

/** What a signal has to come up to before the square shows it. Amounts are dollars, times seconds. */
export const CONDITION = {
  min_in_amount: 500,
  min_strategy_equity: 300,
  min_trade_nums: 10,
  min_strategy_life: (7 * DAY) / 1000,
  min_trade_interval: (14 * DAY) / 1000,
} satisfies ListingCondition;

/** Below so many dollars nobody can start a copy. */
export const MINIMUM_EQUITY = 100;

/** Amounts are dollars, times milliseconds. */
export interface Standing {
  paidIn: number;
  equity: number;
  trades: number;
  createdAt: number;
  tradedAt: number;
}

export const isListed = ({ paidIn, equity, trades, createdAt, tradedAt }: Standing): boolean =>
  paidIn >= CONDITION.min_in_amount &&
  equity >= CONDITION.min_strategy_equity &&
  trades >= CONDITION.min_trade_nums &&
  Date.now() - createdAt >= CONDITION.min_strategy_life * 1000 &&
  Date.now() - tradedAt <= CONDITION.min_trade_interval * 1000;
