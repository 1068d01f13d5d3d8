import { Decimal } from 'decimal.js';

import { SELL_BUY, type PageSource } from '@/core/trading/constants';
import { tryDecimal } from '@/core/trading/decimal';
import type { Numeric, OpenOrderRecord, SymbolInfo } from '@/core/trading/types';
import { useQuotedDigits } from '@/shared/trading/quotedDigits';

const decimalsOf = (price: Numeric | undefined): number =>
  tryDecimal(() => new Decimal(price || 0))?.decimalPlaces() ?? 0;

/**
 * The decimals that the prices of an order are changed with. Some trade servers do not tell: then those
 * of its symbol, or more where the order has more, or a price that nobody has touched would change.
 */
export function useOrderDigits(
  { DIGITS, SYMBOL, CMD, OPEN_PRICE, TP, SL }: OpenOrderRecord,
  source: PageSource,
  info: SymbolInfo | undefined,
): number {
  const quoted = useQuotedDigits(SYMBOL, source) ?? 0;
  const prices = CMD > SELL_BUY.SELL ? [OPEN_PRICE, TP, SL] : [TP, SL];
  return DIGITS ?? Math.max(info?.digits ?? quoted, ...prices.map(decimalsOf));
}
