/** Of the window, which is all that a page has. */
export const isLandscape = (): boolean => window.innerWidth > window.innerHeight;

export function onTurn(listener: () => void): () => void {
  window.addEventListener('resize', listener);
  return () => window.removeEventListener('resize', listener);
}

// Windows do not turn; the screen is drawn as in landscape where it is.
export const lockLandscape = (): void => {};
export const unlockOrientation = (): void => {};
