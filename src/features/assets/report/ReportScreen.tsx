import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ChartCard } from '@/components/charts/ChartCard';
import { LineChart } from '@/components/charts/LineChart';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { NoDataView } from '@/components/lists/NoDataView';
import { RefreshControl } from '@/components/lists/RefreshControl';
import { Page } from '@/components/page/Page';
import { Spinner } from '@/components/ui/Spinner';
import { usePageLifecycle } from '@/core/hooks/usePageLifecycle';

import { AccountSelector } from './AccountSelector';
import { ProfitCard } from './ProfitCard';
import { ReportCards } from './ReportCards';
import { useReport } from './useReport';
import { useReportAccount } from './useReportAccount';

/** How one of the member's live accounts has done. */
export default function ReportScreen() {
  const { t } = useTranslation('order', { keyPrefix: 'report' });
  const { bottom } = useSafeAreaInsets();
  const [views, setViews] = useState(0);
  const [renewals, setRenewals] = useState(0);
  usePageLifecycle(() => setViews((count) => count + 1));
  const { accounts, selected, state, reload, choose } = useReportAccount(views);
  const report = useReport(selected, views && views + renewals);
  const renew = () => setRenewals((count) => count + 1);

  return (
    <Page title={t('title')} isScrollView={false} contentPadX={false} contentPadTop={false}>
      {state === 'loading' && (
        <View className="flex-1 items-center justify-center">
          <Spinner />
        </View>
      )}
      {state === 'failed' && <LoadFailedView onRetry={reload} />}
      {state === 'ready' && !selected && (
        <NoDataView
          width={75}
          height={50}
          textNode={
            <View className="mt-3 items-center gap-1">
              <Text className="text-sm text-text-500">{t('noData')}</Text>
              <Text className="text-xs text-text-500">{t('simulationUnsupported')}</Text>
            </View>
          }
        />
      )}
      {selected && (
        <ScrollView
          className="flex-1"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingBottom: bottom }}
          refreshControl={
            <RefreshControl refreshing={renewals > 0 && report.isRefreshing} onRefresh={renew} />
          }
        >
          <View className="gap-3 p-3">
            <AccountSelector
              accounts={accounts}
              selectedAccount={selected}
              onAccountChange={(account) => {
                choose(account);
                if (account.ext_id === selected.ext_id) renew();
              }}
            />
            <ReportCards analysisReport={report.analysis} />
            <ChartCard
              title={t('equityCurve')}
              source={report.equity}
              isEmpty={report.equity.points.length === 0}
            >
              <LineChart
                chartData={report.equity.points}
                showTooltip
                xLableShow={false}
                maxLabels={3}
              />
            </ChartCard>
            <ProfitCard report={report} />
          </View>
        </ScrollView>
      )}
    </Page>
  );
}
