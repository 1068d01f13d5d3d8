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

/**
 * Some servers give fewer positions at once than they were asked for. The rest is asked for too: those
 * that are missing in the list would be missing in the account's profit.
 */
async function loadAll(
  load: (page: number) => Promise<Reply>,
  upToDate: (reply: Reply) => Reply,
): Promise<Reply> {
  const first = await load(1);
  let reply = upToDate(first);
  let hasGrown = first.data.length > 0;
  while (hasGrown && reply.data.length < reply.total) {
    const held = reply.data;
    // Those behind a position that has gone since have moved up, perhaps to the page before.
    const next = await load(Math.floor(held.length / first.data.length) + 1);
    const tickets = new Set(held.map(({ TICKET }) => TICKET));
    const fresh = next.data.filter(({ TICKET }) => !tickets.has(TICKET));
    reply = upToDate({ ...next, data: [...held, ...fresh] });
    hasGrown = reply.data.length > held.length;
  }
  return reply;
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
      const load = async (page: number) =>
        (await openPositionApi({ ...apiParams, page }, options)).data;
      function upToDate(reply: Reply): Reply {
        const heard = getState().order.heard[requestId] ?? [];
        const changes = heard.filter((change) => change.of === of);
        return bringUpToDate(reply, changes, query.page);
      }
      const data =
        of === 'positions' && query.page === 1
          ? await loadAll(load, upToDate)
          : upToDate(await load(query.page));
      return { source, data, apiParams };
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
