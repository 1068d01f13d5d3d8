import { useSheetStack } from '@/components/sheets/sheetStack';

import type { OrderSheet } from './orderSheets';
import { OrderSheetsHost } from './OrderSheetsHost';
import { OrderTabList } from './OrderTabList';
import type { OrderTabsView } from './useOrderTabs';

interface OrderRouteProps {
  /** Of `useOrderTabs`, which the screen around it calls. */
  view: OrderTabsView;
  tradeAllowed: boolean;
}

/** The orders of the account beside the chart of a symbol. It needs a parent of bounded height. */
export function OrderRoute({ view, tradeAllowed }: OrderRouteProps) {
  const stack = useSheetStack<OrderSheet>();
  // Cards must not be drawn again for each sheet that comes or goes.
  const { open, close, closeAll } = stack;
  return (
    <>
      <OrderTabList view={view} tradeAllowed={tradeAllowed} sheets={{ open, close, closeAll }} />
      <OrderSheetsHost stack={stack} tradeAllowed={tradeAllowed} />
    </>
  );
}
