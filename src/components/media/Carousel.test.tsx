import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { State, type PanGesture } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';

import { Carousel } from './Carousel';

let mockIsStill = false;
jest.mock('react-native-reanimated', () => ({
  __esModule: true,
  ...jest.requireActual<object>('react-native-reanimated'),
  useReducedMotion: () => mockIsStill,
}));

const show = (...items: string[]) => (
  <Carousel
    items={items}
    keyOf={(item) => item}
    renderItem={(item) => <Text>{item}</Text>}
    width={300}
    height={80}
    turnsAfter={5000}
  />
);
/** The page that can be read; the others are hidden. */
const page = () => screen.getByText(/./).props.children as string;
const wait = () => act(() => jest.advanceTimersByTime(5000));
const swipe = (translationX: number) =>
  act(() => {
    fireGestureHandler<PanGesture>(getByGestureTestId('carousel'), [
      { state: State.BEGAN },
      { state: State.ACTIVE, translationX: 0 },
      { state: State.END, translationX },
    ]);
    jest.advanceTimersByTime(300);
  });

beforeEach(() => {
  mockIsStill = false;
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test('pages turn by themselves, by a dot and by a swipe that is far enough', () => {
  render(show('one', 'two', 'three'));
  const pages = [page()];
  for (const turn of [
    wait,
    () => fireEvent.press(screen.getByRole('tab', { name: '3 / 3' })),
    wait,
    () => swipe(-60),
    () => swipe(-200),
    () => swipe(200),
    () => swipe(200),
  ]) {
    turn();
    pages.push(page());
  }
  expect(pages).toEqual(['one', 'two', 'three', 'one', 'one', 'two', 'one', 'one']);
});

test('a carousel follows its items down to one, which has no dots, and to none', () => {
  render(show('one', 'two'));
  wait();
  screen.rerender(show('one'));
  expect(page()).toBe('one');
  expect(screen.queryAllByRole('tab')).toEqual([]);
  screen.rerender(show());
  expect(screen.toJSON()).toBeNull();
});

test('the first page of items that come late stands still in its place', () => {
  render(show());
  screen.rerender(show('one', 'two'));
  expect(screen.getByTestId('pages')).toHaveAnimatedStyle({ transform: [{ translateX: -0 }] });
});

test('with reduced motion only the user turns', () => {
  mockIsStill = true;
  render(show('one', 'two'));
  wait();
  expect(page()).toBe('one');
});
