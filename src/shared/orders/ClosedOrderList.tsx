import type { ReactNode } from 'react';

import type { PageSource } from '@/core/trading/constants';

import { Analyze } from './Analyze';
import { useClosedOrders, type ClosedRow, type HistoryOptions } from './closedOrders';
import { MT4Item } from './MT4Item';
import { MT5Item } from './MT5Item';
import { OrderList } from './OrderList';
import type { OrderSheets } from './orderSheets';
import { useCloseSums } from './useCloseSums';

interface CardProps {
  pageSource: PageSource;
  sheets: OrderSheets;
}

/** The card of a closed order, or of a closed position. */
export const ClosedItem = ({ row, ...card }: CardProps & { row: ClosedRow }) =>
  row.type === 'MT5' ? (
    <MT5Item item={row.record} {...card} />
  ) : (
    <MT4Item item={row.record} {...card} />
  );

/** The closed orders of the current account and, while there are any, what they have brought. */
export function useClosedHistory(options: HistoryOptions) {
  const list = useClosedOrders(options);
  const hasOrders = list.rows.length > 0;
  const sums = useCloseSums({ ...options, isWanted: hasOrders });
  return {
    list: {
      ...list,
      refresh() {
        sums.refresh();
        return list.refresh();
      },
    },
    sums: hasOrders && <Analyze {...sums} />,
  };
}

interface ClosedOrderListProps extends CardProps, Pick<HistoryOptions, 'loads' | 'openings'> {
  /** Stands above the rows and scrolls with them. */
  header?: ReactNode;
}

/** The closed orders of the current account, under what they have brought. */
export function ClosedOrderList({ loads, openings, header, ...card }: ClosedOrderListProps) {
  const { list, sums } = useClosedHistory({ loads, openings });
  return (
    <OrderList
      list={list}
      header={
        <>
          {header}
          {sums}
        </>
      }
      renderItem={(row) => <ClosedItem row={row} {...card} />}
    />
  );
}
