import { useState } from 'react';

import { ORDER_TABS, type OrderTab, type PageSource } from '@/core/trading/constants';
import { useTradingView } from '@/shared/trading/useTradingView';

interface OrderTabsOptions {
  /** The symbol that the screen is about. */
  symbol?: string;
  /** The route's parameters. Whenever they are given anew, their tab comes to the front. */
  asked?: { activeTab?: OrderTab };
  /** Loads what else the screen shows and may be out of date by now. */
  onRefresh?: () => void;
}

/** Makes a screen a trading view with the order lists of the account, one of them in front. */
export function useOrderTabs(
  pageSource: PageSource,
  { symbol, asked, onRefresh }: OrderTabsOptions = {},
) {
  const [tab, setTab] = useState<OrderTab>(ORDER_TABS.POSITIONS);
  /** How often a tab was asked for, whose list then begins at its top. */
  const [openings, setOpenings] = useState(0);
  function open(next: OrderTab): void {
    setOpenings((count) => count + 1);
    setTab(next);
  }
  const [answered, setAnswered] = useState<typeof asked>();
  // While drawing, since the coming focus loads what belongs to the tab.
  if (asked !== answered) {
    setAnswered(asked);
    open(asked?.activeTab ?? ORDER_TABS.POSITIONS);
  }
  /** How often the lists that nothing keeps up to date were wanted afresh. */
  const [loads, setLoads] = useState(0);
  const reload = () => setLoads((count) => count + 1);
  const { positions, pending, loadTab } = useTradingView(pageSource, {
    symbol,
    tab,
    onRefresh() {
      reload();
      onRefresh?.();
    },
  });
  return {
    pageSource,
    tab,
    loads,
    openings,
    positions,
    pending,
    show(next: OrderTab): void {
      // The lists load by themselves when they come; this one is there already.
      if (next === tab) loadTab();
      reload();
      open(next);
    },
  };
}

export type OrderTabsView = ReturnType<typeof useOrderTabs>;
