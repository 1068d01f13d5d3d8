import { View } from 'react-native';

import { useScreenWidth } from '@/components/page/ScreenRoom';
import { useColors } from '@/components/theme/ColorMode';

import { Chart, type ChartProps } from './Chart';
import { generateEquityOption, type EquityOptionProps } from './equityOption';
import { LabelRow, useLabelPlaces } from './LabelRow';
import { spoken } from './look';
import { pickEvenly } from './pickEvenly';

const HEIGHT = 300;
const LABEL_ROOM = 30;

interface EquityChartProps extends EquityOptionProps {
  maxLabels?: number;
  /** Told of every instance of the chart once it is drawn. */
  onLoadFinish?: ChartProps['onReady'];
  /** Accepted for its callers; nothing is drawn for it. */
  profitLabel?: string;
}

/** A curve of profits or equity, green above zero and red below. */
export function EquityChart({
  maxLabels = 5,
  onLoadFinish,
  profitLabel,
  ...settings
}: EquityChartProps) {
  const width = useScreenWidth() - 50;
  const option = generateEquityOption(settings, useColors());
  const { chartData } = settings;
  const { places, findPlaces } = useLabelPlaces(chartData.length, maxLabels);
  return (
    <View className="items-center self-center" style={{ width, height: HEIGHT }}>
      <View style={{ top: -LABEL_ROOM }}>
        <Chart
          option={option}
          width={width}
          height={HEIGHT}
          label={spoken(chartData)}
          onReady={(chart) => {
            findPlaces(chart);
            onLoadFinish?.(chart);
          }}
        />
      </View>
      <LabelRow
        labels={pickEvenly(chartData, maxLabels).map(({ label }) => label)}
        places={places}
        width={width}
      />
    </View>
  );
}
