/*
 * Runs the provider against a simulated phone, whose scheme is the variable `reported`, and
 * against the storage module. Each test stores a choice, mounts the provider, lets its reads
 * finish and compares the mode with what is left in storage.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Appearance, type ColorSchemeName } from 'react-native';

import { storage } from '@/platform/storage';

import { ColorModeProvider, prepareColorMode, useColorMode, useColors } from './ColorMode';
import { Colors } from './colors';

/**
 * Is not reset between tests, so those that depend on the phone set it first.
 */
let reported: ColorSchemeName | null = null;
/**
 * Replaced when the provider subscribes; calling it reports the current scheme to that listener.
 */
let tellChange = () => {};

beforeEach(() => {
  jest.spyOn(Appearance, 'getColorScheme').mockImplementation(() => reported);
  // A phone that is told a scheme reports it as its own from then on.
  jest.spyOn(Appearance, 'setColorScheme').mockImplementation((scheme) => (reported = scheme));
  jest.spyOn(Appearance, 'addChangeListener').mockImplementation((listener) => {
    tellChange = () => listener({ colorScheme: reported ?? 'unspecified' });
    return { remove() {} };
  });
});

// The columns are the two stored values, the phone's scheme, the expected mode and what remains of
// `themeMode`. In the second row the phone reports none, so the mode stays light and the stored
// 'dark' is not removed. In the last, 'system' is no mode and counts as light.
test.each([
  ['true', 'light', 'dark', 'dark', null],
  ['true', 'dark', null, 'light', 'dark'],
  ['false', 'dark', 'light', 'dark', 'dark'],
  [null, 'system', 'dark', 'light', 'system'],
] as const)(
  'followSystem %s and themeMode %s, on a %s phone, give %s',
  async (followSystem, themeMode, phone, mode, keptMode) => {
    reported = phone;
    await storage.setItems({ followSystem: followSystem ?? '', themeMode });
    const { result } = renderHook(() => ({ ...useColorMode(), colors: useColors() }), {
      wrapper: ColorModeProvider,
    });
    // The stored choice is read asynchronously, so the first render still has the start mode.
    expect(result.current.colorMode).toBe('light');
    // An empty async `act` lets the pending reads and their state updates finish.
    await act(async () => {});
    expect(result.current.colorMode).toBe(mode);
    expect(result.current.colors).toBe(Colors[mode]);
    expect(await storage.getItem('themeMode')).toBe(keptMode);
  },
);

test('the mode follows the phone each time it changes', async () => {
  reported = 'dark';
  await storage.setItem('followSystem', 'true');
  const { result } = renderHook(useColorMode, { wrapper: ColorModeProvider });
  for (const scheme of ['dark', 'light', 'dark'] as const) {
    reported = scheme;
    await act(async () => tellChange());
    expect(result.current.colorMode).toBe(scheme);
  }
});

test('a chosen mode is kept, until the phone’s takes its place', async () => {
  reported = 'dark';
  await storage.setItems({ followSystem: 'false', themeMode: 'light' });
  const { result } = renderHook(useColorMode, { wrapper: ColorModeProvider });
  const stored = () => storage.getItems(['followSystem', 'themeMode']);
  await act(async () => result.current.chooseColorMode('dark'));
  expect(result.current.colorMode).toBe('dark');
  expect(await stored()).toEqual(['false', 'dark']);

  await act(async () => result.current.setFollowsSystem(true));
  // Does nothing while the phone is followed: neither the mode nor the storage changes.
  await act(async () => result.current.chooseColorMode('light'));
  expect(result.current.colorMode).toBe('dark');
  expect(await stored()).toEqual(['true', null]);

  await act(async () => result.current.setFollowsSystem(false));
  // The phone is still dark, but following has removed the earlier 'dark', so the mode falls back
  // to light. That fallback is not stored.
  expect(result.current.colorMode).toBe('light');
  expect(await stored()).toEqual(['false', null]);
});

// `prepareColorMode` sets a variable of the module that outlasts the test. The tests above that
// expect a light first render have to run before it.
test('an app in dark mode is dark from its first picture on', async () => {
  await storage.setItems({ followSystem: 'false', themeMode: 'dark' });
  await prepareColorMode();
  // Collects the mode of every render, so a single light one would show in the set.
  const modes: string[] = [];
  renderHook(() => modes.push(useColorMode().colorMode), { wrapper: ColorModeProvider });
  await act(async () => {});
  expect(new Set(modes)).toEqual(new Set(['dark']));
});
