import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors } from '@/components/theme/colors';
import '@/core/i18n';

import { NavHeader } from './NavHeader';
import { Page } from './Page';

const mockNavigation = { goBack: jest.fn(), resetAndNavigate: jest.fn() };
jest.mock('@/core/navigation/useAppNavigation', () => ({
  useAppNavigation: () => mockNavigation,
}));
jest.mocked(useSafeAreaInsets).mockReturnValue({ top: 47, bottom: 0, left: 0, right: 0 });

const back = () => screen.queryByRole('button', { name: 'Back' });

test('a page goes back by its own rule before the one of its caller', () => {
  const onBackPress = jest.fn();
  const { rerender } = render(<Page />);
  screen.getByText('页面名称');
  fireEvent.press(back()!);
  expect(mockNavigation.goBack).toHaveBeenCalledTimes(1);

  rerender(<Page onBackPress={onBackPress} />);
  fireEvent.press(back()!);
  expect(onBackPress).toHaveBeenCalledTimes(1);

  rerender(<Page onBackPress={onBackPress} goHomeBack />);
  fireEvent.press(back()!);
  expect(mockNavigation.resetAndNavigate).toHaveBeenCalledWith('homeTabs');
  expect(onBackPress).toHaveBeenCalledTimes(1);

  rerender(<Page useNavHeader={false} />);
  expect(back()).toBeNull();
});

const { textLabelWhite: white, typography800: dark } = Colors.light;

test.each([
  ['transparent', 1, 'rgba(0, 0, 0, 0)', white],
  ['black', 0.5, 'rgba(24, 23, 24, 0.5)', white],
  ['white', 0, 'rgba(255, 255, 255, 0)', dark],
  ['', 0, 'rgba(255, 255, 255, 0)', white],
  ['', 0.2, 'rgba(255, 255, 255, 0.2)', dark],
  ['#123456', 1, 'rgba(255, 255, 255, 1)', dark],
])('a header on %p at opacity %p', (backgroundColor, backgroundOpacity, background, text) => {
  render(
    <NavHeader
      title="Title"
      backgroundColor={backgroundColor}
      backgroundOpacity={backgroundOpacity}
    />,
  );
  expect(screen.root).toHaveStyle({
    height: 44,
    backgroundColor: background,
  });
  expect(screen.getByText('Title')).toHaveStyle({ color: text });
});

test('a floating header reaches the top edge and its slots replace the buttons', () => {
  render(
    <NavHeader
      isFixed
      useSafeAreaView
      leftSlot={<Text>Menu</Text>}
      rightSlot={<Text>Share</Text>}
    />,
  );
  expect(screen.root).toHaveStyle({ height: 91, paddingTop: 47 });
  screen.getByText('Menu');
  expect(back()).toBeNull();
  expect(screen.queryByText('Share')).toBeNull(); // Shown only with `showRight`.
});

test.each([
  ['in the middle of the bar', 60, { maxWidth: 176 }],
  [
    'between its sides where the middle is too narrow',
    120,
    { maxWidth: 136, insetInlineStart: -40 },
  ],
])('the title stands %s', (_, end, place) => {
  render(<NavHeader title="Title" showRight rightSlot={<Text>Share</Text>} />);
  const measure = (part: Parameters<typeof fireEvent>[0], width: number) =>
    fireEvent(part, 'layout', { nativeEvent: { layout: { width } } });
  measure(screen.getByText('Title'), 296);
  measure(back()!, 40);
  measure(screen.getByText('Share'), end);
  expect(screen.getByText('Title')).toHaveStyle(place);
});
