import type { ComponentProps, ReactElement, ReactNode } from 'react';

import { PagedList } from '@/components/lists/PagedList';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';

import { useOpenedRow } from './useOpenedRow';

interface DetailedListProps<Row> extends Omit<ComponentProps<typeof PagedList<Row>>, 'renderItem'> {
  renderItem: (row: Row, open: () => void) => ReactElement;
  sheetTitle: string;
  /** The content of the sheet about a row. */
  details: (row: Row, close: () => void) => ReactNode;
  /** What can be done about it, below what scrolls. */
  actions?: (row: Row, close: () => void) => ReactNode;
}

/** A list whose rows open a sheet. It shows what the list knows of the row by now. */
export function DetailedList<Row>({
  renderItem,
  sheetTitle,
  details,
  actions,
  ...props
}: DetailedListProps<Row>) {
  const { row, isOpen, open, close } = useOpenedRow(props.list);
  return (
    <>
      <PagedList {...props} renderItem={(row) => renderItem(row, () => open(row))} />
      <CustomActionsheet isOpen={isOpen} onClose={close} title={sheetTitle}>
        <SheetScrollView contentContainerClassName="pt-3 pb-2">
          {row && details(row, close)}
        </SheetScrollView>
        {row && actions?.(row, close)}
      </CustomActionsheet>
    </>
  );
}
