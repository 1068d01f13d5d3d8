import type { Family } from '../reply';

/** Lists whose screens are still to come. */
const EMPTY_LISTS = ['/api/agent/position_list', '/api/agent/order_list', '/api/agent/trade_list'];

export const createEmptyLists: Family = () =>
  Object.fromEntries(EMPTY_LISTS.map((path) => [path, () => ({ list: [], total: 0 })]));
