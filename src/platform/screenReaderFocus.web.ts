import type { HostInstance } from 'react-native';

export function moveFocusTo(view: HostInstance): void {
  const element = view as unknown as HTMLElement;
  // A field inside may have taken the focus already.
  if (!element.contains(document.activeElement)) element.focus({ preventScroll: true });
}

export function rememberFocus(): () => void {
  const focused = document.activeElement;
  return () => {
    if (focused instanceof HTMLElement) focused.focus({ preventScroll: true });
  };
}
