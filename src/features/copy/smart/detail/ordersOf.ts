import type { Id } from '@/core/api/shapes';
import {
  getQelCopyCloseTradeList,
  getQelCopyOpenTradeList,
  getQelCopyTradeGroup,
} from '@/core/api/smartCopySignalsApi';

import type { OrderSource } from '../../pieces/orders/orderLists';

/** What the publisher of a signal trades. */
export const ordersOf = (uuid: Id): OrderSource => ({
  id: uuid,
  getGroups: (page) => getQelCopyTradeGroup({ uuid, ...page }),
  getPositions: ({ cmd, ...group }) =>
    getQelCopyOpenTradeList({ uuid, cmd: String(cmd), ...group }),
  getClosedTrades: (page) => getQelCopyCloseTradeList({ uuid, ...page }),
});
