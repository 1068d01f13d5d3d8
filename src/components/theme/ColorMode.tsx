import { setBackgroundColorAsync as paintWindow } from 'expo-system-ui';
import { createContext, useContext, useEffect, useState, type ReactNode } from 'react';
import { Appearance } from 'react-native';
import { ScopedTheme } from 'uniwind';

import { storage } from '@/platform/storage';

import { Colors, type ColorMode } from './colors';

interface ColorModeState {
  colorMode: ColorMode;
  /** Switches the whole app at once and stores nothing. */
  setColorMode: (mode: ColorMode) => void;
  /** Whether the mode is that of the phone, now and at the next start. */
  followsSystem: boolean;
  setFollowsSystem: (follows: boolean) => void;
  /** Sets the mode that holds from now on, unless the phone's does. */
  chooseColorMode: (mode: ColorMode) => void;
}

const ColorModeContext = createContext<ColorModeState>({
  colorMode: 'light',
  setColorMode: () => {},
  followsSystem: false,
  setFollowsSystem: () => {},
  chooseColorMode: () => {},
});

const isColorMode = (value: unknown): value is ColorMode => value === 'light' || value === 'dark';

/** The stored choice and the mode that it asks for: none when it follows a phone that reports no scheme. */
async function readChoice(): Promise<{ followsSystem: boolean; mode?: ColorMode }> {
  const followsSystem = (await storage.getItem('followSystem')) === 'true';
  const themeMode = await storage.getItem('themeMode');
  if (!followsSystem) return { followsSystem, mode: isColorMode(themeMode) ? themeMode : 'light' };
  const scheme = Appearance.getColorScheme();
  if (!isColorMode(scheme)) return { followsSystem };
  await storage.removeItem('themeMode');
  return { followsSystem, mode: scheme };
}

/** The choice holds until the app ends, even where it cannot be stored. */
const store = (change: Promise<void>): void => void change.catch(() => {});

let startMode: ColorMode = 'light';

/** What shows through before the first screen, while the phone turns and behind the keyboard. */
const paintBehind = (mode: ColorMode) => paintWindow(Colors[mode].background0);

/** Reads the mode while the app starts up, so that a dark one does not begin with a flash of white. */
export async function prepareColorMode(): Promise<void> {
  startMode = (await readChoice()).mode ?? 'light';
  await paintBehind(startMode);
}

export function ColorModeProvider({ children }: { children: ReactNode }) {
  const [colorMode, setColorMode] = useState(startMode);
  const [followsSystem, setFollows] = useState(false);
  useEffect(() => void paintBehind(colorMode).catch(() => {}), [colorMode]);

  useEffect(() => {
    const decide = () =>
      readChoice().then(
        ({ followsSystem, mode }) => {
          setFollows(followsSystem);
          if (mode) setColorMode(mode);
        },
        () => {}, // An unreadable store changes nothing.
      );
    void decide();
    const subscription = Appearance.addChangeListener(decide);
    return () => subscription.remove();
  }, []);

  function setFollowsSystem(follows: boolean): void {
    setFollows(follows);
    store(storage.setItem('followSystem', String(follows)));
    if (follows) store(storage.removeItem('themeMode'));
    // Following has forgotten what was chosen before it.
    const mode = follows ? Appearance.getColorScheme() : 'light';
    if (isColorMode(mode)) setColorMode(mode);
  }

  function chooseColorMode(mode: ColorMode): void {
    if (followsSystem) return;
    setColorMode(mode);
    store(storage.setItem('themeMode', mode));
  }

  const state = { colorMode, setColorMode, followsSystem, setFollowsSystem, chooseColorMode };
  return (
    <ColorModeContext value={state}>
      {/* `Uniwind.setTheme` would also tell the phone, which would then report that mode as its own. */}
      <ScopedTheme theme={colorMode}>{children}</ScopedTheme>
    </ColorModeContext>
  );
}

export const useColorMode = (): ColorModeState => useContext(ColorModeContext);

/** The colour tokens of the current mode. */
export const useColors = () => Colors[useColorMode().colorMode];
