/**
 * A hidden screen has no height, and long lists draw the wrong rows when it shows again: their place
 * is told to them only as they scroll. Returns the way to stop.
 */
export function tellPlaceOnReturn(scroller: HTMLElement): () => void {
  let wasHidden = false;
  const observer = new ResizeObserver(() => {
    const isHidden = scroller.clientHeight === 0;
    // The rows have told their heights by the next frame.
    if (wasHidden && !isHidden) {
      requestAnimationFrame(() => scroller.dispatchEvent(new Event('scroll')));
    }
    wasHidden = isHidden;
  });
  observer.observe(scroller);
  return () => observer.disconnect();
}
