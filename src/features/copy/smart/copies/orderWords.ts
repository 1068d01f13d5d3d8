import type { TFunction } from 'i18next';

import type { OrderWords } from '../../pieces/orders/words';

/** The orders of a copy are the member's own, which show without delay. */
export function orderWords(t: TFunction<'qelMyCopy'>): OrderWords {
  const trade = {
    buy: t('buy'),
    sell: t('sell'),
    volume: t('lot'),
    openPrice: t('openPrice'),
    closePrice: t('closePrice'),
    swaps: t('interest'),
    commission: t('commission'),
    orderId: t('orderId'),
    openTime: t('openTime'),
    closeTime: t('closeTime'),
    orderIdCopied: t('copyOrderIdSuccess'),
  };
  return {
    open: t('openPosition'),
    closed: t('closePosition'),
    sums: {
      title: t('statistics'),
      total: t('totalProfitAndLoss'),
      orders: t('orderProfitAndLoss'),
      swaps: t('interest'),
      commission: t('commission'),
    },
    openTrade: trade,
    closedTrade: trade,
  };
}
