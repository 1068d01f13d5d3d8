/*
 * Gathers the translated texts that the shared order lists show, under the keys those lists
 * expect. The texts for closed trades come from a helper shared with other lists.
 */
import type { TFunction } from 'i18next';

import { closedTradeWords, type OrderWords } from '../../pieces/orders/words';

/**
 * The words are fixed when this runs, so it has to be called again with a new t after a change of
 * language.
 */
export const orderWords = (t: TFunction<'pamm'>): OrderWords => ({
  open: t('orderCopy.tabs.open'),
  closed: t('orderCopy.tabs.close'),
  // The delay texts stay functions because the time is known only when the list shows them.
  openDelay: (time) => t('openPosition.messages.delayInfo', { time }),
  closedDelay: (time) => t('closePosition.messages.delayInfo', { time }),
  sums: {
    title: t('closePosition.labels.statistics'),
    total: t('closePosition.labels.totalProfitLoss'),
    orders: t('closePosition.labels.orderProfitLoss'),
    swaps: t('closePosition.labels.swaps'),
    commission: t('closePosition.labels.commission'),
  },
  openTrade: {
    buy: t('openPositionCard.actions.buy'),
    sell: t('openPositionCard.actions.sell'),
    volume: t('openPositionCard.labels.volume'),
    openPrice: t('openPositionCard.labels.openPrice'),
    swaps: t('openPositionCard.labels.swaps'),
    commission: t('openPositionCard.labels.commission'),
    orderId: t('openPositionCard.labels.orderId'),
    openTime: t('openPositionCard.labels.openTime'),
    orderIdCopied: t('openPositionCard.messages.orderIdCopied'),
  },
  closedTrade: closedTradeWords(t),
});
