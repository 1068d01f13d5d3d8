import { useWindowDimensions, View } from 'react-native';

import { useColors } from '@/components/theme/ColorMode';

import { Chart } from './Chart';
import { LabelRow } from './LabelRow';
import { generateLineOption, getDisplayLabels, type LineOptionProps } from './lineOption';
import { spoken } from './look';

interface LineChartProps extends LineOptionProps {
  /** Accepted for its callers; nothing is drawn for it. */
  title?: string;
  /** How many labels stand below the plot when `xLableShow` is false. */
  maxLabels?: number;
}

/** A line over a fading area. */
export function LineChart({ title, maxLabels = 5, ...settings }: LineChartProps) {
  const { width } = useWindowDimensions();
  const option = generateLineOption(settings, useColors());
  const { chartData = [], xLableShow = true, xAxisType = 'category' } = settings;
  const hasOwnLabels = !xLableShow && xAxisType === 'category';
  return (
    <View className="items-center self-center" style={{ width: width - 50 }}>
      <Chart option={option} width={width} height={250} label={spoken(chartData)} />
      {hasOwnLabels && (
        <LabelRow labels={getDisplayLabels(chartData, maxLabels)} className="mx-5 px-2.5" />
      )}
    </View>
  );
}
