import type { TFunction } from 'i18next';

import type { Numeric } from '@/core/trading/types';

/** What the card of a trade calls its figures. */
export interface TradeWords {
  buy: string;
  sell: string;
  volume: string;
  openPrice: string;
  swaps: string;
  commission: string;
  orderId: string;
  openTime: string;
  orderIdCopied: string;
}

export interface ClosedTradeWords extends TradeWords {
  closePrice: string;
  closeTime: string;
}

/** How a product words what is traded on its account. */
export interface OrderWords {
  open: string;
  closed: string;
  /** Tell that trades show so many hours later. */
  openDelay?: (time: Numeric) => string;
  closedDelay?: (time: Numeric) => string;
  /** The sums of the closed trades. */
  sums: Record<'title' | 'total' | 'orders' | 'swaps' | 'commission', string>;
  openTrade: TradeWords;
  closedTrade: ClosedTradeWords;
}

/** A closed trade as managed accounts word it, and those who copy between accounts. */
export const closedTradeWords = (t: TFunction<'pamm'>): ClosedTradeWords => ({
  buy: t('closePositionCard.actions.buy'),
  sell: t('closePositionCard.actions.sell'),
  volume: t('closePositionCard.labels.volume'),
  openPrice: t('closePositionCard.labels.openPrice'),
  closePrice: t('closePositionCard.labels.closePrice'),
  swaps: t('closePositionCard.labels.swaps'),
  commission: t('closePositionCard.labels.commission'),
  orderId: t('closePositionCard.labels.orderId'),
  openTime: t('closePositionCard.labels.openTime'),
  closeTime: t('closePositionCard.labels.closeTime'),
  orderIdCopied: t('closePositionCard.messages.orderIdCopied'),
});
