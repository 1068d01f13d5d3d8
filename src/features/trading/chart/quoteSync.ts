import type { PageSource } from '@/core/trading/constants';
import type { KlineQuoteSync, MarketQuote } from '@/core/trading/types';
import { store } from '@/store';
import {
  cancelKlineQuoteSync,
  finishKlineQuoteSync,
  getMarketDataQuoteSeq,
  getMarketDataTime,
  markKlineDataReady,
  selectMarketDataBySymbol,
  startKlineQuoteSync,
} from '@/store/slice/MarketDataSlice';

let lastId = 0;

/** Keeps the prices that a screen shows of a symbol still while its chart reloads. */
export function createQuoteSync(symbol: string, pageSource: PageSource) {
  const key = { symbol, pageSource };
  const latestQuote = () => selectMarketDataBySymbol(symbol, pageSource)(store.getState());
  return {
    latestQuote,
    startSync(reason: KlineQuoteSync['reason'], periodMinutes: number): number {
      const id = ++lastId;
      const quote = latestQuote();
      store.dispatch(
        startKlineQuoteSync({
          ...key,
          id,
          reason,
          periodMinutes,
          startedAt: Date.now(),
          baselineQuoteTime: getMarketDataTime(quote),
          baselineQuoteSeq: getMarketDataQuoteSeq(quote),
          hasKlineData: false,
          hasFreshQuote: false,
        }),
      );
      return id;
    },
    markReady: (syncId: number) => void store.dispatch(markKlineDataReady({ ...key, syncId })),
    finishSync: (syncId: number, marketData?: MarketQuote) =>
      void store.dispatch(finishKlineQuoteSync({ ...key, syncId, marketData })),
    cancelSync: (syncId: number) => void store.dispatch(cancelKlineQuoteSync({ ...key, syncId })),
  };
}
