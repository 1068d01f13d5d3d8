import { useRef, useState } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Svg from 'react-native-svg';

import type { ChartProps } from './Chart';
import './phonePainter';
import type { Paper, Shape } from './phonePainter';
import { keepUnchanged, ShapeView } from './ShapeView';
import { useChartInstance } from './useChartInstance';

type MouseEventName = 'mousemove' | 'mousedown' | 'mouseup' | 'click';

export default function ChartSurface(props: ChartProps) {
  const { width, height, takesTouches } = props;
  const [drawing, setDrawing] = useState<Shape>();
  const paper = useRef<Paper>({
    draw: (next) => setDrawing((last) => keepUnchanged(last, next)),
  });
  const chart = useChartInstance(paper, props);

  // The engine knows only the mouse.
  const tell = ({ x, y }: { x: number; y: number }, ...events: MouseEventName[]) => {
    const handler = chart.current?.getZr().handler;
    events.forEach((event) => handler?.dispatch(event, { zrX: x, zrY: y }));
  };
  // A tap or a sideways drag shows the figures under the finger; other drags scroll the page.
  const drag = Gesture.Pan()
    .runOnJS(true)
    .maxPointers(1)
    .activeOffsetX([-8, 8])
    .failOffsetY([-8, 8])
    .onUpdate((touch) => tell(touch, 'mousemove'));
  const tap = Gesture.Tap()
    .runOnJS(true)
    .withTestId('chart-tap')
    .onEnd((touch) => tell(touch, 'mousemove', 'mousedown', 'mouseup', 'click'));

  return (
    <GestureHandlerRootView style={{ width, height }}>
      <GestureDetector gesture={takesTouches === 'drags' ? drag : Gesture.Race(drag, tap)}>
        <View style={{ width, height }}>
          <Svg width={width} height={height}>
            {drawing?.children?.map((shape) => (
              <ShapeView key={shape.key} shape={shape} />
            ))}
          </Svg>
        </View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}
