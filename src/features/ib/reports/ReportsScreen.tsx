import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { Page } from '@/components/page/Page';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import type { ReportIbNavigationParams } from './openReport';
import { ProxyReportTab } from './proxy/ProxyReportTab';
import { RebateListTab } from './rebates/RebateListTab';
import { RebateReportTab } from './rebates/RebateReportTab';
import { TradeReportTab } from './trades/TradeReportTab';

const TABS = [
  { key: 'ProxyReport', title: 'tabs.proxyReport' },
  { key: 'CommissionReport', title: 'tabs.commissionReport' },
  { key: 'CommissionDetails', title: 'tabs.commissionDetails' },
  { key: 'TradeReport', title: 'tabs.tradeReport' },
] as const;

function Report({ activeTab, activeFilter, tradeKeyword, member_id }: ReportIbNavigationParams) {
  switch (activeTab) {
    case 'CommissionReport':
      return <RebateReportTab />;
    case 'CommissionDetails':
      return <RebateListTab initialActiveFilter={activeFilter} initialMemberId={member_id} />;
    case 'TradeReport':
      return <TradeReportTab initialKeyword={tradeKeyword} />;
    default:
      return <ProxyReportTab />;
  }
}

/** The broker's reports. A sheet in one of them can lead to another, and say what that starts with. */
export default function ReportsScreen() {
  const { t } = useTranslation('ibReport');
  const { params } = useAppRoute('ReportIb');
  const [handedOver, setHandedOver] = useState(params);
  /** Each opening of a report starts afresh. */
  const [shown, setShown] = useState({ opening: 0, params });
  const open = (params: ReportIbNavigationParams) =>
    setShown(({ opening }) => ({ opening: opening + 1, params }));

  if (params !== handedOver) {
    setHandedOver(params);
    // A link that was pressed twice leads there once.
    const isNew = JSON.stringify(params) !== JSON.stringify(shown.params);
    if (params.activeTab && isNew) open(params);
  }

  const { activeTab = 'ProxyReport' } = shown.params;
  /** Pressed again, the single rebates leave the customer for whom they were opened. */
  function turnTo(tab: typeof activeTab): void {
    if (tab !== activeTab || tab === 'CommissionDetails') open({ activeTab: tab });
  }

  return (
    <Page useNavHeader={false} isScrollView={false} contentPadX={false} contentPadTop={false}>
      <ScrollableTabBar
        tabs={TABS.map(({ key, title }) => ({ key, title: t(title) }))}
        activeTab={TABS.findIndex(({ key }) => key === activeTab)}
        onTabChange={(index) => turnTo(TABS[index]!.key)}
        isShowBottomLine={false}
        isShowDivider={false}
        className="bg-background-0 px-1"
      />
      <View className="flex-1">
        <Report key={shown.opening} {...shown.params} />
      </View>
    </Page>
  );
}
