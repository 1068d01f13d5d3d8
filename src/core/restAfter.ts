const FIRST = 3000;
const LONGEST = 60_000;

/**
 * Milliseconds to rest after so many attempts in vain: twice as long each time, up to a minute, and spread
 * over the second half. Else all phones would come back to a server at the moment that it is back itself.
 */
export const restAfter = (attempts: number): number =>
  Math.min(FIRST * 2 ** (attempts - 1), LONGEST) * (1 - Math.random() / 2);
