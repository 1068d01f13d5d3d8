import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BackHandler, Platform, Text } from 'react-native';

import { addOpenSheet } from '@/components/sheets/openSheets';
import { navigationRef } from '@/core/navigation/navigationRef';
import '@/core/i18n';
import { pressBack } from '@/testing/press';

import { Backdrop, FloatingLayer, Overlay, OverlayHost } from './Overlay';

interface Shown {
  first?: boolean;
  second?: boolean;
  text?: string;
}

const closeFirst = jest.fn();

const App = ({ first = false, second = false, text = 'first' }: Shown) => (
  <OverlayHost>
    <Text>app</Text>
    <FloatingLayer>
      <Text>toast</Text>
    </FloatingLayer>
    <Overlay isOpen={second} label="Second">
      <Text>second</Text>
    </Overlay>
    <Overlay isOpen={first} label="First" onRequestClose={closeFirst}>
      <Text>{text}</Text>
    </Overlay>
  </OverlayHost>
);

const drawn = () =>
  screen.getAllByText(/./, { includeHiddenElements: true }).map((text) => text.props.children);
const readable = () => screen.getAllByText(/./).map((text) => text.props.children);

test('layers lie in the order of opening, floating ones on top, and only the top modal one is readable', () => {
  render(<App />);
  expect(readable()).toEqual(['app', 'toast']);

  screen.rerender(<App first />);
  screen.rerender(<App first second text="changed" />);
  expect(drawn()).toEqual(['app', 'changed', 'second', 'toast']);
  expect(readable()).toEqual(['second', 'toast']);

  screen.rerender(<App first />);
  expect(readable()).toEqual(['first', 'toast']);

  screen.rerender(<App />);
  expect(readable()).toEqual(['app', 'toast']);
});

test('the back key belongs to the top modal layer, whether or not it closes', async () => {
  const exitApp = jest.spyOn(BackHandler, 'exitApp');
  render(<App first />);
  await pressBack();
  expect(closeFirst).toHaveBeenCalledTimes(1);

  screen.rerender(<App first second />);
  await pressBack();
  expect(closeFirst).toHaveBeenCalledTimes(1);

  expect(exitApp).not.toHaveBeenCalled();

  screen.rerender(<App />);
  await pressBack();
  expect(exitApp).toHaveBeenCalled();
});

test('iPhones, which have no back key, close a layer by a gesture, or by a button beside its content', () => {
  const layer = () => (
    <OverlayHost>
      <Overlay isOpen label="Accounts" onRequestClose={closeFirst}>
        <Backdrop onPress={closeFirst} />
      </Overlay>
    </OverlayHost>
  );
  const { unmount } = render(layer());
  expect(screen.queryByRole('button')).toBeNull();
  unmount();

  jest.replaceProperty(Platform, 'OS', 'ios');
  closeFirst.mockClear();
  render(layer());
  fireEvent(screen.getByLabelText('Accounts'), 'accessibilityEscape');
  fireEvent(screen.getByRole('button', { name: 'Close' }), 'accessibilityTap');
  expect(closeFirst).toHaveBeenCalledTimes(2);
});

/** Whether a finger that comes down here reaches anything. Unless it scrolls, it is lifted at once. */
function touch(timestamp: number, { pageY = 100, isScrolling = false } = {}): boolean {
  const { onStartShouldSetResponderCapture, onTouchEndCapture } = screen.root.props;
  const event = { nativeEvent: { pageX: 50, pageY, timestamp } };
  const isTaken = onStartShouldSetResponderCapture(event);
  if (!isScrolling) onTouchEndCapture(event);
  return !isTaken;
}

const route = jest.spyOn(navigationRef, 'getCurrentRoute');

test.each<[string, () => void]>([
  ['a dialog', () => screen.rerender(<App first />)],
  ['a sheet', () => act(() => void addOpenSheet('accounts'))],
  ['a screen', () => route.mockReturnValue({ key: 'trade-1', name: 'trade' })],
])('of quick presses on one spot none reaches %s that the first has opened', (_what, open) => {
  render(<App />);
  expect([0, 100, 200].map((time) => touch(time))).toEqual([true, true, true]);
  open();
  expect([touch(350), touch(800)]).toEqual([false, false]);
  expect(touch(900, { pageY: 144 })).toBe(true);
  expect(touch(1000)).toBe(true);
});

test('the rest of them reach nothing, whatever lies there by then; later presses and those after a scroll are heard', () => {
  render(<App />);
  touch(0);
  screen.rerender(<App first />);
  expect(touch(200)).toBe(false);
  screen.rerender(<App />);
  expect(touch(400)).toBe(false);
  expect(touch(900)).toBe(true);
  touch(2000, { isScrolling: true });
  screen.rerender(<App first />);
  expect(touch(2100)).toBe(true);
});
