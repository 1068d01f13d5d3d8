import { render, screen } from '@testing-library/react-native';
import { Keyboard, View } from 'react-native';
import { getAnimatedStyle } from 'react-native-reanimated';

import { moveKeyboard } from '@/testing/keyboard';

import { AlertDialog } from './AlertDialog';
import { OverlayHost } from './Overlay';

jest.useFakeTimers();

const App = ({ isOpen }: { isOpen: boolean }) => (
  <OverlayHost>
    <AlertDialog isOpen={isOpen} label="Reject?">
      <View />
    </AlertDialog>
  </OverlayHost>
);

/** The points below the dialog that are left to the keyboard. */
const room = () =>
  Math.max(
    ...screen
      .UNSAFE_getAllByType(View)
      .filter(({ props }) => props.jestAnimatedStyle)
      .map((view) => Number(getAnimatedStyle(view as never).height ?? 0)),
  );

test('a dialog closes the keyboard of what it covers, stays where it is meanwhile, and makes room for its own', () => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  render(<App isOpen={false} />);
  expect(dismiss).not.toHaveBeenCalled();

  screen.rerender(<App isOpen />);
  expect(dismiss).toHaveBeenCalledTimes(1);
  moveKeyboard({ to: 0, now: 150 });
  expect(room()).toBe(0);

  moveKeyboard({ to: 291 });
  expect(room()).toBe(291);
  expect(dismiss).toHaveBeenCalledTimes(1);
});
