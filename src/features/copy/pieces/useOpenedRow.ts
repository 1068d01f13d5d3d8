import { useState } from 'react';

import { rowNow, type Rows } from '@/components/lists/rowKeys';

/**
 * The row of a list that a sheet is about, as the list knows it by now. `outcomeOf` gives whether a
 * change of the row that is on its way is made in the end, which closes what was opened meanwhile.
 */
export function useOpenedRow<Row>(
  list: Rows<Row>,
  outcomeOf?: (row: Row) => Promise<boolean> | undefined,
) {
  const [opened, setOpened] = useState<{ row: Row; isOpen: boolean; opening: symbol }>();
  const closeOpening = (opening?: symbol) =>
    setOpened((now) => (now?.opening === opening && now ? { ...now, isOpen: false } : now));
  return {
    row: opened && rowNow(list, opened.row),
    isOpen: opened?.isOpen ?? false,
    open(row: Row): void {
      const opening = Symbol();
      setOpened({ row, isOpen: true, opening });
      void outcomeOf?.(row)?.then((isMade) => isMade && closeOpening(opening));
    },
    /** What comes late, for a sheet that was open then, leaves the present one alone. */
    close: () => closeOpening(opened?.opening),
  };
}
