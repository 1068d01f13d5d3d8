import { useState } from 'react';

import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import { useLoaded } from '@/components/lists/useLoaded';
import { Footer } from '@/components/page/Footer';
import { Page } from '@/components/page/Page';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { useGate } from '../../pieces/gate/useGate';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { FollowList } from './FollowList';
import { ProfitList } from './ProfitList';
import { PublisherEarningsCard } from './PublisherEarningsCard';
import { ReleaseList } from './ReleaseList';
import { usePublisherFilters } from './usePublisherFilters';

const TABS = ['myRelease', 'followList', 'myProfit'] as const;

/** What the member publishes, who copies it, and what that brings. */
export function PublisherScreen({ product }: { product: TwinProduct }) {
  const t = useTwinText(product, 'releases');
  const { navigate } = useAppNavigation();
  const { api, permission, routes } = product;
  const gate = useGate({ permission, needs: ['identity'] });
  const totals = useLoaded([], api.getPublisherTotals);
  const filters = usePublisherFilters(product);
  const [tab, setTab] = useState(0);
  const [editRate, setEditRate] = useState<string>();
  const shared = {
    product,
    filters,
    totals,
    totalsCard: <PublisherEarningsCard product={product} totals={totals} />,
  };

  return (
    <Page
      title={t('tabs.myRelease')}
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
    >
      {!gate.isAllowed && <TradeRegionWarning type={product.regionWarning} />}
      <ScrollableTabBar
        tabs={TABS.map((key) => ({ key, title: t(`tabs.${key}`) }))}
        activeTab={tab}
        onTabChange={setTab}
        isShowDivider={false}
        className="bg-background-0"
      />
      {tab === 0 && <ReleaseList {...shared} editRate={editRate} onEditRate={setEditRate} />}
      {tab === 1 && <FollowList {...shared} />}
      {tab === 2 && <ProfitList {...shared} />}
      <Footer>
        <DebounceButton
          text={t('labels.publishSignal')}
          disabled={!gate.isAllowed}
          onPress={() =>
            void gate.pass(() => navigate(routes.releaseForm, { follow_edit_rate: editRate }))
          }
        />
      </Footer>
    </Page>
  );
}
