import { useTranslation } from 'react-i18next';

import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import { ORDER_TABS, type OrderTab, type PageSource } from '@/core/trading/constants';
import { useAppSelector } from '@/store/hooks';
import { selectAccountServerId } from '@/store/slice/AccountSlice';

import { useOrderCounts } from './useOrderCounts';

interface OrderTabsProps {
  pageSource: PageSource;
  activeTabId: OrderTab;
  onTabChange: (tab: OrderTab) => void;
}

/** The strip of the order lists that stand beside something else. */
export function OrderTabs({ pageSource, activeTabId, onTabChange }: OrderTabsProps) {
  const { t } = useTranslation('order', { keyPrefix: 'tabs' });
  const hasFunds = useAppSelector(selectAccountServerId) > 0;
  const tabs = Object.values(ORDER_TABS).filter((tab) => tab !== ORDER_TABS.FUNDS || hasFunds);
  const counts = useOrderCounts(pageSource);
  return (
    <ScrollableTabBar
      tabs={tabs.map((key) => ({ key, title: t(key), count: counts[key] }))}
      activeTab={tabs.indexOf(activeTabId)}
      onTabChange={(index) => onTabChange(tabs[index] ?? activeTabId)}
      isShowCount
      leastCount={0}
      isShowComponent={false}
      isShowBottomLine={false}
      isShowDivider={false}
      tabWidth="equal"
      activeTitleClass="text-primary-950"
      activeTabBgClass="bg-primary-50"
    />
  );
}
