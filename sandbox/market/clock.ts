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

/** "2026-01-31 15:04:05" in UTC. */
export const utcTime = (time: number): string =>
  new Date(time).toISOString().slice(0, 19).replace('T', ' ');

/** The same on the trade servers' clock. */
export const serverTime = (time: number): string => utcTime(time + SERVER_OFFSET * 1000);

/** And on the member's, who sits where the sandbox runs: no request names their zone. */
export const localTime = (time: number): string =>
  utcTime(time - new Date(time).getTimezoneOffset() * 60 * 1000);

/** The moment that such a text names. */
export const momentOf = (text: string): number =>
  Date.parse(`${text.replace(' ', 'T')}Z`) - SERVER_OFFSET * 1000;
