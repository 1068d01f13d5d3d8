// Each of these adds itself to the engine. The engine's own lists of parts would bring all of them.
import 'echarts/lib/chart/bar';
import 'echarts/lib/chart/line';
import 'echarts/lib/chart/pie';
import 'echarts/lib/component/grid';
import 'echarts/lib/component/legendPlain';
import 'echarts/lib/component/title';
import 'echarts/lib/component/tooltip';
import 'echarts/lib/component/visualMapContinuous';

import type { BarSeriesOption, LineSeriesOption, PieSeriesOption } from 'echarts/charts';
import type {
  GridComponentOption,
  LegendComponentOption,
  TitleComponentOption,
  TooltipComponentOption,
  VisualMapComponentOption,
} from 'echarts/components';
import type { ComposeOption } from 'echarts/core';

import type { ColorTable } from './look';

export type ChartOption = ComposeOption<
  | BarSeriesOption
  | LineSeriesOption
  | PieSeriesOption
  | GridComponentOption
  | LegendComponentOption
  | TitleComponentOption
  | TooltipComponentOption
  | VisualMapComponentOption
>;

export type { BarSeriesOption, LineSeriesOption, PieSeriesOption };
export { init, type EChartsType as ChartInstance } from 'echarts/core';

/** What holds for every chart that does not say otherwise. */
export function themeOf({ text700, border50 }: ColorTable) {
  const axis = {
    axisLabel: { color: text700 },
    splitLine: { lineStyle: { color: border50 } },
  };
  return {
    // Each step of a movement would draw the whole chart again.
    animation: false,
    grid: { outerBoundsMode: 'same', outerBoundsContain: 'axisLabel' },
    categoryAxis: axis,
    timeAxis: axis,
    valueAxis: axis,
    // Text, since labels come from the server and the engine would put them into the page as HTML.
    tooltip: { renderMode: 'richText', axisPointer: { animation: false } },
  };
}
