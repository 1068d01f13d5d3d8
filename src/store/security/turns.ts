/** What a promise rejects with when its turn is over. */
export const OVERTAKEN = Symbol('overtaken');

/** Waits for a promise for as long as its turn lasts. */
export type InTurn = <T>(promise: Promise<T>) => Promise<T>;

/** Gives the way to begin a turn, which ends the one before: whatever that one still awaits comes to nothing. */
export function createTurns(): () => InTurn {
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
