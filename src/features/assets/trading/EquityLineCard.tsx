import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { LineChart } from '@/components/charts/LineChart';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { NoDataView } from '@/components/lists/NoDataView';
import { Spinner } from '@/components/ui/Spinner';
import { Card } from '@/components/widgets/Card';
import { getMyMtSumReport } from '@/core/api/assetsApi';
import { formatDate } from '@/core/format/date';

import { useRenewed } from '../useRenewed';

import { lastMonthToToday } from './period';

/** The balance of all live trading accounts over the last month. */
export function EquityLineCard({ loads }: { loads: number }) {
  const { t } = useTranslation('assetsTradingAccount');
  const { data, status, reload } = useRenewed(loads, [], () =>
    getMyMtSumReport({ ...lastMonthToToday(), type: 1 }),
  );
  const points = (Array.isArray(data) ? data : []).map(({ time, balance_amount_usd }) => ({
    label: formatDate(time, 'MM-DD'),
    value: Number(balance_amount_usd) || 0,
  }));
  const isMissing = data === undefined;
  return (
    <Card size="sm" className="gap-3 overflow-hidden">
      <Text className="text-sm font-semibold text-text-900">{t('line.title')}</Text>
      {isMissing && status === 'failed' && <LoadFailedView onRetry={reload} />}
      {isMissing && status !== 'failed' && (
        <View className="h-60 items-center justify-center">
          <Spinner />
        </View>
      )}
      {!isMissing && points.length === 0 && <NoDataView className="py-6" />}
      {points.length > 0 && (
        <LineChart chartData={points} showTooltip xLableShow={false} maxLabels={4} currency="USD" />
      )}
    </Card>
  );
}
