import { setPlatformAPI } from 'echarts/core';
import { useRef } from 'react';
import { View } from 'react-native';
import SVGPainter from 'zrender/lib/svg/Painter';
import { registerPainter } from 'zrender/lib/zrender.js';

import type { ChartProps } from './Chart';
import { useChartInstance } from './useChartInstance';

registerPainter('svg', SVGPainter);

const pen = document.createElement('canvas').getContext('2d');

setPlatformAPI({
  measureText(text: string, font = '12px sans-serif') {
    // The engine takes this character's width for the height of a line, but not every computer has it.
    if (text === '国' || !pen) return { width: parseFloat(/[\d.]+px/.exec(font)?.[0] ?? '12') };
    pen.font = font;
    return pen.measureText(text);
  },
});

export default function ChartSurface(props: ChartProps) {
  const surface = useRef<View>(null);
  useChartInstance(surface, props);
  return <View ref={surface} style={{ width: props.width, height: props.height }} />;
}
