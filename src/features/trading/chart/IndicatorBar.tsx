import { View } from 'react-native';

import { Divider } from '@/components/ui/Divider';
import {
  MAIN_INDICATORS,
  SUB_INDICATORS,
  type MainIndicator,
  type SubIndicator,
} from '@/core/trading/chartPage';

import { ChartChip } from './ChartChip';

interface IndicatorBarProps {
  main: MainIndicator;
  sub: SubIndicator;
  onChooseMain: (indicator: MainIndicator) => void;
  onChooseSub: (indicator: SubIndicator) => void;
  isLandscape: boolean;
}

/** What is drawn over the candles, and below them. */
export function IndicatorBar(props: IndicatorBarProps) {
  const { main, sub, onChooseMain, onChooseSub, isLandscape } = props;
  const look = { textClassName: isLandscape ? 'text-xs' : 'text-[10px]' };
  return (
    <View className="h-7 flex-row items-center px-2">
      <View role="radiogroup" className="flex-4 flex-row">
        {MAIN_INDICATORS.map((name) => (
          <ChartChip
            key={name}
            text={name}
            isChosen={name === main}
            onPress={() => onChooseMain(name)}
            {...look}
          />
        ))}
      </View>
      <Divider orientation="vertical" className="h-3 self-center" />
      <View role="radiogroup" className="flex-3 flex-row">
        {SUB_INDICATORS.map((name) => (
          <ChartChip
            key={name}
            text={name}
            isChosen={name === sub}
            onPress={() => onChooseSub(name)}
            {...look}
          />
        ))}
      </View>
    </View>
  );
}
