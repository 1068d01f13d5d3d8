import { useState } from 'react';

import type { PagedListResult } from '@/components/lists/usePagedList';

/** The row of a list that a sheet is about, as the list knows it by now. */
export function useOpenedRow<Row>({ rows, keyOf }: Pick<PagedListResult<Row>, 'rows' | 'keyOf'>) {
  const [opened, setOpened] = useState<{ row: Row; isOpen: boolean; opening: symbol }>();
  const key = opened && keyOf(opened.row);
  const opening = opened?.opening;
  return {
    row: key ? (rows.find((row) => keyOf(row) === key) ?? opened?.row) : opened?.row,
    isOpen: opened?.isOpen ?? false,
    open: (row: Row) => setOpened({ row, isOpen: true, opening: Symbol() }),
    /** What comes late, for a sheet that was open then, leaves the present one alone. */
    close: () =>
      setOpened((now) => (now?.opening === opening && now ? { ...now, isOpen: false } : now)),
  };
}
