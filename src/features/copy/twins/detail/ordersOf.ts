import type { TFunction } from 'i18next';

import type { Id } from '@/core/api/shapes';

import type { OrderSource } from '../../pieces/orders/orderLists';
import type { TwinProduct } from '../product';
import type { TwinText } from '../texts';

import { orderWords } from './orderWords';

/** The trades of a signal's account. */
export function ordersOf(
  { api }: TwinProduct,
  id: Id,
  t: TwinText['tabs'],
  pamm: TFunction<'pamm'>,
): OrderSource {
  const signal_id = Number(id);
  return {
    id,
    words: orderWords(t, pamm),
    getGroups: (page) => api.getSignalSourcePositionCount({ signal_id, ...page }),
    getPositions: (group) => api.getSignalSourcePositionList({ signal_id, ...group }),
    getClosedTrades: (page) => api.getSignalSourceCloseTradeList({ signal_id, ...page }),
  };
}
