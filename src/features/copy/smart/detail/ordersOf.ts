import type { TFunction } from 'i18next';

import type { Id } from '@/core/api/shapes';
import {
  getQelCopyCloseTradeList,
  getQelCopyOpenTradeList,
  getQelCopyTradeGroup,
} from '@/core/api/smartCopySignalsApi';

import type { OrderSource } from '../../pieces/orders/orderLists';

import { orderWords } from './orderWords';

/** What the publisher of a signal trades. */
export const ordersOf = (uuid: Id, t: TFunction<'qelDetail'>): OrderSource => ({
  id: uuid,
  words: orderWords(t),
  getGroups: (page) => getQelCopyTradeGroup({ uuid, ...page }),
  getPositions: ({ cmd, ...group }) =>
    getQelCopyOpenTradeList({ uuid, cmd: String(cmd), ...group }),
  getClosedTrades: (page) => getQelCopyCloseTradeList({ uuid, ...page }),
});
