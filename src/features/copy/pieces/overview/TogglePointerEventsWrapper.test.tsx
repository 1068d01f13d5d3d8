import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { getByGestureTestId } from 'react-native-gesture-handler/jest-utils';

import '@/core/i18n';

import '@/components/charts/ChartSurface'; // Loaded here, so that the test does not wait for it.
import { BarChart } from '@/components/charts/BarChart';

import { TogglePointerEventsWrapper } from './TogglePointerEventsWrapper';

test('each tap on a chart lets it take touches or ends that, and the chart keeps none for itself', async () => {
  render(
    <TogglePointerEventsWrapper>
      <BarChart chartData={[{ name: 'May', value: 1 }]} />
    </TogglePointerEventsWrapper>,
  );
  await act(async () => {});
  const chart = screen.getByRole('img');
  expect(chart).toHaveProp('pointerEvents', 'none');
  fireEvent.press(chart);
  expect(chart).toHaveProp('pointerEvents', 'auto');
  // A phone gives a tap to the innermost gesture that waits for one, and takes it from the press.
  expect(() => getByGestureTestId('chart-tap')).toThrow();
  fireEvent.press(chart);
  expect(chart).toHaveProp('pointerEvents', 'none');
});
