import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { State, type PanGesture } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';

import { TickSlide } from './TickSlide';

test('the lots follow the finger once a frame, and are those of the place where it leaves', async () => {
  const report = jest.fn();
  render(
    <TickSlide min_volume={0} max_volume={10} step_volume={1} value={0} onValueChange={report} />,
  );
  const slider = screen.UNSAFE_getByProps({ 'aria-hidden': true });
  fireEvent(slider, 'layout', { nativeEvent: { layout: { width: 100 } } });
  // The gesture learns of the width a moment later.
  await act(async () => {});
  const drag = (...states: { state: State; x: number }[]) =>
    act(() => fireGestureHandler<PanGesture>(getByGestureTestId('lots-drag'), states));
  drag(
    { state: State.BEGAN, x: 0 },
    { state: State.ACTIVE, x: 20 },
    { state: State.ACTIVE, x: 50 },
    { state: State.END, x: 130 },
  );
  expect(report.mock.calls).toEqual([[10]]);
});
