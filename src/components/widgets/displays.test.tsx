/*
 * Covers display widgets whose output depends on their input: the colour of a risk, the fallback
 * of an avatar, the flag of a country and the picture of a colour mode. Where a source matters, it
 * is read from the rendered image's props.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { Image as AppImage } from 'react-native';

import { ColorModeProvider } from '@/components/theme/ColorMode';
import { storage } from '@/platform/storage';

import { AvatarImage } from './AvatarImage';
import { NationalStandard } from './NationalStandard';
import { RiskGrade } from './RiskGrade';
import { ThemeImage } from './ThemeImage';

// The rows sit on the borders: 3 still belongs to the lower band, while 8 already belongs to the
// upper one. NaN gets the colour of the lowest band.
test.each([
  [0, 'success'],
  [3, 'success'],
  [3.5, 'warning'],
  [7.9, 'warning'],
  [8, 'error'],
  [NaN, 'success'],
])('a risk of %d has the colour of %s', (value, color) => {
  render(<RiskGrade value={value} />);
  expect(screen.getByText(String(value)).props.className).toContain(`text-${color}-500`);
  screen.getByText('/ 10');
});

test('an avatar that fails to load gives way to the default one until another comes', () => {
  const shown = () => screen.UNSAFE_getByType(Image).props.source;
  render(<AvatarImage />);
  // Without a `uri` the avatar shows its default, kept here to recognise it after the failure.
  const own = shown();
  screen.rerender(<AvatarImage uri="https://x/a.png" />);
  expect(shown()).toBe('https://x/a.png');
  fireEvent(screen.UNSAFE_getByType(Image), 'error');
  expect(shown()).toBe(own);
  // A new address must clear the earlier failure, or the default would stay.
  screen.rerender(<AvatarImage uri="https://x/b.svg" />);
  expect(shown()).toBe('https://x/b.svg');
});

test('a country without a flag takes no room', () => {
  render(<NationalStandard code="XX" />);
  expect(screen.toJSON()).toBeNull();
  screen.rerender(<NationalStandard code="jp" />);
  expect(screen.toJSON()).not.toBeNull();
});

test('the dark mode without a picture of its own shows the fallback', async () => {
  await storage.setItem('themeMode', 'dark');
  render(<ThemeImage lightImage="light" fallbackImage="fallback" />, {
    wrapper: ColorModeProvider,
  });
  const shown = () => screen.UNSAFE_getByType(AppImage).props.source;
  // The stored mode is read asynchronously, so the first render is still light. Once dark applies,
  // the missing `darkImage` leads to the fallback.
  expect(shown()).toEqual({ uri: 'light' });
  await waitFor(() => expect(shown()).toEqual({ uri: 'fallback' }));
});
