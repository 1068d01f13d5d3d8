import type { Family } from '../reply';

/** Lists whose screens are still to come. */
const EMPTY_LISTS = [
  '/api/agent/commission_direct_level_detail',
  '/api/agent/ib_report',
  '/api/agent/commission_ib_list',
  '/api/v2/agent/commission_ib_log',
  '/api/agent/position_list',
  '/api/agent/order_list',
  '/api/agent/trade_list',
  '/api/agent/member_group',
  '/api/agent/apply_group_list',
  '/api/agent/member_item',
  '/api/agent/open_group_list',
  '/api/agent/get_invite_code_list',
];

export const createEmptyLists: Family = () =>
  Object.fromEntries(EMPTY_LISTS.map((path) => [path, () => ({ list: [], total: 0 })]));
