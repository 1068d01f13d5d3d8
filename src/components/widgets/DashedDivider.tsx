import { useState } from 'react';
import { View } from 'react-native';
import Svg, { Line } from 'react-native-svg';

import { useColors } from '@/components/theme/ColorMode';

interface DashedDividerProps {
  color?: string;
  thickness?: number;
  dash?: number;
  gap?: number;
}

/** A dashed line across its container. Phones draw a dashed border on one side as a solid one. */
export function DashedDivider({ color, thickness = 1, dash = 3, gap = 4 }: DashedDividerProps) {
  const colors = useColors();
  const [width, setWidth] = useState(0);
  return (
    <View
      aria-hidden
      style={{ height: thickness }}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {width > 0 && (
        <Svg width={width} height={thickness}>
          <Line
            x2={width}
            y1={thickness / 2}
            y2={thickness / 2}
            stroke={color ?? colors.border200}
            strokeWidth={thickness}
            strokeDasharray={[dash, gap]}
            strokeDashoffset={-gap / 2}
          />
        </Svg>
      )}
    </View>
  );
}
