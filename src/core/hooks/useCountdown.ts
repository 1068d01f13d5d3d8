import { useEffect, useEffectEvent, useState } from 'react';

const startingNow = (seconds: number) => ({
  endTime: Date.now() + seconds * 1000,
  secondsLeft: Math.max(0, seconds),
});

/**
 * Counts whole seconds down to 0. The clock decides, not the number of ticks, so a late tick
 * or a while in the background does not stretch the countdown.
 */
export function useCountdown(initialSeconds = 0, onEnd?: () => void) {
  const [{ endTime, secondsLeft }, setCountdown] = useState(() => startingNow(initialSeconds));
  const isRunning = secondsLeft > 0;
  const end = useEffectEvent(() => onEnd?.());

  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => {
      const left = Math.max(0, Math.ceil((endTime - Date.now()) / 1000));
      setCountdown({ endTime, secondsLeft: left });
      if (left > 0) return;
      clearInterval(timer);
      end();
    }, 1000);
    return () => clearInterval(timer);
  }, [isRunning, endTime]);

  return { secondsLeft, start: (seconds: number) => setCountdown(startingNow(seconds)) };
}
