import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { Chart } from '@/components/charts/Chart';
import { ChartCard } from '@/components/charts/ChartCard';
import { ChartTabs } from '@/components/charts/ChartControls';
import { LabelRow, useLabelPlaces } from '@/components/charts/LabelRow';
import { spoken } from '@/components/charts/look';
import { pickEvenly } from '@/components/charts/pickEvenly';
import { useLoaded } from '@/components/lists/useLoaded';
import { useScreenWidth } from '@/components/page/ScreenRoom';
import { useColors } from '@/components/theme/ColorMode';
import { getIndexData } from '@/core/api/agentDashboardApi';

import { boundsOf, todayStart } from '../period';

import { generateRebateOption } from './rebateOption';
import {
  daysOfPeriod,
  REBATE_PERIODS,
  rebatePoints,
  type RebatePeriod,
  type RebatePoint,
} from './rebatePoints';

const MAX_LABELS = 7;
const HEIGHT = 300;

function RebateLines({ points }: { points: readonly RebatePoint[] }) {
  const { t } = useTranslation('panelIb');
  const colors = useColors();
  const width = useScreenWidth() - 24 - 32;
  const { places, findPlaces } = useLabelPlaces(points.length, MAX_LABELS);
  const option = generateRebateOption(points, colors, {
    direct: t('profitCommission'),
    indirect: t('indirectCommission'),
  });
  return (
    <View>
      <Chart
        option={option}
        width={width}
        height={HEIGHT}
        label={spoken(points.map(({ label, direct }) => ({ label, value: direct })))}
        onReady={findPlaces}
      />
      <LabelRow
        labels={pickEvenly(points, MAX_LABELS).map(({ label }) => label)}
        places={places}
        width={width}
      />
    </View>
  );
}

/** What the broker has earned, day by day. */
export function Rebates() {
  const { t } = useTranslation('panelIb');
  const [period, setPeriod] = useState<RebatePeriod>('0');
  const days = daysOfPeriod(period);
  const source = useLoaded([days], ([days]) =>
    getIndexData({
      type: 'commission_chart',
      today_start_time: todayStart(),
      ...boundsOf(days, null),
    }),
  );
  const points = source.data ? rebatePoints(period, days, source.data) : [];
  return (
    <ChartCard
      title={t('commissionChart')}
      right={
        <ChartTabs
          options={REBATE_PERIODS.map(({ value, label }) => ({ value, label: t(label) }))}
          value={period}
          onChange={setPeriod}
        />
      }
      source={source}
      isEmpty={points.length === 0}
    >
      <RebateLines points={points} />
    </ChartCard>
  );
}
