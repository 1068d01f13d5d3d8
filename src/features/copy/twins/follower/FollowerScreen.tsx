import { useState, type ComponentType } from 'react';

import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import { Page } from '@/components/page/Page';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { useGate } from '../../pieces/gate/useGate';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { OrderLogList } from './logs/OrderLogList';
import { MyCopyList } from './MyCopyList';
import { CopyProfitTab } from './profit/CopyProfitTab';
import { SubscriptionList } from './subscriptions/SubscriptionList';

export interface FollowerTabProps {
  product: TwinProduct;
  /** Whether the member's country allows copying. */
  isAllowed: boolean;
}

const TABS = [
  { key: 'current', Content: MyCopyList },
  { key: 'copyLog', Content: OrderLogList },
  { key: 'mySubscription', Content: SubscriptionList },
  { key: 'copyProfit', Content: CopyProfitTab },
] as const satisfies readonly { key: string; Content: ComponentType<FollowerTabProps> }[];

/** What the member copies of a product's signals. */
export function FollowerScreen({ product }: { product: TwinProduct }) {
  const t = useTwinText(product, 'copies');
  const { params } = useAppRoute(product.routes.copies);
  // Whoever is sent here once more is sent to a tab once more.
  const [choice, setChoice] = useState({ params, tab: params.tabIndex ?? 0 });
  if (choice.params !== params) setChoice({ params, tab: params.tabIndex ?? choice.tab });
  const { isAllowed } = useGate({ permission: product.permission, needs: [] });
  const { Content } = TABS[choice.tab] ?? TABS[0];
  return (
    <Page title={t('title')} isScrollView={false} contentPadX={false} contentPadTop={false}>
      {!isAllowed && <TradeRegionWarning type={product.regionWarning} />}
      <ScrollableTabBar
        tabs={TABS.map(({ key }) => ({ key, title: t(`tabs.${key}`) }))}
        activeTab={choice.tab}
        onTabChange={(tab) => setChoice({ params, tab })}
        isShowDivider={false}
        className="bg-background-0"
      />
      <Content product={product} isAllowed={isAllowed} />
    </Page>
  );
}
