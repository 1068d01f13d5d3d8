import { render, screen } from '@testing-library/react-native';
import { getAnimatedStyle, makeMutable } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardRoom } from './KeyboardRoom';

const mockHeight = makeMutable(0);
jest.mock('@/platform/keyboard', () => ({ useKeyboardHeight: () => mockHeight }));
jest.mock('react-native-safe-area-context');

test.each([
  ['no keyboard', 0, true, 0],
  ['a keyboard, whose lowest points the safe area keeps clear', 300, true, 300 - 34 + 10 + 40],
  ['a keyboard for something else', 300, false, 0],
])('%s', (_, keyboard, isActive, room) => {
  jest.mocked(useSafeAreaInsets).mockReturnValue({ top: 0, bottom: 34, left: 0, right: 0 });
  mockHeight.set(keyboard);
  render(<KeyboardRoom isActive={isActive} extra={40} />);
  const heights = [screen.toJSON()].flat().map((view) => getAnimatedStyle(view as never).height);
  expect(Number(heights[0]) + Number(heights[1])).toBe(room);
});
