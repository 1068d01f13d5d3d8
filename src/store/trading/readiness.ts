/** How long anybody waits. */
const PATIENCE = 15_000;

/** Lets callers wait for something that may fail, and may never be heard of again. */
export function createReadiness() {
  let isReady = false;
  let waiting: ((failure?: Error) => void)[] = [];

  function settle(failure?: Error): void {
    isReady = !failure;
    const callers = waiting;
    waiting = [];
    for (const caller of callers) caller(failure);
  }

  return {
    isReady: (): boolean => isReady,
    /** It begins anew. Whoever waits goes on waiting. */
    restart(): void {
      isReady = false;
    },
    succeed: (): void => settle(),
    fail: (failure: Error): void => settle(failure),
    /** Rejects at the next failure, or when it takes too long. */
    wait: (): Promise<void> =>
      new Promise((resolve, reject) => {
        if (isReady) return resolve();
        const timer = setTimeout(() => reject(new Error('It took too long')), PATIENCE);
        waiting.push((failure) => {
          clearTimeout(timer);
          if (failure) reject(failure);
          else resolve();
        });
      }),
  };
}
