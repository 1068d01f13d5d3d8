import { BarChart } from '@/components/charts/BarChart';
import { ChartCard } from '@/components/charts/ChartCard';
import { useLoaded } from '@/components/lists/useLoaded';
import { formatDate, getAlignedRangePastFuture } from '@/core/format/date';
import { rounded } from '@/core/format/money';

import { TogglePointerEventsWrapper } from '../../pieces/overview/TogglePointerEventsWrapper';
import { useTwinText } from '../texts';

import type { OverviewProps } from './Overview';

const DAYS = 7;

/** Half a cent is rounded up, so a loss would read a cent less than the same gain. */
const stepText = (step: number): string => (step < 0 ? '-' : '') + rounded(Math.abs(step));

/** What each day of the last week has brought. */
export function ProfitAnalysisChartCard({ product, detail, renewals }: OverviewProps) {
  const t = useTwinText(product, 'tabs');
  const { signal_id, currency } = detail;
  const days = useLoaded([signal_id, renewals], () =>
    product.api.getSignalSourceDailyEarning({ signal_id, ...getAlignedRangePastFuture(DAYS) }),
  );
  return (
    <ChartCard title={t('overview.charts.profitAnalysis')} source={days} isEmpty={!days.data}>
      <TogglePointerEventsWrapper>
        <BarChart
          chartData={(days.data ?? []).map(({ dateh, trade_profit }) => ({
            name: formatDate(dateh, 'MM-DD'),
            value: trade_profit,
          }))}
          currency={currency}
          valueFormatter={rounded}
          labelFormatter={() => ''}
          symmetricZero="exact"
          yAxisOptions={{
            show: true,
            splitLine: { show: false },
            axisLabel: { fontSize: 10, formatter: stepText },
          }}
        />
      </TogglePointerEventsWrapper>
    </ChartCard>
  );
}
