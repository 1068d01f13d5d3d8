import { View } from 'react-native';

import { useScreenWidth } from '@/components/page/ScreenRoom';
import { useColors } from '@/components/theme/ColorMode';

import { generateBarOption, type BarOptionProps } from './barOption';
import { Chart } from './Chart';
import { spoken } from './look';

/** One bar for each entry, green for gains and red for losses unless a rule says otherwise. */
export function BarChart(props: BarOptionProps) {
  const width = useScreenWidth();
  const option = generateBarOption(props, useColors());
  const entries = props.chartData.map(({ name, value }) => ({ label: name, value }));
  return (
    <View className="w-full items-center">
      <Chart
        option={option}
        width={width}
        height={260}
        label={spoken(entries)}
        takesTouches={props.showTooltip}
      />
    </View>
  );
}
