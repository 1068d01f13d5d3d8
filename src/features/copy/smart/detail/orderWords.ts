import type { TFunction } from 'i18next';

import type { OrderWords } from '../../pieces/orders/words';

export const orderWords = (t: TFunction<'qelDetail'>): OrderWords => ({
  open: t('orderCopy.tabs.open'),
  closed: t('orderCopy.tabs.close'),
  openDelay: (time) => t('openPosition.messages.delayInfo', { time }),
  closedDelay: (time) => t('closePosition.messages.delayNotice', { time }),
  sums: {
    title: t('closePosition.labels.statistics'),
    total: t('closePosition.labels.totalPnL'),
    orders: t('closePosition.labels.orderPnL'),
    swaps: t('closePosition.labels.swaps'),
    commission: t('closePosition.labels.commission'),
  },
  openTrade: {
    buy: t('positionCard.labels.buy'),
    sell: t('positionCard.labels.sell'),
    volume: t('positionCard.labels.volume'),
    openPrice: t('positionCard.labels.openPrice'),
    swaps: t('positionCard.labels.swaps'),
    commission: t('positionCard.labels.commission'),
    orderId: t('positionCard.labels.orderId'),
    openTime: t('positionCard.labels.openTime'),
    orderIdCopied: t('positionCard.messages.orderIdCopied'),
  },
  closedTrade: {
    buy: t('closePositionCard.labels.buy'),
    sell: t('closePositionCard.labels.sell'),
    volume: t('closePositionCard.labels.volume'),
    openPrice: t('closePositionCard.labels.openPrice'),
    closePrice: t('closePositionCard.labels.closePrice'),
    swaps: t('closePositionCard.labels.swaps'),
    commission: t('closePositionCard.labels.commission'),
    orderId: t('closePositionCard.labels.orderId'),
    openTime: t('closePositionCard.labels.openTime'),
    closeTime: t('closePositionCard.labels.closeTime'),
    orderIdCopied: t('closePositionCard.messages.orderIdCopied'),
  },
});
