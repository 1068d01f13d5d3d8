import { Colors } from '@/components/theme/colors';

import {
  barWidth,
  generateBarOption,
  signedPercent,
  symmetricBound,
  type BarOptionProps,
} from './barOption';
import { generatePieOption, shareLabel, sliceColors, type DonutOptionProps } from './donutOption';
import { generateEquityOption } from './equityOption';
import {
  addAlphaToColor,
  generateLineOption,
  getDisplayLabels,
  type LineOptionProps,
} from './lineOption';
import { formatEnglishNumber } from './look';
import { pickEvenly } from './pickEvenly';
import { generateSimpleLineOption } from './simpleLineOption';

const colors = Colors.light;

/** The text of the tooltip over an entry. */
function tooltip(option: { tooltip?: unknown }, dataIndex = 0, rest = {}): string {
  const { formatter } = option.tooltip as { formatter: (touched: object) => string };
  return formatter({ dataIndex, ...rest });
}

describe('short figures', () => {
  test.each([
    [[0, 0.1 * 3], '0 0.3'],
    [[500, 1000, 1500, 2000], '500 1K 1.5K 2K'],
    [[10_005, 10_010], '10.005K 10.01K'],
    [[8e5, 1e6, 1.2e6], '800K 1M 1.2M'],
    [[-5000, 3e9], '-5K 3B'],
  ])('%j along an axis are %s', (values, expected) => {
    expect(values.map(formatEnglishNumber).join(' ')).toBe(expected);
  });

  test.each([
    [1, 1000, '0.1%'],
    [1, 100_000, '<0.1%'],
    [1, 3, '33.3%'],
    [5, 10, '50%'],
  ])('%d of %d is a share of %s', (value, total, share) => {
    expect(shareLabel(value, total)).toBe(share);
  });
});

test.each([
  [10, 4, [0, 3, 6, 9]],
  [7, 3, [0, 3, 6]],
  [3, 5, [0, 1, 2]],
  [10, 1, [5]],
  [0, 5, []],
])('of %d points, at most %d labels stand at %j', (count, most, places) => {
  expect(pickEvenly([...Array(count).keys()], most)).toEqual(places);
});

test.each([
  ['#0F4BFE', 'rgba(15, 75, 254, 0.4)'],
  ['rgba(59, 130, 246, 0.3)', 'rgba(59, 130, 246, 0.4)'],
  ['rgb(1,2,3)', 'rgba(1, 2, 3, 0.4)'],
  ['teal', 'teal'],
])('%s made transparent is %s', (color, expected) => {
  expect(addAlphaToColor(color, 0.4)).toBe(expected);
});

describe('line chart', () => {
  const chartData = [{ label: '2025-05-01 08:00', value: 1234.5 }];
  const option = (props: LineOptionProps) =>
    generateLineOption({ chartData, ...props }, colors) as {
      yAxis: { axisLabel: { formatter: (value: number) => string } };
      series: [{ data: unknown[] }];
      tooltip?: { trigger: string };
    };

  test('cuts its own labels at the first blank', () => {
    expect(getDisplayLabels(chartData, 5)).toEqual(['2025-05-01']);
  });

  test('labels whole numbers alone when asked', () => {
    const { formatter } = option({ yAxisIntegerOnly: true }).yAxis.axisLabel;
    expect([0.5, 2, 2000].map(formatter)).toEqual(['', '2', '2000']);
  });

  test('places a point without a time at 0', () => {
    const points = [...chartData, { label: '', value: 2, xValue: 9 }];
    const { series } = option({ xAxisType: 'time', chartData: points });
    expect(series[0].data).toEqual([
      [0, 1234.5],
      [9, 2],
    ]);
  });

  test.each<[LineOptionProps, string, string]>([
    [{}, 'axis', '2025-05-01 08:00\n1,234.5'],
    [{ currency: 'USD', xAxisType: 'time' }, 'item', '2025-05-01 08:00\n1,234.5 USD'],
    [{ xAxisType: 'time', showVerticalDashedPointer: true }, 'axis', '2025-05-01 08:00\n1,234.5'],
    [
      { chartData: [{ label: 'x', tooltipDate: 'May', value: 3 }], valueFormatter: (v) => `${v}!` },
      'axis',
      'May\n3!',
    ],
  ])('with %j, the %s shows %j', (props, trigger, text) => {
    expect(option(props).tooltip?.trigger).toBe(trigger);
    expect(tooltip(option(props))).toBe(text);
  });

  test('has no tooltip when it is switched off', () => {
    expect(option({ showTooltip: false }).tooltip).toBeUndefined();
  });
});

describe('profit curve', () => {
  const zeroOf = (values: number[]) => {
    const { series } = generateSimpleLineOption(values.map((value) => ({ label: '', value }))) as {
      series: [{ areaStyle: { color: { colorStops: { offset: number; color: string }[] } } }];
    };
    const stops = series[0].areaStyle.color.colorStops;
    return stops.find(({ color }) => color.startsWith('rgba(0, 0, 0'))?.offset;
  };

  test.each([
    [[5, 10], 1],
    [[-5, -10], 0],
    [[30, -10], 0.75],
    [[0, 0], 0],
  ])('with %j, its area is clear at %d', (values, zero) => {
    expect(zeroOf(values)).toBe(zero);
  });

  test.each([
    [1, true],
    [2, false],
  ])('of %d days, marks each with a dot: %s', (days, hasDots) => {
    const chartData = Array.from({ length: days }, () => ({ label: 'May', value: 5 }));
    const options = [
      generateSimpleLineOption(chartData),
      generateLineOption({ chartData }, colors),
    ];
    const series = [expect.objectContaining({ showSymbol: hasDots })];
    expect(options.map((option) => option.series)).toEqual([series, series]);
  });

  test('shows the value as written, with its unit', () => {
    const chartData = [{ label: '2024-05-01', value: '12.50' }];
    expect(tooltip(generateEquityOption({ chartData, currency: '%' }, colors))).toBe(
      '2024-05-01\n12.50 %',
    );
  });
});

describe('bar chart', () => {
  test.each([
    [7, 36],
    [10, 31],
    [11, 20],
    [16, 8],
  ])('of %d bars has bars %d wide', (count, width) => {
    expect(barWidth(count)).toBe(width);
  });

  test.each([
    [[120, -45], 200, 120],
    [[0.03, -0.01], 0.05, 0.03],
    [[-2.4, 1], 2.5, 2.4],
    [[70], 100, 70],
    [[0, 0], 1, 1],
    [[], 1, 1],
  ])('of %j reaches from minus to plus %d, or exactly %d', (values, round, exact) => {
    expect([symmetricBound(values), symmetricBound(values, true)]).toEqual([round, exact]);
  });

  const chartData = [12.6, '-3.5', 0].map((value, i) => ({ name: `${i + 1}M`, value }));
  const { success500, error500 } = colors;

  test.each<[Partial<BarOptionProps>, string[], string[]]>([
    [{ barColor: 'grey' }, ['+13%\n1M', '-4%\n2M', '0%\n3M'], [success500, error500, 'grey']],
    [
      {
        labelFormatter: (value) => signedPercent(value, 2),
        barColorRules: (value) => (value > 0 ? 'teal' : 'red'),
      },
      ['+12.60%\n1M', '-3.50%\n2M', '0.00%\n3M'],
      ['teal', 'red', 'red'],
    ],
    [
      { labelFormatter: () => '', xAxisOptions: { axisLabel: { fontSize: 10 } } },
      ['1M', '2M', '3M'],
      [success500, error500, colors.primary500],
    ],
  ])('with %j, labels and colours each bar by its value', (props, labels, expected) => {
    const { xAxis, series } = generateBarOption({ chartData, ...props }, colors) as {
      xAxis: { axisLabel: { formatter: (name: string, index: number) => string } };
      series: [{ data: { itemStyle: { color: string } }[] }];
    };
    expect(chartData.map(({ name }, i) => xAxis.axisLabel.formatter(name, i))).toEqual(labels);
    expect(series[0].data.map(({ itemStyle }) => itemStyle.color)).toEqual(expected);
  });

  test('takes the settings of its caller in place of its own', () => {
    const option = generateBarOption(
      {
        chartData,
        symmetricZero: true,
        yAxisOptions: { show: true },
        seriesOptions: { barWidth: 7 },
      },
      colors,
    );
    expect(option).toMatchObject({
      yAxis: { axisLabel: { show: true }, min: -20, max: 20, interval: 10 },
      series: [{ barWidth: 7, type: 'bar' }],
    });
  });
});

describe('ring', () => {
  const chartData = [
    { label: 'EURUSD', value: '1,234.5' },
    { label: 'None', value: 0 },
    { label: 'Text', value: 'x' },
    { label: 'XAUUSD', value: 1, currency: 'EUR' },
  ];
  const option = (props: DonutOptionProps) =>
    generatePieOption({ chartData, ...props }, colors, 'No Data');

  test('shows shares above 0 alone, and says so when there are none', () => {
    expect(option({})).toMatchObject({
      series: [{ data: [{ name: 'EURUSD', value: 1234.5 }, { name: 'XAUUSD' }] }],
    });
    expect(option({ chartData: chartData.slice(1, 3) })).toEqual({
      title: expect.objectContaining({ text: 'No Data' }),
    });
  });

  test('names amount, currency and share', () => {
    const touched = { seriesName: 'Assets', percent: 99.9 };
    expect(tooltip(option({}), 0, touched)).toBe('Assets\nEURUSD: 1,234.50 USD (99.9%)');
    expect(tooltip(option({}), 1, touched)).toBe('Assets\nXAUUSD: 1.00 EUR (99.9%)');
  });

  test('computes the colours that the palette lacks', () => {
    expect(sliceColors({ colors: 'default', colorLength: 19 }, colors).slice(17)).toEqual([
      '#6B7280',
      'hsl(315, 78%, 48%)',
    ]);
    expect(sliceColors({ colors: ['red'], colorLength: 2 }, colors)[1]).toMatch(/^hsl\(137.5/);
  });

  test.each<[DonutOptionProps['legend'], string, object | undefined]>([
    [undefined, '50%', { top: '5%', left: 'center', orient: 'horizontal', itemGap: 10 }],
    [{ position: 'right' }, '50%', { right: '5%', top: 'middle', orient: 'vertical' }],
    [{ position: 'right', orient: 'horizontal', top: 3 }, '50%', { orient: 'horizontal', top: 3 }],
    [{ position: 'bottom', show: false, padding: 4 }, '40%', { bottom: 10, padding: [4] }],
    [false, '50%', undefined],
  ])('with the legend %j, lies %s down', (legend, down, expected) => {
    const result = option({ legend });
    expect(result).toMatchObject({ series: [{ center: ['50%', down] }] });
    if (expected) expect(result.legend).toMatchObject(expected);
    else expect(result.legend).toBeUndefined();
  });
});
