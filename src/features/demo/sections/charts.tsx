import { useState } from 'react';
import { Text, View } from 'react-native';

import { BarChart } from '@/components/charts/BarChart';
import { signedPercent } from '@/components/charts/barOption';
import { DonutChart } from '@/components/charts/DonutChart';
import { EquityChart } from '@/components/charts/EquityChart';
import { LineChart } from '@/components/charts/LineChart';
import { SimpleLineChart } from '@/components/charts/SimpleLineChart';
import { SegmentedControl } from '@/components/ui/SegmentedControl';

import { Group } from '../Group';

const DAY = 24 * 60 * 60 * 1000;
const START = Date.UTC(2025, 0, 1);

/** Days of a balance that wanders around a value. */
const days = (count: number, middle: number, swing: number) =>
  Array.from({ length: count }, (_, day) => {
    const time = START + day * DAY;
    const wave = Math.sin(day / 9) + Math.sin(day / 31) + Math.cos(day * 1.7) / 6;
    return {
      label: `${new Date(time).toISOString().slice(0, 10)} 00:00`,
      value: Math.round((middle + wave * swing) * 100) / 100,
      xValue: time,
    };
  });

const YEAR = days(365, 12_000, 2500);
const MONTH = days(30, 40, 12);
const PROFITS = days(365, 0, 2400);
const BARS = [12.6, -3.2, 8, 0, 21.4, -7.9].map((value, i) => ({ name: `${i + 1}M`, value }));
const SHARES = [
  { label: 'EURUSD', value: '5200.5' },
  { label: 'XAUUSD', value: 3100, currency: 'EUR' },
  { label: 'BTCUSD', value: 900 },
  { label: 'USDJPY', value: 2 },
  { label: 'Closed', value: 0 },
];

function Lines() {
  return (
    <>
      <Group title="A year of days">
        <LineChart chartData={YEAR} xLableShow={false} maxLabels={4} currency="USD" />
      </Group>
      <Group title="A time axis">
        <LineChart
          chartData={MONTH}
          xAxisType="time"
          xAxisLabelRotate={45}
          showVerticalDashedPointer
          yAxisIntegerOnly
          setBgColor
        />
      </Group>
      <Group title="In rows">
        <View className="flex-row flex-wrap">
          <SimpleLineChart chartData={PROFITS} />
          <SimpleLineChart chartData={MONTH} width={120} />
          <SimpleLineChart chartData={MONTH.map((day) => ({ ...day, value: -day.value }))} />
          <SimpleLineChart />
        </View>
      </Group>
    </>
  );
}

function Equity() {
  const [segment, setSegment] = useState(0);
  return (
    <Group title="Profit curve">
      <SegmentedControl values={['Year', 'Month']} selectedIndex={segment} onChange={setSegment} />
      <EquityChart
        chartData={segment === 0 ? PROFITS : MONTH}
        currency="%"
        maxLabels={3}
        showPercentage
      />
    </Group>
  );
}

function Bars() {
  return (
    <Group title="Bars">
      <BarChart chartData={BARS} symmetricZero currency="USD" />
      <BarChart
        title="Thirty days"
        chartData={MONTH.map(({ label, value }) => ({ name: label.slice(5, 10), value }))}
        labelFormatter={() => ''}
        yAxisOptions={{ show: true }}
        seriesOptions={{ barWidth: 7, showBackground: false }}
      />
      <BarChart
        chartData={BARS}
        symmetricZero="exact"
        labelFormatter={(value) => signedPercent(value, 2)}
        barColorRules={(value) => (value > 10 ? 'teal' : 'orange')}
      />
    </Group>
  );
}

function Donuts() {
  return (
    <Group title="Shares">
      <DonutChart chartData={SHARES} showLabels legend={false}>
        <Text className="text-sm font-bold text-text-900">4 symbols</Text>
      </DonutChart>
      <DonutChart
        chartData={SHARES}
        height={180}
        legend={{ position: 'right' }}
        seriesOptions={{ radius: ['60%', '90%'], center: ['30%', '50%'] }}
      />
      <DonutChart height={100} />
    </Group>
  );
}

/** The charts in their states. */
export function ChartsSection() {
  return (
    <>
      <Lines />
      <Equity />
      <Bars />
      <Donuts />
    </>
  );
}
