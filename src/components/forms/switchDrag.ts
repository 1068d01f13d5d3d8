/** Points per second from which letting go counts as a flick. */
const FLICK = 500;

/** Whether a switch is on once its thumb is let go at a part of its way, at a speed towards "on". */
export const settlesOn = (part: number, speed: number): boolean =>
  part > 0.5 || (speed > FLICK && part > 0.2);
