import { usePagedList } from '@/components/lists/usePagedList';
import type { List, PageQuery } from '@/core/api/shapes';
import type { ApiEnvelope } from '@/core/http/envelope';

type Load<Row> = (query: PageQuery) => Promise<ApiEnvelope<List<Row> | null>>;

/** The member's devices or one of their logs, page by page. */
export const useRecords = <Row>(load: Load<Row>) =>
  usePagedList({
    query: 'all',
    load: async (_, { page, pageSize }) => ({
      rows: (await load({ page, page_size: pageSize })).data?.list,
    }),
    keepsRows: true,
  });
