import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Platform, ScrollView, Text, View } from 'react-native';

import { ChartCard } from '@/components/charts/ChartCard';
import { ChartSelect } from '@/components/charts/ChartControls';
import { DonutChart } from '@/components/charts/DonutChart';
import { sliceColors } from '@/components/charts/donutOption';
import { useLoaded } from '@/components/lists/useLoaded';
import { useColors } from '@/components/theme/ColorMode';
import { SymbolIcon } from '@/components/widgets/SymbolIcon';
import { getSymbolVolumes } from '@/core/api/agentDashboardApi';

import type { Days } from '../../pieces/dateRules';
import { useLevelOptions } from '../cards/selects';
import { boundsOf, todayStart } from '../period';

import { sharesOf } from './shares';

const SIZE = 150;
/** So many slices leave no room for gaps, nor for a finger. */
const CROWD = 50;

/** What customers have traded, by symbol. */
export function SymbolVolumes({ days }: { days: Days }) {
  const { t } = useTranslation('panelIb');
  const colors = useColors();
  const [level, setLevel] = useState('1');
  const source = useLoaded([days, level], ([days, data_level]) =>
    getSymbolVolumes({
      data_level,
      today_start_time: todayStart(),
      ...boundsOf(days, undefined),
    }),
  );
  const shares = sharesOf(source.data);
  const isCrowded = shares.length > CROWD;
  const settings = {
    chartData: shares,
    colors: [
      colors.primary800,
      colors.primary600,
      colors.primary400,
      colors.primary300,
      colors.primary200,
      colors.primary100,
      colors.primary50,
    ],
    colorLength: shares.length,
  };
  const sliceColours = sliceColors(settings, colors);
  return (
    <ChartCard
      title={t('tradeStats')}
      right={
        <ChartSelect
          title={t('dataRange')}
          options={useLevelOptions()}
          value={level}
          onChange={setLevel}
        />
      }
      source={source}
      isEmpty={shares.length === 0}
    >
      <View className="flex-row flex-wrap items-center justify-center gap-3">
        <DonutChart
          {...settings}
          width={SIZE}
          height={SIZE}
          showTooltip={false}
          legend={false}
          disableClick={isCrowded}
          seriesOptions={{
            radius: ['58%', '100%'],
            animation: false,
            padAngle: isCrowded ? 0.2 : 3,
            minAngle: isCrowded ? 0.5 : 5,
          }}
        >
          <Text className="text-lg font-semibold text-text-950">
            {shares.filter(({ value }) => Number(value) > 0).length}
          </Text>
          <Text className="text-xs text-text-600">{t('species')}</Text>
        </DonutChart>
        <ScrollView
          nestedScrollEnabled
          // Keys scroll it in the browser.
          tabIndex={Platform.OS === 'web' ? 0 : undefined}
          className="max-h-48 min-w-36 flex-1"
          contentContainerClassName="gap-1.5 py-1"
        >
          {shares.map(({ label, percentage }, index) => (
            <View key={label} className="flex-row items-center gap-1.5">
              <View
                className="size-2 rounded-full"
                style={{ backgroundColor: sliceColours[index] }}
              />
              <SymbolIcon symbol={label} size={15} imageSpacing={-6} />
              <Text numberOfLines={1} className="min-w-0 flex-1 text-xs text-text-900">
                {label}
              </Text>
              <Text className="text-xs text-text-700">{percentage}%</Text>
            </View>
          ))}
        </ScrollView>
      </View>
    </ChartCard>
  );
}
