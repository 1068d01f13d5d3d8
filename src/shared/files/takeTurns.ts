/** Milliseconds for which a long job may hold the thread: half of a frame. */
const TURN = 8;

/** Bytes of one step: little enough for slow phones, and a multiple of 3 for base64. */
const STEP = 48 * 1024;

/**
 * Lets a long job share the thread with quotes, touches and drawing. The job waits for the returned
 * function after each small step, which lets the others go first once the job has had its turn.
 */
export function takeTurns(): () => Promise<void> | undefined {
  let start = performance.now();
  return () => {
    if (performance.now() - start < TURN) return undefined;
    return new Promise((resolve) =>
      setTimeout(() => {
        start = performance.now();
        resolve();
      }),
    );
  };
}

/** The bytes in pieces that are each quickly dealt with; no bytes are one piece too. */
export function* stepsOf(bytes: Uint8Array): Generator<Uint8Array> {
  let start = 0;
  do {
    yield bytes.subarray(start, (start += STEP));
  } while (start < bytes.length);
}
