/** Browsers count a drag with the mouse that ends on the element where it began as a click. */
export function dropClick(): void {
  const dragging = new AbortController();
  const { signal } = dragging;
  // The click follows at once.
  const end = () => setTimeout(() => dragging.abort());
  window.addEventListener('click', (event) => event.stopPropagation(), { capture: true, signal });
  window.addEventListener('pointerup', end, { capture: true, signal });
  window.addEventListener('pointercancel', end, { capture: true, signal });
}
