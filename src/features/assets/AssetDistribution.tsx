import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import logoDark from '@/assets/images/tabBar/logo-dark.png';
import logoLight from '@/assets/images/tabBar/logo-light.png';
import { DonutChart } from '@/components/charts/DonutChart';
import { sliceColors, slicesOf } from '@/components/charts/donutOption';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { NoDataView } from '@/components/lists/NoDataView';
import { useColors } from '@/components/theme/ColorMode';
import { Icon } from '@/components/theme/Icon';
import { Spinner } from '@/components/ui/Spinner';
import { Card } from '@/components/widgets/Card';
import { ThemeImage } from '@/components/widgets/ThemeImage';
import { rounded, withCode } from '@/core/format/money';
import type { Numeric } from '@/core/trading/types';

import { Explained } from './Explained';
import { HIDDEN } from './hidden';

const EXPLANATIONS = {
  trading: ['totalAssets.tradingEquityTitle', 'totalAssets.tradingDescription'],
  social: ['totalAssets.socialAssetsTitle', 'totalAssets.socialAssetsDescription'],
  pamm: ['totalAssets.pammAssetsTitle', 'totalAssets.pammAssetsDescription'],
} as const;

export interface DistributionEntry {
  /** Those that need it are explained. */
  key?: keyof typeof EXPLANATIONS | 'wallet';
  label: string;
  value: Numeric;
  currency: string;
}

/** The rows that show before the rest is asked for. */
const FIRST_ROWS = 5;

interface AssetDistributionProps {
  chartData: readonly DistributionEntry[];
  loading: boolean;
  /** Whether the amounts may be seen. */
  isVisible: boolean;
  /** Given when the entries could not be loaded. */
  onRetry?: () => void;
}

/** How the member's money is spread. */
export function AssetDistribution(props: AssetDistributionProps) {
  const { chartData, loading, isVisible, onRetry } = props;
  const { t } = useTranslation('assets');
  const [isExpanded, setExpanded] = useState(false);
  return (
    <Card size="sm" className="gap-3">
      <View className="flex-row items-center justify-between gap-3">
        <Text className="shrink text-sm font-semibold text-text-900">
          {t('assetDistribution.title')}
        </Text>
        {chartData.length > FIRST_ROWS && (
          <Pressable
            role="button"
            aria-expanded={isExpanded}
            hitSlop={12}
            onPress={() => setExpanded(!isExpanded)}
            className="flex-row items-center gap-1 active:opacity-60"
          >
            <Text className="text-xs text-text-700">
              {t(isExpanded ? 'assetDistribution.collapse' : 'assetDistribution.expand')}
            </Text>
            <Icon
              name={isExpanded ? 'Arrow-up' : 'Arrow-down'}
              size={14}
              className="text-text-700"
            />
          </Pressable>
        )}
      </View>
      {loading && (
        <View className="h-60 items-center justify-center">
          <Spinner />
        </View>
      )}
      {!loading && onRetry && <LoadFailedView onRetry={onRetry} />}
      {!loading && !onRetry && chartData.length === 0 && <NoDataView className="py-6" />}
      {!loading && !onRetry && chartData.length > 0 && (
        <>
          {/* Its label names the amounts. */}
          <View aria-hidden={!isVisible} className="overflow-hidden">
            <DonutChart
              chartData={chartData}
              showTooltip={false}
              showLabels
              legend={false}
              disableClick
              height={220}
            >
              <ThemeImage
                lightImage={logoLight}
                darkImage={logoDark}
                style={{ width: 62, height: 18 }}
              />
            </DonutChart>
          </View>
          <Legend
            chartData={chartData}
            count={isExpanded ? chartData.length : FIRST_ROWS}
            isVisible={isVisible}
          />
        </>
      )}
    </Card>
  );
}

interface LegendProps extends Pick<AssetDistributionProps, 'chartData' | 'isVisible'> {
  count: number;
}

function Legend({ chartData, count, isVisible }: LegendProps) {
  const colors = useColors();
  const palette = sliceColors({ chartData }, colors);
  /** An entry of 0 has no slice, so those after it must not count it. */
  const colorOf = (index: number) =>
    slicesOf(chartData.slice(index, index + 1)).length > 0
      ? palette[slicesOf(chartData.slice(0, index)).length]
      : colors.background300;
  return (
    <View className="gap-3">
      {chartData.slice(0, count).map((entry, index) => (
        // Two servers can give one login, and so one label.
        <View key={index} className="flex-row items-center gap-2">
          <View className="size-2 rounded-full" style={{ backgroundColor: colorOf(index) }} />
          <EntryLabel entry={entry} />
          <Text className="ms-auto shrink-0 text-xs font-medium text-text-900">
            {withCode(isVisible ? rounded(entry.value) : HIDDEN, entry.currency)}
          </Text>
        </View>
      ))}
    </View>
  );
}

function EntryLabel({ entry: { key, label } }: { entry: DistributionEntry }) {
  const { t } = useTranslation('assets');
  if (!key || key === 'wallet') {
    return <Text className="shrink text-xs text-text-700">{label}</Text>;
  }
  const [title, text] = EXPLANATIONS[key];
  return <Explained label={label} title={t(title)} text={t(text)} />;
}
