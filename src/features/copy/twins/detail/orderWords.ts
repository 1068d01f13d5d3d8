import type { TFunction } from 'i18next';

import { closedTradeWords, type OrderWords } from '../../pieces/orders/words';
import type { TwinText } from '../texts';

export const orderWords = (t: TwinText['tabs'], pamm: TFunction<'pamm'>): OrderWords => ({
  open: t('orderCopy.tabs.open'),
  closed: t('orderCopy.tabs.close'),
  openDelay: (time) => t('openPosition.messages.delayNotice', { time }),
  closedDelay: (time) => t('closePosition.messages.delayNotice', { time }),
  sums: {
    title: t('closePosition.labels.statistics'),
    total: t('closePosition.labels.totalPnL'),
    orders: t('closePosition.labels.orderPnL'),
    swaps: t('closePosition.labels.interest'),
    commission: t('closePosition.labels.commission'),
  },
  openTrade: {
    buy: t('positionCard.labels.buy'),
    sell: t('positionCard.labels.sell'),
    volume: t('positionCard.labels.volume'),
    openPrice: t('positionCard.labels.openPrice'),
    swaps: t('positionCard.labels.interest'),
    commission: t('positionCard.labels.commission'),
    orderId: t('positionCard.labels.orderId'),
    openTime: t('positionCard.labels.openTime'),
    orderIdCopied: t('positionCard.messages.orderIdCopied'),
  },
  closedTrade: closedTradeWords(pamm),
});
