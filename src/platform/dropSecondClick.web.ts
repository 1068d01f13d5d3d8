/** Milliseconds in which phones are still moving a new screen in, and take no press. */
const ARRIVAL = 300;

/** Browsers show a screen at once, below a finger that may be about to press again. */
export function dropSecondClick(): void {
  const arriving = new AbortController();
  const drop = (event: MouseEvent) => {
    if (event.detail > 1) event.stopPropagation();
  };
  window.addEventListener('click', drop, { capture: true, signal: arriving.signal });
  setTimeout(() => arriving.abort(), ARRIVAL);
}
