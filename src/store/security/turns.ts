/** What a promise rejects with when its turn is over. */
export const OVERTAKEN = Symbol('overtaken');

/** Follows a promise for as long as its turn lasts. */
export type Follow = <T>(promise: Promise<T>) => Promise<T>;

/** Gives the way to begin a turn, which ends the one before: whatever that one still awaits comes to nothing. */
export function createTurns(): () => Follow {
  let end = () => {};
  return () => {
    end();
    const overtaken = new Promise<never>((_, reject) => {
      end = () => reject(OVERTAKEN);
    });
    overtaken.catch(() => {});
    return (promise) => Promise.race([promise, overtaken]);
  };
}
