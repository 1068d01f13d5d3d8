import { render, screen } from '@testing-library/react-native';
import { BackHandler, Text } from 'react-native';

import { pressBack } from '@/testing/press';

import { FloatingLayer, Overlay, OverlayHost } from './Overlay';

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
