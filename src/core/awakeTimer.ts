/**
 * Counts the seconds in which the app is awake. A phone's timers sleep in the background, and those
 * overdue fire on return, before anything that has arrived meanwhile: here that costs one second.
 */
export function startAwakeTimer(seconds: number, onEnd: () => void) {
  let left = seconds;
  const clock = setInterval(() => {
    left -= 1;
    if (left > 0) return;
    clearInterval(clock);
    onEnd();
  }, 1000);
  return {
    restart(): void {
      left = seconds;
    },
    stop: () => clearInterval(clock),
  };
}

export type AwakeTimer = ReturnType<typeof startAwakeTimer>;
