/** Does the newest of what comes in quick succession, once a frame, and nothing of what came before it. */
export function createFrameTurn() {
  let frame: number | undefined;
  let newest = () => {};
  return {
    take(run: () => void): void {
      newest = run;
      frame ??= requestAnimationFrame(() => {
        frame = undefined;
        newest();
      });
    },
    cancel(): void {
      if (frame !== undefined) cancelAnimationFrame(frame);
      frame = undefined;
    },
  };
}
