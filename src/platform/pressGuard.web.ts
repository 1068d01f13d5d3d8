import { useEffect } from 'react';
import type { ViewProps } from 'react-native';

/** Browsers count the presses that follow each other on one spot. A keyboard's press is none of them. */
export function usePressGuard(getScene: () => string): ViewProps {
  useEffect(() => {
    let scene: string | undefined;
    function guard(event: MouseEvent) {
      const now = getScene();
      if (event.detail <= 1) scene = now;
      else if (scene !== now) scene = undefined;
      if (scene === undefined) event.stopPropagation();
    }
    window.addEventListener('click', guard, { capture: true });
    return () => window.removeEventListener('click', guard, { capture: true });
  }, [getScene]);
  return {};
}
