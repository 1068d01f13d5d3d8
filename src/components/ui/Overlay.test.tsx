import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { FloatingLayer, Overlay, OverlayHost } from './Overlay';

const mockBackKey: (() => boolean)[] = [];
jest.mock('@/platform/backKey', () => ({
  onBackKey: (handler: () => boolean) => {
    mockBackKey.push(handler);
    return () => mockBackKey.splice(mockBackKey.indexOf(handler), 1);
  },
}));
/** As the phone does it: the latest listener first, until one takes the press. */
const pressBack = () => [...mockBackKey].reverse().some((handler) => handler());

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

test('the back key belongs to the top modal layer, whether or not it closes', () => {
  render(<App first />);
  pressBack();
  expect(closeFirst).toHaveBeenCalledTimes(1);

  screen.rerender(<App first second />);
  pressBack();
  expect(closeFirst).toHaveBeenCalledTimes(1);

  screen.rerender(<App />);
  expect(pressBack()).toBe(false);
});
