/** Points. A wide window that is higher is that of a computer, with room for the whole screen. */
const HIGHEST_SIDEWAYS = 500;

/** Of the window, which is all that a page has. */
export const isLandscape = (): boolean =>
  window.innerWidth > window.innerHeight && window.innerHeight < HIGHEST_SIDEWAYS;

export function onTurn(listener: () => void): () => void {
  window.addEventListener('resize', listener);
  return () => window.removeEventListener('resize', listener);
}

// Windows do not turn; the screen is drawn as in landscape where it is.
export const lockLandscape = (): void => {};
export const unlockOrientation = (): void => {};
