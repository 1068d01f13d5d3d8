import type { HostInstance } from 'react-native';

export function moveFocusTo(view: HostInstance): () => void {
  const previous = document.activeElement;
  (view as unknown as HTMLElement).focus({ preventScroll: true });
  return () => {
    if (previous instanceof HTMLElement) previous.focus({ preventScroll: true });
  };
}
