import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, Text, View } from 'react-native';
import { getAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import '@/core/i18n';
import { moveKeyboard } from '@/testing/keyboard';

import { FormPage } from './FormPage';

jest.mock('@/core/navigation/useAppNavigation', () => ({ useAppNavigation: () => ({}) }));
jest.useFakeTimers();

test.each([
  ['without a gesture area', 0, 291],
  ['whose gesture area the footer keeps clear', 34, 291 - 34 + 10],
])(
  'while somebody types on a phone %s, the button stands on the keyboard and their field above it',
  (_phone, bottom, lifted) => {
    jest.mocked(useSafeAreaInsets).mockReturnValue({ top: 0, bottom, left: 0, right: 0 });
    render(<FormPage title="Deposit" footer={<Text>Pay</Text>} />);
    const footer = screen
      .UNSAFE_getAllByType(View)
      .find(({ props }) => props.onLayout && props.jestAnimatedStyle);
    const lift = () => getAnimatedStyle(footer as never).transform;
    expect(lift()).toEqual([{ translateY: -0 }]);

    fireEvent(footer!, 'layout', { nativeEvent: { layout: { height: 80 } } });
    expect(screen.UNSAFE_getByType(ScrollView).props.bottomOffset).toBe(24 + 80);
    moveKeyboard({ to: 291 });
    expect(lift()).toEqual([{ translateY: -lifted }]);
  },
);
