interface Timer {
  run: () => void;
  /** Repeats after so many milliseconds. */
  period?: number;
  cancelled?: boolean;
}

/** Time that passes only when told, behind the functions through which code waits or asks for it. */
export function installClock() {
  let now = 0;
  const due = new Map<number, Timer[]>();

  function plan(timer: Timer, delay = 0): Timer {
    const at = Math.floor(now) + Math.max(1, Math.ceil(delay));
    const timers = due.get(at);
    if (timers) timers.push(timer);
    else due.set(at, [timer]);
    return timer;
  }
  const cancel = (timer?: Timer): void => {
    if (timer) timer.cancelled = true;
  };
  type Callback = (...args: unknown[]) => void;
  Object.assign(globalThis, {
    window: globalThis,
    setTimeout: (call: Callback, delay?: number, ...args: unknown[]) =>
      plan({ run: () => call(...args) }, delay),
    setInterval: (call: Callback, delay?: number, ...args: unknown[]) =>
      plan({ run: () => call(...args), period: delay }, delay),
    clearTimeout: cancel,
    clearInterval: cancel,
    requestAnimationFrame: (call: (time: number) => void) => plan({ run: () => call(now) }, 16),
  });
  Date.now = () => Math.floor(now);
  performance.now = () => now;

  /** Lets so many milliseconds pass, with everything that falls due. */
  return function advance(time: number): void {
    const end = now + time;
    for (let at = Math.floor(now) + 1; at <= end; at++) {
      const timers = due.get(at);
      if (!timers) continue;
      now = at;
      due.delete(at);
      for (const timer of timers) {
        if (timer.cancelled) continue;
        timer.run();
        if (timer.period !== undefined) plan(timer, timer.period);
      }
    }
    now = end;
  };
}
