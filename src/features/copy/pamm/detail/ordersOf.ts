/*
 * Binds the shared order lists to one product by putting its uuid into each request.
 */
import type { TFunction } from 'i18next';

import {
  getPammCloseList,
  getPammOpenList,
  getPammOpenTradeCount,
} from '@/core/api/pammProductsApi';

import type { OrderSource } from '../../pieces/orders/orderLists';

import { orderWords } from './orderWords';

/** What the account of a product trades. */
export const ordersOf = (uuid: string, t: TFunction<'pamm'>): OrderSource => ({
  id: uuid,
  words: orderWords(t),
  // The page is spread after the uuid, so a page with a uuid of its own would win.
  getGroups: (page) => getPammOpenTradeCount({ uuid, ...page }),
  // The request takes cmd as text, so it is pulled out of the group and converted.
  getPositions: ({ cmd, ...group }) => getPammOpenList({ uuid, cmd: String(cmd), ...group }),
  getClosedTrades: (page) => getPammCloseList({ uuid, ...page }),
});
