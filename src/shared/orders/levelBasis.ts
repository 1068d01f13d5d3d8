import type { PageSource } from '@/core/trading/constants';
import type { Numeric } from '@/core/trading/types';
import { store } from '@/store';
import { selectMarketDataBySymbol } from '@/store/slice/MarketDataSlice';
import type { RootState } from '@/store/types';
import { useLiveSelector } from '@/store/useLiveSelector';

import { spreadOf, type LevelBasis, type ProposalBasis } from './levels';

/** What the levels of an order are measured by, but for the price, which moves. */
export interface LevelRules extends Omit<LevelBasis, 'price'> {
  symbol: string;
  /** The trading view whose quotes count. */
  source: PageSource;
  /** Of a pending order. Without it the levels are measured from the live quote. */
  pendingPrice?: Numeric;
}

const selectPrice =
  ({ symbol, source, side, pendingPrice }: LevelRules) =>
  (state: RootState) =>
    pendingPrice ??
    selectMarketDataBySymbol(symbol, source)(state)?.[side ? 'askPrice' : 'bidPrice'];

/** With the prices of this moment, for what a press decides. */
export function readBasis(rules: LevelRules): ProposalBasis {
  const state = store.getState();
  const quote = selectMarketDataBySymbol(rules.symbol, rules.source)(state);
  return { ...rules, price: selectPrice(rules)(state), spread: spreadOf(quote, rules.digits) };
}

/** With the price as it moves, for what is shown. */
export const useLevelBasis = (rules: LevelRules): LevelBasis => ({
  ...rules,
  price: useLiveSelector(selectPrice(rules)),
});
