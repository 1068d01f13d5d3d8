/*
 * Shows the member's work orders under tabs, with a button below for writing a new one. The tab,
 * the counts and the list come from useWorkOrders, so changing the tab goes through setTab.
 * Pressing a row opens its detail page, while an action on a row opens a sheet, which gets refresh
 * to call on success.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { PagedList } from '@/components/lists/PagedList';
import { Footer } from '@/components/page/Footer';
import { Page } from '@/components/page/Page';
import { useSheetStack } from '@/components/sheets/sheetStack';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { TABS, useWorkOrders } from './useWorkOrders';
import type { WorkOrderSheet } from './useWorkOrderSheet';
import { WorkOrderRow } from './WorkOrderRow';
import { WorkOrderSheetsHost } from './WorkOrderSheetsHost';

/** The member's questions to the support. */
export default function WorkOrderCenterScreen() {
  const { t } = useTranslation('workOrderCenter');
  const { navigate } = useAppNavigation();
  // The counts can be missing, and then the tabs get undefined as their count. Each entry of TABS
  // names its own counter, which need not be the same as its key.
  const { tab, setTab, counts, list, refresh } = useWorkOrders();
  // Shared by the rows, which open sheets, and the host at the end of the page, which draws them.
  // As the host is outside the list, a sheet does not depend on its row staying mounted.
  const sheets = useSheetStack<WorkOrderSheet>();

  return (
    <Page title={t('centerTitle')} isScrollView={false} contentPadX={false} contentPadTop={false}>
      <View className="bg-background-0">
        <ScrollableTabBar
          tabs={TABS.map(({ key, count }) => ({
            key,
            title: t(`tabs.${key}`),
            count: counts?.[count],
          }))}
          activeTab={tab}
          onTabChange={setTab}
          isShowCount
          tabWidth="snug"
          isShowDivider={false}
          isShowComponent={false}
        />
      </View>
      <PagedList
        list={list}
        endThreshold={0.5}
        contentClassName="px-3 pt-3"
        renderItem={(order) => (
          <WorkOrderRow
            order={order}
            onPress={() => navigate('workOrderDetail', { id: order.id })}
            onAct={(kind) => sheets.open({ kind, id: order.id, onSuccess: refresh })}
          />
        )}
      />
      <Footer>
        <DebounceButton text={t('list.newWorkOrder')} onPress={() => navigate('newWorkOrder')} />
      </Footer>
      <WorkOrderSheetsHost stack={sheets} />
    </Page>
  );
}
