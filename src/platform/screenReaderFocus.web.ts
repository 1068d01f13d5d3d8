import type { HostInstance } from 'react-native';

export function moveFocusTo(view: HostInstance): () => void {
  const element = view as unknown as HTMLElement;
  const previous = document.activeElement;
  // A field inside may have taken the focus already.
  if (!element.contains(previous)) element.focus({ preventScroll: true });
  return () => {
    if (previous instanceof HTMLElement) previous.focus({ preventScroll: true });
  };
}
