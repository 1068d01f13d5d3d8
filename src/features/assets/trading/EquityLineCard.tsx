import { useTranslation } from 'react-i18next';

import { ChartCard } from '@/components/charts/ChartCard';
import { LineChart } from '@/components/charts/LineChart';
import { getMyMtSumReport } from '@/core/api/assetsApi';
import { toNumber } from '@/core/format/amount';
import { formatDate } from '@/core/format/date';

import { useRenewed } from '../useRenewed';

import { lastMonthToToday } from './period';

/** The balance of all live trading accounts over the last month. */
export function EquityLineCard({ loads }: { loads: number }) {
  const { t } = useTranslation('assetsTradingAccount');
  const source = useRenewed(loads, [], () => getMyMtSumReport({ ...lastMonthToToday(), type: 1 }));
  const points = (source.data ?? []).map(({ time, balance_amount_usd }) => ({
    label: formatDate(time, 'MM-DD'),
    value: toNumber(balance_amount_usd),
  }));
  return (
    <ChartCard title={t('line.title')} source={source} isEmpty={points.length === 0}>
      <LineChart chartData={points} showTooltip xLableShow={false} maxLabels={4} currency="USD" />
    </ChartCard>
  );
}
