/**
 * Browsers measure a list a moment after it has changed. If its screen was hidden just then, the list
 * believes that it has no room and draws no further rows. What scrolling tells it is right, so each
 * change of its size or content is told in that way. Returns the way to stop.
 */
export function tellPlace(scroller: HTMLElement): () => void {
  let frame = 0;
  const observer = new ResizeObserver(() => {
    cancelAnimationFrame(frame);
    if (scroller.clientHeight === 0) return;
    // The rows have told their heights by the next frame.
    frame = requestAnimationFrame(() => scroller.dispatchEvent(new Event('scroll')));
  });
  observer.observe(scroller);
  if (scroller.firstElementChild) observer.observe(scroller.firstElementChild);
  return () => {
    cancelAnimationFrame(frame);
    observer.disconnect();
  };
}
