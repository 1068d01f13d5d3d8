import { openPositionApi, type PositionQuery } from '@/core/api/tradeApi';
import type { RequestOptions } from '@/core/http/client';
import type { PageSource } from '@/core/trading/constants';

import { createAppThunk, withFailureText } from '../thunk';

import { applyChange, type Change } from './orderChanges';

type Reply = Awaited<ReturnType<typeof openPositionApi>>['data'];

/** What was heard since a list was asked for holds over the answer, which may be older. */
function bringUpToDate(reply: Reply, changes: Change[], page: number): Reply {
  const before = reply.data;
  if (changes.length === 0) return reply;
  const after = changes.reduce(
    (orders, change) => applyChange(orders, { ...change, mayAdd: change.mayAdd && page === 1 }),
    before,
  );
  // Whether a part of a longer list was counted before or after the change, nobody can tell.
  const total = before.length === reply.total ? after.length : reply.total;
  return { ...reply, data: after, total };
}

/** Loads positions without storing them; page 1 replaces a list, further pages join it. */
function createPositionThunk(
  of: Change['of'],
  name: string,
  failureText: string,
  defaults: Partial<PositionQuery>,
) {
  return createAppThunk(
    name,
    async (
      {
        source,
        options,
        ...query
      }: PositionQuery & { source: PageSource; options?: RequestOptions },
      { getState, requestId },
    ) => {
      const apiParams = { ...defaults, ...query };
      const reply = await openPositionApi(apiParams, options);
      const heard = getState().order.heard[requestId] ?? [];
      const changes = heard.filter((change) => change.of === of);
      return { source, data: bringUpToDate(reply.data, changes, query.page), apiParams };
    },
    withFailureText(failureText),
  );
}

export const fetchOpenPosition = createPositionThunk(
  'positions',
  'order/fetchOpenPosition',
  '获取持仓数据失败',
  { pageSize: 10000 },
);
export const fetchPeddingPosition = createPositionThunk(
  'pending',
  'order/fetchPeddingPosition',
  '获取挂单数据失败',
  {},
);
