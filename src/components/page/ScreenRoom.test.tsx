import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { ScreenRoom, useScreenWidth } from './ScreenRoom';

function Screen() {
  const { left, right, top } = useSafeAreaInsets();
  return <Text>{[useScreenWidth(), left, right, top].join()}</Text>;
}

test('a screen beside the notch has what is left of the window, and need not look after it', () => {
  render(
    <SafeAreaInsetsContext value={{ top: 10, bottom: 20, left: 50, right: 40 }}>
      <ScreenRoom>
        <Screen />
      </ScreenRoom>
      <Screen />
    </SafeAreaInsetsContext>,
  );
  // The window is 750 wide.
  expect(screen.getByText('660,0,0,10')).toBeTruthy();
  expect(screen.getByText('750,50,40,10')).toBeTruthy();
});
