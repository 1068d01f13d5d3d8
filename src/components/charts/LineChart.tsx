import { View } from 'react-native';

import { useScreenWidth } from '@/components/page/ScreenRoom';
import { useColors } from '@/components/theme/ColorMode';

import { Chart } from './Chart';
import { LabelRow, useLabelPlaces } from './LabelRow';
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
  const width = useScreenWidth();
  const option = generateLineOption(settings, useColors());
  const { chartData = [], xLableShow = true, xAxisType = 'category' } = settings;
  const hasOwnLabels = !xLableShow && xAxisType === 'category';
  const { places, findPlaces } = useLabelPlaces(chartData.length, maxLabels);
  return (
    <View className="items-center self-center" style={{ width: width - 50 }}>
      <View>
        <Chart
          option={option}
          width={width}
          height={250}
          label={spoken(chartData)}
          onReady={hasOwnLabels ? findPlaces : undefined}
        />
        {hasOwnLabels && (
          <LabelRow
            labels={getDisplayLabels(chartData, maxLabels)}
            places={places}
            width={width}
            margin={width * 0.05}
          />
        )}
      </View>
    </View>
  );
}
