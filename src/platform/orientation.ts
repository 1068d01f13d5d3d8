import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { Dimensions } from 'react-native';

/** Points. A screen that is higher when held sideways is that of a tablet, with room for everything. */
const HIGHEST_SIDEWAYS = 600;

/**
 * Whether a phone is held sideways. Asks the screen, for a keyboard makes the window wider than tall as
 * well.
 */
export function isLandscape(): boolean {
  const { width, height } = Dimensions.get('screen');
  return width > height && height < HIGHEST_SIDEWAYS;
}

/** Hears of turns, and of other changes, until released. */
export function onTurn(listener: () => void): () => void {
  const subscription = Dimensions.addEventListener('change', listener);
  return () => subscription.remove();
}

const lock = (orientation: OrientationLock): void => void lockAsync(orientation).catch(() => {});

/** Turns the app sideways, however the phone is held. */
export const lockLandscape = (): void => lock(OrientationLock.LANDSCAPE);

/** Lets the phone's own setting decide again. */
export const unlockOrientation = (): void => lock(OrientationLock.DEFAULT);
