type PointerEvent = MouseEvent | TouchEvent;

const positionOf = (event: PointerEvent) => ('touches' in event ? event.touches[0] : event);

/**
 * Reports how far a finger or the mouse pulls the content down from its top, and null when it lets
 * go. Returns the way to stop.
 */
export function watchPull(
  scroller: HTMLElement,
  report: (distance: number | null) => void,
): () => void {
  let start: { clientX: number; clientY: number } | undefined;
  let isPulling = false;

  const begin = (event: PointerEvent) => {
    isPulling = false;
    start = scroller.scrollTop <= 0 ? positionOf(event) : undefined;
  };
  const move = (event: PointerEvent) => {
    const now = positionOf(event);
    if (!start || !now) return;
    const across = Math.abs(now.clientX - start.clientX);
    const down = now.clientY - start.clientY;
    if (!isPulling && (down < 0 || across > down)) start = undefined;
    if (!start || (!isPulling && down < 8)) return;
    isPulling = true;
    event.preventDefault();
    getSelection()?.removeAllRanges();
    report(Math.max(down, 0));
  };
  const end = () => {
    start = undefined;
    if (isPulling) report(null);
  };
  const click = (event: MouseEvent) => {
    // The mouse that lets go presses nothing below it.
    if (isPulling) event.stopPropagation();
  };

  const listening = new AbortController();
  const { signal } = listening;
  scroller.addEventListener('touchstart', begin, { signal, passive: true });
  scroller.addEventListener('touchmove', move, { signal, passive: false });
  scroller.addEventListener('touchend', end, { signal });
  scroller.addEventListener('touchcancel', end, { signal });
  scroller.addEventListener('mousedown', begin, { signal });
  document.addEventListener('mousemove', move, { signal });
  document.addEventListener('mouseup', end, { signal });
  scroller.addEventListener('click', click, { signal, capture: true });
  return () => listening.abort();
}
