import { useState } from 'react';
import { StyleSheet, Text, View, type TextProps } from 'react-native';
import Svg, { Line } from 'react-native-svg';

import { useColors } from '@/components/theme/ColorMode';

import { useTextLines } from './textLines';

interface DashedUnderlineTextProps extends TextProps {
  underlineColor?: string;
  dashLength?: number;
  gapLength?: number;
  underlineThickness?: number;
  /** How far the line lies above the bottom of its line of text. */
  underlineOffset?: number;
}

/** A text with a dashed line under each of its lines. */
export function DashedUnderlineText({
  underlineColor,
  dashLength = 3,
  gapLength = 4,
  underlineThickness = 1,
  underlineOffset = 2,
  style,
  className,
  ...rest
}: DashedUnderlineTextProps) {
  const colors = useColors();
  const [block, setBlock] = useState({ width: 0, height: 0 });
  const [lines, measuredProps] = useTextLines();
  const isMeasured = block.width > 0 && block.height > 0;
  const isCentred =
    className?.includes('text-center') || StyleSheet.flatten(style)?.textAlign === 'center';

  return (
    <View onLayout={(event) => setBlock(event.nativeEvent.layout)}>
      <Text className={className} style={style} {...rest} {...measuredProps} />
      {isMeasured && lines.length > 0 && (
        <Svg
          width={block.width}
          height={block.height}
          style={StyleSheet.absoluteFill}
          pointerEvents="none"
        >
          {lines.map(({ x, y, width, height }, index) => {
            // Phones report centred lines as if they began at the start.
            const start = isCentred && block.width > width ? (block.width - width) / 2 : x;
            const bottom = y + height - underlineOffset;
            return (
              <Line
                key={index}
                x1={start}
                x2={start + width}
                y1={bottom}
                y2={bottom}
                stroke={underlineColor ?? colors.text700}
                strokeWidth={underlineThickness}
                strokeDasharray={[dashLength, gapLength]}
                strokeDashoffset={-gapLength / 2}
              />
            );
          })}
        </Svg>
      )}
    </View>
  );
}
