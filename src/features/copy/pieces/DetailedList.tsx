import { useState, type ComponentProps, type ReactElement, type ReactNode } from 'react';

import { PagedList } from '@/components/lists/PagedList';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';

interface DetailedListProps<Row> extends Omit<ComponentProps<typeof PagedList<Row>>, 'renderItem'> {
  renderItem: (row: Row, open: () => void) => ReactElement;
  sheetTitle: string;
  /** The content of the sheet about a row. */
  details: (row: Row, close: () => void) => ReactNode;
}

/** A list whose rows open a sheet. It shows what the list knows of the row by now. */
export function DetailedList<Row>({
  renderItem,
  sheetTitle,
  details,
  ...props
}: DetailedListProps<Row>) {
  const { rows, keyOf } = props.list;
  const [opened, setOpened] = useState<{ row: Row; isOpen: boolean; opening: symbol }>();
  /** What comes late, for a sheet that was open then, leaves the present one alone. */
  const close = (opening = opened?.opening) =>
    setOpened((now) => (now?.opening === opening && now ? { ...now, isOpen: false } : now));
  const key = opened && keyOf(opened.row);
  const row = key ? (rows.find((row) => keyOf(row) === key) ?? opened?.row) : opened?.row;
  return (
    <>
      <PagedList
        {...props}
        renderItem={(row) =>
          renderItem(row, () => setOpened({ row, isOpen: true, opening: Symbol() }))
        }
      />
      <CustomActionsheet
        isOpen={opened?.isOpen ?? false}
        onClose={() => close()}
        title={sheetTitle}
      >
        <SheetScrollView contentContainerClassName="pb-2">
          {row && details(row, () => close(opened?.opening))}
        </SheetScrollView>
      </CustomActionsheet>
    </>
  );
}
