import type { Id } from '@/core/api/shapes';

import type { OrderSource } from '../../pieces/orders/orderLists';
import type { TwinProduct } from '../product';

/** The trades of a signal's account. */
export function ordersOf({ api }: TwinProduct, id: Id): OrderSource {
  const signal_id = Number(id);
  return {
    id,
    getGroups: (page) => api.getSignalSourcePositionCount({ signal_id, ...page }),
    getPositions: (group) => api.getSignalSourcePositionList({ signal_id, ...group }),
    getClosedTrades: (page) => api.getSignalSourceCloseTradeList({ signal_id, ...page }),
  };
}
