import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import { Page } from '@/components/page/Page';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';

import { useGate } from '../../pieces/gate/useGate';

import { ApplicationList } from './ApplicationList';
import { HoldingList } from './HoldingList';
import { SettlementList } from './SettlementList';
import { useCancellation } from './useCancellation';

const TABS = ['alreadySubscribed', 'subscribe', 'profitSharing'] as const;

/** What the member has in managed accounts, has asked for, and has earned there. */
export default function SubscribePamm() {
  const { t } = useTranslation('pamm');
  const { isAllowed } = useGate({ permission: 'pammCopyAllowed', needs: [] });
  const cancellation = useCancellation();
  const [activeTab, setTab] = useState(0);
  return (
    <Page
      title={t('subscribePamm.title')}
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
    >
      {!isAllowed && <TradeRegionWarning type="pamm" />}
      <ScrollableTabBar
        tabs={TABS.map((key) => ({ key, title: t(`subscribePamm.tabs.${key}`) }))}
        activeTab={activeTab}
        onTabChange={setTab}
        isShowDivider={false}
        className="bg-background-0"
      />
      {activeTab === 0 && <HoldingList canInvest={isAllowed} />}
      {activeTab === 1 && <ApplicationList cancellation={cancellation} />}
      {activeTab === 2 && <SettlementList />}
    </Page>
  );
}
