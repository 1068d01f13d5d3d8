import type { HostInstance } from 'react-native';

export function moveFocusTo(view: HostInstance): void {
  const element = view as unknown as HTMLElement;
  // A field inside may have taken the focus already.
  if (!element.contains(document.activeElement)) element.focus({ preventScroll: true });
}

export function rememberFocus(): () => void {
  const focused = document.activeElement;
  return () => {
    // Whoever has gone on to a field meanwhile stays in it.
    const isFree = document.activeElement === document.body;
    if (isFree && focused instanceof HTMLElement) focused.focus({ preventScroll: true });
  };
}
