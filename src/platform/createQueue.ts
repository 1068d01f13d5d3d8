/** Each change that is handed to the queue begins once the one before has ended, also when that failed. */
export function createQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return function inOrder<T>(change: () => Promise<T>): Promise<T> {
    const done = last.then(change);
    last = done.catch(() => {});
    return done;
  };
}
