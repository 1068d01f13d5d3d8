import { View } from 'react-native';
import Svg, { Line } from 'react-native-svg';

import { useColors } from '@/components/theme/ColorMode';

interface DashedDividerProps {
  color?: string;
  thickness?: number;
  dash?: number;
  gap?: number;
}

/** Longer than any screen is wide: its picture cuts it. Android keeps a line of 100 % at its first length. */
const LENGTH = 2000;

/** A dashed line across its container. Phones draw a dashed border on one side as a solid one. */
export function DashedDivider({ color, thickness = 1, dash = 3, gap = 4 }: DashedDividerProps) {
  const colors = useColors();
  return (
    <View aria-hidden style={{ height: thickness }}>
      {/* Out of the way, or browsers would make room for a picture of the usual size. */}
      <Svg width="100%" height={thickness} style={{ position: 'absolute' }}>
        <Line
          x2={LENGTH}
          y1={thickness / 2}
          y2={thickness / 2}
          stroke={color ?? colors.border200}
          strokeWidth={thickness}
          strokeDasharray={[dash, gap]}
          strokeDashoffset={-gap / 2}
        />
      </Svg>
    </View>
  );
}
