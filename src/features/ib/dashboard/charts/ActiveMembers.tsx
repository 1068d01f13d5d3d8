import { useTranslation } from 'react-i18next';

import { ChartCard } from '@/components/charts/ChartCard';
import { LineChart } from '@/components/charts/LineChart';
import { useLoaded } from '@/components/lists/useLoaded';
import { index_active_members } from '@/core/api/agentDashboardApi';
import { withColon } from '@/core/format/withColon';

import { todayStart } from '../period';

import { activeMemberPoints, utcDay } from './memberPoints';

const BLUE = '#3B82F6';

/** How many customers were active, day by day. */
export function ActiveMembers() {
  const { t } = useTranslation('panelIb');
  const source = useLoaded([], () => index_active_members({ today_start_time: todayStart() }));
  const points = activeMemberPoints(source.data ?? []);
  return (
    <ChartCard title={t('activeUser')} source={source} isEmpty={points.length === 0}>
      <LineChart
        chartData={points}
        xAxisType="time"
        xAxisLabelFormatter={(value) => utcDay(Number(value))}
        xAxisLabelRotate={45}
        yAxisIntegerOnly
        lineWidth={1.5}
        lineColor={BLUE}
        areaColor={BLUE}
        setBgColor
        showVerticalDashedPointer
        valueFormatter={(value) => `${withColon(t('customer'))} ${Math.round(value)}`}
      />
    </ChartCard>
  );
}
