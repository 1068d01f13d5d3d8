import type { ReactNode } from 'react';

import type { PageSource } from '@/core/trading/constants';

import { Analyze } from './Analyze';
import { useClosedOrders, useHistoryAccount, type ClosedRow } from './closedOrders';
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

interface ClosedOrderListProps extends CardProps {
  /** Stands above the rows and scrolls with them. */
  header?: ReactNode;
  /** Another number loads everything afresh. */
  loads?: number;
}

/** The closed orders of the current account, under what they have brought. */
export function ClosedOrderList({ loads = 0, ...props }: ClosedOrderListProps) {
  const account = useHistoryAccount();
  return <AccountOrders key={JSON.stringify([account, loads])} {...props} />;
}

function AccountOrders({ header, ...card }: Omit<ClosedOrderListProps, 'loads'>) {
  const list = useClosedOrders();
  const hasOrders = list.rows.length > 0;
  const sums = useCloseSums({ isWanted: hasOrders });
  return (
    <OrderList
      list={{
        ...list,
        refresh() {
          sums.refresh();
          return list.refresh();
        },
      }}
      header={
        <>
          {header}
          {hasOrders && <Analyze {...sums} />}
        </>
      }
      renderItem={(row) => <ClosedItem row={row} {...card} />}
    />
  );
}
