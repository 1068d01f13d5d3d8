import { NavigationService } from '@/core/navigation/NavigationService';
import { PAGE_SOURCE, type PageSource } from '@/core/trading/constants';
import type { SymbolRow } from '@/core/trading/types';

export interface ChartPeriod {
  label: string;
  value: number | string;
}

/** Opens a symbol as fits the screen that it was looked for on. */
export function openSymbol(
  { symbol: symbolName, description, digits }: SymbolRow,
  source: PageSource,
  periods: ChartPeriod[] | undefined,
): void {
  const quote = { symbolName, description, digits };
  if (source === PAGE_SOURCE.QUOTES) NavigationService.navigate('kline', quote);
  if (source === PAGE_SOURCE.QUOTECHAT) {
    // A chart goes on with the periods of the one before.
    const klineDate = periods?.[0]?.value ? periods : undefined;
    NavigationService.replace('kline', { ...quote, klineDate });
  }
  if (source === PAGE_SOURCE.TRADE) NavigationService.replace('trade', { symbolName });
}
