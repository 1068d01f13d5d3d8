import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { State, type TapGesture } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { Path, TSpan } from 'react-native-svg';

import '@/core/i18n';

import './ChartSurface'; // Loaded here, so that no test waits for it.
import { BarChart } from './BarChart';
import { DonutChart } from './DonutChart';
import { LineChart } from './LineChart';
import { SimpleLineChart } from './SimpleLineChart';

const texts = () => screen.UNSAFE_queryAllByType(TSpan).map((text) => text.props.children);

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/** Lets the chart load and draw. */
const settle = () => pass(100);

const tap = (x: number, y: number) =>
  act(() =>
    fireGestureHandler<TapGesture>(
      getByGestureTestId('chart-tap'),
      [State.BEGAN, State.ACTIVE, State.END].map((state) => ({ state, x, y })),
    ),
  );

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a phone draws the chart, and a tap shows the figures of the point below it', async () => {
  const chartData = [
    { label: 'May', value: 1500 },
    { label: 'June', value: 2750 },
  ];
  render(<LineChart chartData={chartData} currency="USD" />);
  screen.getByLabelText('May 1500, June 2750');
  await settle();
  expect(texts()).toEqual(expect.arrayContaining(['May', 'June', '3K']));
  expect(texts()).not.toContain('1,500 USD');

  tap(500, 100);
  await settle();
  expect(texts()).toContain('2,750 USD');
});

test('the first drawing is the last, also where a finger moves on', async () => {
  const chartData = ['May', 'June', 'July'].map((name, index) => ({ name, value: index + 1 }));
  render(<BarChart chartData={chartData} />);
  const look = () => JSON.stringify(screen.toJSON());
  let last = '';
  for (const touch of [() => {}, () => tap(200, 100), () => tap(500, 100)]) {
    touch();
    await settle();
    const drawn = look();
    expect(drawn).not.toBe(last);
    await pass(2000);
    expect(look()).toBe(drawn);
    last = drawn;
  }
});

test('the dates under a line stand below their points', async () => {
  const chartData = Array.from({ length: 10 }, (_, day) => ({
    label: `May-${day} 00:00`,
    value: 1,
  }));
  render(<LineChart chartData={chartData} xLableShow={false} maxLabels={4} />);
  await settle();
  for (const date of ['May-3', 'May-6']) {
    const { left, width } = screen.getByText(date).props.style as Record<'left' | 'width', number>;
    tap(left + width / 2, 100);
    await settle();
    expect(texts()).toContain(`${date} 00:00`);
  }
});

test('a curve without points draws nothing', async () => {
  render(<SimpleLineChart />);
  await settle();
  expect(screen.UNSAFE_queryAllByType(Path)).toEqual([]);
});

test('a ring reports its colours once for each list and lays nothing over an empty one', async () => {
  const report = jest.fn();
  const shares = [
    { label: 'EURUSD', value: '3' },
    { label: 'XAUUSD', value: 0 },
  ];
  const ring = (chartData: typeof shares) => (
    <DonutChart chartData={chartData} colors={['red', 'blue']} onColorsReady={report}>
      <Text>Total</Text>
    </DonutChart>
  );
  render(ring(shares));
  await settle();
  screen.rerender(ring(shares));
  screen.getByText('Total');
  expect(report.mock.calls).toEqual([[['red'], shares]]);
  screen.rerender(ring([]));
  expect(report).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Total')).toBeNull();
  await settle();
  expect(texts()).toEqual(['No Data']);
});
