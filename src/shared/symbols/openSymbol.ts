import { NavigationService } from '@/core/navigation/NavigationService';
import { PAGE_SOURCE, type PageSource } from '@/core/trading/constants';
import type { SymbolRow } from '@/core/trading/types';

interface ChartPeriod {
  label: string;
  value: number | string;
}

/** The trading view from which another symbol is looked for. */
export interface ViewBelow {
  /** Its quotes are shared. */
  pageSource: PageSource;
  /** The periods of its chart, the current one first. */
  klineDate?: ChartPeriod[];
  /** The side that stands in its order form. */
  SellBuy?: number;
}

/** Opens a symbol as fits the screen that it was looked for on. */
export function openSymbol(
  { symbol: symbolName, description, digits }: SymbolRow,
  { pageSource, klineDate: periods, SellBuy }: ViewBelow,
): void {
  const quote = { symbolName, description, digits };
  if (pageSource === PAGE_SOURCE.QUOTES) NavigationService.navigate('kline', quote);
  if (pageSource === PAGE_SOURCE.QUOTECHAT) {
    // A chart goes on with the periods of the one before.
    const klineDate = periods?.[0]?.value ? periods : undefined;
    NavigationService.replace('kline', { ...quote, klineDate });
  }
  // The lots begin anew, since each symbol has its own.
  if (pageSource === PAGE_SOURCE.TRADE) NavigationService.replace('trade', { symbolName, SellBuy });
}
