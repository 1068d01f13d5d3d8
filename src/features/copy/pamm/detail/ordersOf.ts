import {
  getPammCloseList,
  getPammOpenList,
  getPammOpenTradeCount,
} from '@/core/api/pammProductsApi';

import type { OrderSource } from '../../pieces/orders/orderLists';

/** What the account of a product trades. */
export const ordersOf = (uuid: string): OrderSource => ({
  id: uuid,
  getGroups: (page) => getPammOpenTradeCount({ uuid, ...page }),
  getPositions: ({ cmd, ...group }) => getPammOpenList({ uuid, cmd: String(cmd), ...group }),
  getClosedTrades: (page) => getPammCloseList({ uuid, ...page }),
});
