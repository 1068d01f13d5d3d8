import type { Chart } from 'klinecharts';

/** The narrowest and the widest that the library draws a candle. */
const [NARROWEST, WIDEST] = [1, 50];

/**
 * Candles grow and shrink with the distance of two fingers, so that moving these back undoes it. The
 * library's own pinch grows them faster than it shrinks them.
 */
export function followPinch(chart: Chart, surface: HTMLElement): void {
  let start: { width: number; distance: number; x: number } | undefined;

  function onTouch({ touches }: TouchEvent): void {
    const [one, other] = touches;
    if (!one || !other || touches.length > 2) {
      start = undefined;
      chart.setZoomEnabled(true);
      return;
    }
    const width = chart.getBarSpace().bar;
    const distance = Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY);
    start ??= { width, distance, x: (one.clientX + other.clientX) / 2 };
    const wanted = (start.width * distance) / start.distance;
    chart.setZoomEnabled(true);
    chart.zoomAtCoordinate(Math.min(Math.max(wanted, NARROWEST), WIDEST) / width, {
      x: start.x,
      y: 0,
    });
    chart.setZoomEnabled(false);
  }

  for (const type of ['touchstart', 'touchmove', 'touchend', 'touchcancel'] as const) {
    surface.addEventListener(type, onTouch, { capture: true, passive: true });
  }
}
