import { SELL_BUY, type PageSource } from '@/core/trading/constants';
import { getBuySellType } from '@/core/trading/orderTexts';
import type { OpenOrderRecord } from '@/core/trading/types';
import { QuotePrice } from '@/shared/trading/liveFigures';

interface ExecutionPriceProps {
  order: OpenOrderRecord;
  source: PageSource;
  /** Shows which way the price went last. */
  isColoured?: boolean;
}

/** The live price at which a position would be closed, or a pending order carried out. */
export function ExecutionPrice({ order, source, isColoured }: ExecutionPriceProps) {
  const { SYMBOL, CMD = SELL_BUY.BUY, DIGITS } = order;
  const isPending = CMD > SELL_BUY.SELL;
  // Closing a position takes the opposite deal.
  const isSold = isPending === Boolean(getBuySellType(CMD));
  return (
    <QuotePrice
      side={isSold ? 'bid' : 'ask'}
      symbol={SYMBOL}
      source={source}
      digits={DIGITS}
      isColoured={isColoured}
      fallback={0}
    />
  );
}
