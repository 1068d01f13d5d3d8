import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Keyboard } from 'react-native';
import { State, type PanGesture, type TapGesture } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';

import { TickSlide } from './TickSlide';

const report = jest.fn();
const dismiss = jest.spyOn(Keyboard, 'dismiss');
const isVisible = jest.spyOn(Keyboard, 'isVisible');

/** The finger comes down, and goes on to these places before it leaves. */
const drag = (...places: { x: number; translationX?: number }[]) =>
  act(() =>
    fireGestureHandler<PanGesture>(getByGestureTestId('lots-drag'), [
      { state: State.BEGAN, x: 0 },
      ...places.map((place) => ({ state: State.ACTIVE, ...place })),
      { state: State.END, ...places.at(-1) },
    ]),
  );
const tap = (x: number) =>
  act(() => fireGestureHandler<TapGesture>(getByGestureTestId('lots-tap'), [{ x }]));

beforeEach(async () => {
  jest.clearAllMocks();
  render(
    <TickSlide min_volume={0} max_volume={10} step_volume={1} value={0} onValueChange={report} />,
  );
  const slider = screen.UNSAFE_getByProps({ 'aria-hidden': true });
  fireEvent(slider, 'layout', { nativeEvent: { layout: { width: 100 } } });
  // The gestures learn of the width a moment later.
  await act(async () => {});
});

test('the lots follow the finger once a frame, and are those of the place where it leaves', () => {
  drag({ x: 20 }, { x: 50 }, { x: 130 });
  expect(report.mock.calls).toEqual([[10]]);
});

test('a tap that puts the keyboard away sets no lots, but a drag and the next tap do', () => {
  isVisible.mockReturnValue(true);
  tap(50);
  // The finger has slipped.
  drag({ x: 55, translationX: 5 });
  expect(dismiss).toHaveBeenCalledTimes(2);
  expect(report).not.toHaveBeenCalled();

  drag({ x: 70, translationX: 20 });
  expect(dismiss).toHaveBeenCalledTimes(2);
  isVisible.mockReturnValue(false);
  tap(50);
  expect(report.mock.calls).toEqual([[7], [5]]);
});
