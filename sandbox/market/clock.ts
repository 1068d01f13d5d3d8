/** The trade servers' clock, seconds ahead of UTC. */
export const SERVER_OFFSET = 3 * 60 * 60;

export const DAY = 24 * 60 * 60 * 1000;

/** Unix seconds as that clock counts them. */
export const serverSeconds = (time: number): number => Math.floor(time / 1000) + SERVER_OFFSET;

/** When the trade servers' day began. */
export const startOfServerDay = (time: number): number => {
  const offset = SERVER_OFFSET * 1000;
  return Math.floor((time + offset) / DAY) * DAY - offset;
};

/** "2026-01-31 15:04:05" on that clock. */
export const serverTime = (time: number): string =>
  new Date(serverSeconds(time) * 1000).toISOString().slice(0, 19).replace('T', ' ');

/** The moment that such a text names. */
export const momentOf = (text: string): number =>
  Date.parse(`${text.replace(' ', 'T')}Z`) - SERVER_OFFSET * 1000;
