import dayjs from 'dayjs';
import { useTranslation } from 'react-i18next';

import { BarChart } from '@/components/charts/BarChart';
import { signedPercent } from '@/components/charts/barOption';
import { ChartCard } from '@/components/charts/ChartCard';
import { useLoaded } from '@/components/lists/useLoaded';
import { useColors } from '@/components/theme/ColorMode';
import { getQelCopyMonthEarning, getQelCopyMonthRiskLevel } from '@/core/api/smartCopySignalsApi';
import type { Numeric } from '@/core/trading/types';

import { TogglePointerEventsWrapper } from '../../pieces/overview/TogglePointerEventsWrapper';

interface MonthlyChartProps {
  uuid: string;
  /** Another number asks anew. */
  renewals: number;
}

/** This month and the five before it. */
const halfYear = () => ({
  start_time: dayjs().subtract(5, 'month').startOf('month').unix(),
  end_time: dayjs().endOf('month').unix(),
});

function useMonthName() {
  const { t } = useTranslation('qelDetail');
  return (time?: Numeric) =>
    time ? `${dayjs.unix(Number(time)).month() + 1}${t('overview.charts.monthSuffix')}` : '-';
}

export function MonthlyReturnChart({ uuid, renewals }: MonthlyChartProps) {
  const { t } = useTranslation('qelDetail', { keyPrefix: 'overview.charts' });
  const nameOf = useMonthName();
  const months = useLoaded([uuid, renewals], () => getQelCopyMonthEarning({ uuid, ...halfYear() }));
  const bars = (months.data ?? []).map(({ dateh, earning_rate = 0 }) => ({
    name: nameOf(dateh),
    value: earning_rate,
  }));
  return (
    <ChartCard title={t('monthlyReturn')} source={months} isEmpty={bars.length === 0}>
      <TogglePointerEventsWrapper>
        <BarChart
          chartData={bars}
          showTooltip
          symmetricZero="exact"
          labelFormatter={(value) => signedPercent(value, 2)}
          valueFormatter={(value) => `${value.toFixed(2)}%`}
        />
      </TogglePointerEventsWrapper>
    </ChartCard>
  );
}

const HIGHEST = 10;

export function MonthlyRiskLevelChart({ uuid, renewals }: MonthlyChartProps) {
  const { t } = useTranslation('qelDetail', { keyPrefix: 'overview.charts' });
  const colors = useColors();
  const nameOf = useMonthName();
  const months = useLoaded([uuid, renewals], () =>
    getQelCopyMonthRiskLevel({ uuid, ...halfYear() }),
  );
  const bars = (months.data ?? []).map(({ dateh, risk_level }) => ({
    name: nameOf(dateh),
    value: Math.min(Number(risk_level) || 0, HIGHEST),
  }));
  const colorOf = (level: number) => {
    if (level > 0 && level <= 3) return colors.success500;
    return level > 3 && level <= 7 ? colors.warning500 : colors.error500;
  };
  return (
    <ChartCard title={t('monthlyRiskLevel')} source={months} isEmpty={bars.length === 0}>
      <TogglePointerEventsWrapper>
        <BarChart
          chartData={bars}
          showTooltip
          barColorRules={colorOf}
          labelFormatter={String}
          valueFormatter={(value) => value.toFixed(0)}
          yAxisOptions={{ min: 0, max: HIGHEST, interval: 1 }}
        />
      </TogglePointerEventsWrapper>
    </ChartCard>
  );
}
