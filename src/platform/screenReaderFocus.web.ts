import type { HostInstance, ViewProps } from 'react-native';

/** Browsers know themselves what has the focus. */
export const pressWatch: ViewProps = {};

export const getFocus = () => document.activeElement as unknown as HostInstance | null;

export function enterLayer(view: HostInstance, cameFrom: HostInstance | null): () => void {
  const element = view as unknown as HTMLElement;
  // A field inside may have taken the focus already.
  if (!element.contains(document.activeElement)) element.focus({ preventScroll: true });
  return () => {
    // Whoever has gone on to a field meanwhile stays in it.
    const isFree = document.activeElement === document.body;
    if (isFree && cameFrom instanceof HTMLElement) cameFrom.focus({ preventScroll: true });
  };
}
