import { toNumber } from '@/core/format/amount';
import { formatAmount } from '@/core/trading/format';

import type { ChartOption, PieSeriesOption } from './engine';
import { tooltipOf, type ColorTable } from './look';

export interface DonutEntry {
  label: string;
  value: number | string;
  currency?: string;
}

type Length = number | string;

/** What the engine's legend is told, and `position`, which places it. */
export interface LegendSettings {
  show?: boolean;
  position?: 'top' | 'bottom' | 'left' | 'right' | 'inside';
  orient?: 'horizontal' | 'vertical';
  left?: Length;
  top?: Length;
  right?: Length;
  bottom?: Length;
  align?: 'auto' | 'left' | 'right';
  itemGap?: number;
  itemWidth?: number;
  itemHeight?: number;
  textStyle?: object;
  icon?: string;
  backgroundColor?: string;
  borderColor?: string;
  borderWidth?: number;
  borderRadius?: number | number[];
  padding?: number | number[];
  formatter?: (name: string, entry?: DonutEntry) => string;
}

export interface DonutOptionProps {
  chartData?: readonly DonutEntry[];
  /** The colours of the slices in order; beyond its end they are computed. */
  colors?: readonly string[] | 'default';
  colorLength?: number;
  title?: string;
  showTooltip?: boolean;
  /** Each slice's share, outside the ring. */
  showLabels?: boolean;
  legend?: false | LegendSettings;
  /** These replace the ring's settings of the same name. */
  seriesOptions?: Omit<PieSeriesOption, 'type'>;
  disableClick?: boolean;
}

const defaultPalette = (colors: ColorTable): readonly string[] => [
  colors.primary500,
  colors.primary950,
  colors.primary800,
  colors.warning600,
  colors.warning400,
  colors.warning300,
  colors.success500,
  colors.success400,
  colors.error500,
  colors.error400,
  colors.info500,
  colors.info400,
  '#9333EA',
  '#EC4899',
  '#06B6D4',
  '#84CC16',
  '#F97316',
  '#6B7280',
];

/** The entries that have a share: those above 0. */
export const slicesOf = (entries: readonly DonutEntry[]) =>
  entries
    .map((entry) => ({ ...entry, value: toNumber(entry.value) }))
    .filter(({ value }) => value > 0);

/** The colours of the slices, in order. */
export function sliceColors(props: DonutOptionProps, tokens: ColorTable): string[] {
  const { chartData = [], colors, colorLength = slicesOf(chartData).length } = props;
  const palette = Array.isArray(colors) && colors.length > 0 ? colors : defaultPalette(tokens);
  return Array.from(
    { length: colorLength },
    // Steps of the golden angle keep neighbours apart.
    (_, i) => palette[i] ?? `hsl(${(i * 137.5) % 360}, ${60 + (i % 20)}%, ${45 + (i % 15)}%)`,
  );
}

/** A slice's share of the total: "33.3%", and "<0.1%" for what would round to nothing. */
export function shareLabel(value: number, total: number): string {
  const share = total === 0 ? 0 : Math.round((value / total) * 1000) / 10;
  return share === 0 && value > 0 ? '<0.1%' : `${share}%`;
}

const PLACES = {
  top: { top: '5%', left: 'center', orient: 'horizontal' },
  bottom: { bottom: 10, left: 'center', orient: 'horizontal' },
  left: { left: '5%', top: 'middle', orient: 'vertical' },
  right: { right: '5%', top: 'middle', orient: 'vertical' },
  inside: { left: 'center', top: 'middle', orient: 'horizontal' },
} as const;

function legendOption(settings: LegendSettings, entries: readonly DonutEntry[], color: string) {
  const { position = 'top', padding, formatter, ...given } = settings;
  return {
    show: true,
    align: 'auto',
    itemGap: 10,
    itemWidth: 14,
    itemHeight: 14,
    textStyle: { fontSize: 12, color },
    icon: 'circle',
    ...(PLACES[position] ?? PLACES.top),
    ...given,
    ...(padding !== undefined && { padding: [padding].flat() }),
    ...(formatter && {
      formatter: (name: string) =>
        formatter(
          name,
          entries.find(({ label }) => label === name),
        ),
    }),
  } as const;
}

export function generatePieOption(
  props: DonutOptionProps,
  colors: ColorTable,
  noData: string,
): ChartOption {
  const { chartData = [], title, showTooltip = true, showLabels = false, legend } = props;
  const slices = slicesOf(chartData);
  const total = slices.reduce((sum, { value }) => sum + value, 0);

  if (slices.length === 0) {
    const textStyle = { fontSize: 12, fontWeight: 'normal', color: colors.text700 } as const;
    return { title: { text: title || noData, left: 'center', top: 'middle', textStyle } };
  }

  return {
    color: sliceColors(props, colors),
    series: [
      {
        type: 'pie',
        name: '资产分布',
        radius: ['40%', '70%'],
        center: ['50%', legend && legend.position === 'bottom' ? '40%' : '50%'],
        padAngle: 3,
        minAngle: 5,
        minShowLabelAngle: 0,
        avoidLabelOverlap: true,
        silent: props.disableClick,
        label: {
          show: showLabels,
          position: 'outside',
          fontSize: 12,
          fontWeight: 'bold',
          color: colors.text700,
          formatter: ({ value }) => shareLabel(Number(value), total),
        },
        labelLine: { show: showLabels, length: 10, length2: 15, lineStyle: { width: 1 } },
        emphasis: { scale: false, label: { show: true } },
        data: slices.map(({ label, value, currency }) => ({ name: label, value, currency })),
        ...props.seriesOptions,
      },
    ],
    ...(showTooltip && {
      tooltip: {
        ...tooltipOf(colors, (index, { seriesName, percent }) => {
          const { label = '', value = 0, currency } = slices[index] ?? {};
          return `${seriesName}\n${label}: ${formatAmount(value, 2)} ${currency || 'USD'} (${percent}%)`;
        }),
        trigger: 'item',
      },
    }),
    ...(title && {
      title: {
        text: title,
        left: 'center',
        top: '5%',
        textStyle: { fontSize: 18, fontWeight: 'bold', color: colors.text900 },
      },
    }),
    ...(legend !== false && { legend: legendOption(legend ?? {}, chartData, colors.text950) }),
  };
}
