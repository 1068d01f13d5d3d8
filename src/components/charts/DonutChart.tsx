import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { useScreenWidth } from '@/components/page/ScreenRoom';
import { useColors } from '@/components/theme/ColorMode';
import { cn } from '@/components/ui/cn';

import { Chart } from './Chart';
import {
  generatePieOption,
  sliceColors,
  slicesOf,
  type DonutEntry,
  type DonutOptionProps,
} from './donutOption';
import { spoken } from './look';

const NO_ENTRIES: readonly DonutEntry[] = [];

interface DonutChartProps extends DonutOptionProps {
  /** The screen's, unless given. */
  width?: number;
  height?: number;
  /** Accepted for its callers: the guide lines follow `showLabels`. */
  showLabelLine?: boolean;
  /** Given the slices' colours, for a legend outside the chart. */
  onColorsReady?: (colors: string[], chartData: readonly DonutEntry[]) => void;
  /** Laid over the middle of the ring. */
  children?: ReactNode;
}

/** A ring of shares. */
export function DonutChart({
  width: ownWidth,
  height = 250,
  showLabelLine,
  onColorsReady,
  children,
  ...settings
}: DonutChartProps) {
  const { chartData = NO_ENTRIES, disableClick = false } = settings;
  const screenWidth = useScreenWidth();
  const width = ownWidth ?? screenWidth;
  const { t } = useTranslation('common');
  const colors = useColors();
  const option = generatePieOption(settings, colors, t('noData'));

  const reportColors = useEffectEvent(() => {
    if (chartData.length > 0) onColorsReady?.(sliceColors(settings, colors), chartData);
  });
  // The colours change with the mode as well.
  useEffect(() => reportColors(), [chartData, colors]);

  const slices = slicesOf(chartData);
  return (
    <View
      className={cn('items-center', ownWidth === undefined && 'w-full')}
      pointerEvents={disableClick ? 'none' : 'auto'}
    >
      <Chart
        option={option}
        width={width}
        height={height}
        takesTouches={!disableClick}
        label={spoken(slices)}
      />
      {slices.length > 0 && (
        <View pointerEvents="box-none" className="absolute inset-0 items-center justify-center">
          {children}
        </View>
      )}
    </View>
  );
}
