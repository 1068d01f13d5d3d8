import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, Text } from 'react-native';
import { useReanimatedFocusedInput } from 'react-native-keyboard-controller';
import { measure } from 'react-native-reanimated';

import { moveKeyboard } from '@/testing/keyboard';

import { KeyboardAwareScrollView, NextPress } from './KeyboardAwareScrollView';

jest.mock('react-native-reanimated', () => ({
  ...jest.requireActual('react-native-reanimated'),
  measure: jest.fn(),
}));
jest.useFakeTimers();

/** Puts the button there, in a window of 1334 points, and opens the keyboard for a field that ends at 140. */
function typeAbove(pageY: number): number {
  jest.mocked(measure).mockReturnValue({ pageY, height: 48 } as never);
  moveKeyboard({ to: 291 });
  return screen.UNSAFE_getByType(ScrollView).props.bottomOffset;
}

beforeEach(() => {
  render(
    <KeyboardAwareScrollView bottomOffset={24}>
      <NextPress>
        <Text>Log in</Text>
      </NextPress>
    </KeyboardAwareScrollView>,
  );
  const measureInWindow = (tell: (...place: number[]) => void) => tell(0, 64, 750, 1270);
  fireEvent(screen.UNSAFE_getByType(ScrollView), 'layout', { currentTarget: { measureInWindow } });
  expect(useReanimatedFocusedInput().input.get()?.layout).toMatchObject({
    absoluteY: 100,
    height: 40,
  });
});

test.each([
  ['stands above the keyboard together with the field', 300, 208],
  ['shows as much as there is room for', 1020, 915],
  ['moves nothing when it is too far away', 1200, 0],
  ['moves nothing when it stands above the field', 20, 0],
])('the next press %s', (_, y, distance) => {
  expect(typeAbove(y)).toBe(24 + distance);
});

test('while the keyboard is open, a field that is nearer to the button leaves the room as it is', () => {
  expect(typeAbove(300)).toBe(232);
  expect(typeAbove(200)).toBe(232);
  expect(typeAbove(400)).toBe(332);
  moveKeyboard({ to: 0 });
  expect(typeAbove(200)).toBe(132);
});
