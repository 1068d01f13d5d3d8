import { tell } from './host';

interface Timer {
  act: () => void;
  /** Only what repeats has one. */
  interval?: number;
}

const timers = new Map<number, Timer>();
let lastId = 0;

/** The clock is the machine's, which calls `wake` when a timer is due. */
function start(delay: unknown, timer: Timer): number {
  timers.set(++lastId, timer);
  tell({ kind: 'timer', id: lastId, delay: Number(delay) || 0 });
  return lastId;
}

export function wake(id: number): void {
  const timer = timers.get(id);
  if (!timer) return;
  if (timer.interval === undefined) timers.delete(id);
  else tell({ kind: 'timer', id, delay: timer.interval });
  timer.act();
}

type Act = (...args: unknown[]) => void;

const FRAME = 16;
const clear = (id: number) => void timers.delete(id);

export const timerFunctions = {
  setTimeout: (act: Act, delay?: unknown, ...args: unknown[]) =>
    start(delay, { act: () => act(...args) }),
  setInterval: (act: Act, interval?: unknown, ...args: unknown[]) =>
    start(interval, { act: () => act(...args), interval: Number(interval) || 0 }),
  requestAnimationFrame: (act: Act) => start(FRAME, { act: () => act(Date.now()) }),
  clearTimeout: clear,
  clearInterval: clear,
  cancelAnimationFrame: clear,
};

export const NativeIdleCallbacksCxx = {
  requestIdleCallback: (act: Act) =>
    start(0, { act: () => act({ didTimeout: false, timeRemaining: () => FRAME }) }),
  cancelIdleCallback: clear,
};
