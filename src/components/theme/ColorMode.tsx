import { setBackgroundColorAsync as paintWindow } from 'expo-system-ui';
import { createContext, useContext, useEffect, useMemo, useState, type ReactNode } from 'react';
import { Appearance } from 'react-native';
import { ScopedTheme } from 'uniwind';

import { storage } from '@/platform/storage';

import { Colors, type ColorMode } from './colors';

interface ColorModeState {
  colorMode: ColorMode;
  /** Switches the whole app at once and stores nothing. */
  setColorMode: (mode: ColorMode) => void;
}

const ColorModeContext = createContext<ColorModeState>({
  colorMode: 'light',
  setColorMode: () => {},
});

const isColorMode = (value: unknown): value is ColorMode => value === 'light' || value === 'dark';

/** The mode that the stored choice asks for; nothing when it follows a phone that reports no scheme. */
async function chooseColorMode(): Promise<ColorMode | undefined> {
  const followSystem = await storage.getItem('followSystem');
  const themeMode = await storage.getItem('themeMode');
  if (followSystem !== 'true') return isColorMode(themeMode) ? themeMode : 'light';
  const scheme = Appearance.getColorScheme();
  if (!isColorMode(scheme)) return undefined;
  await storage.removeItem('themeMode');
  return scheme;
}

let startMode: ColorMode = 'light';

/** What shows through before the first screen, while the phone turns and behind the keyboard. */
const paintBehind = (mode: ColorMode) => paintWindow(Colors[mode].background0);

/** Reads the mode while the app starts up, so that a dark one does not begin with a flash of white. */
export async function prepareColorMode(): Promise<void> {
  startMode = (await chooseColorMode()) ?? 'light';
  await paintBehind(startMode);
}

export function ColorModeProvider({ children }: { children: ReactNode }) {
  const [colorMode, setColorMode] = useState(startMode);
  useEffect(() => void paintBehind(colorMode).catch(() => {}), [colorMode]);

  useEffect(() => {
    const decide = () =>
      chooseColorMode().then(
        (mode) => mode && setColorMode(mode),
        () => {}, // An unreadable store changes nothing.
      );
    void decide();
    const subscription = Appearance.addChangeListener(decide);
    return () => subscription.remove();
  }, []);

  const state = useMemo(() => ({ colorMode, setColorMode }), [colorMode]);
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
