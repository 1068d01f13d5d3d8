import { useState } from 'react';

import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { ORDER_TABS, type OrderTab } from '@/core/trading/constants';

/** The tab in front: the one that the screen was asked for last, or that was pressed since. */
export function useOrderTab() {
  const { params } = useAppRoute('orders');
  const [seen, setSeen] = useState<typeof params>();
  const [tab, setTab] = useState<OrderTab>(ORDER_TABS.POSITIONS);
  // While drawing, since the coming focus loads what belongs to the tab.
  if (params !== seen) {
    setSeen(params);
    setTab(params.activeTab ?? ORDER_TABS.POSITIONS);
  }
  return { tab, setTab };
}
