import { startTransition, useEffect, useState } from 'react';

/**
 * Turns true some frames after the first one, so that a screen appears before its charts and long
 * lists are drawn. They are drawn without holding up touches.
 */
export function useDelayedRender(frames = 1): boolean {
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    let frame = 0;
    const wait = (left: number) => {
      frame = requestAnimationFrame(() =>
        left > 1 ? wait(left - 1) : startTransition(() => setReady(true)),
      );
    };
    wait(frames);
    return () => cancelAnimationFrame(frame);
  }, [frames]);
  return isReady;
}
