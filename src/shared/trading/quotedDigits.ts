import type { PageSource } from '@/core/trading/constants';
import { selectMarketDataBySymbol } from '@/store/slice/MarketDataSlice';
import { useLiveSelector } from '@/store/useLiveSelector';

const decimalsIn = (price: string): number => price.split('.')[1]?.length ?? 0;

/**
 * The decimals that the quotes of a symbol have, for the few whose specification does not tell; nothing
 * before the first quote.
 */
export const useQuotedDigits = (symbol: string, source: PageSource): number | undefined =>
  useLiveSelector((state) => {
    const quote = selectMarketDataBySymbol(symbol, source)(state);
    return quote && Math.max(decimalsIn(quote.bidPrice), decimalsIn(quote.askPrice));
  });
