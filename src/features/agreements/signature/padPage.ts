import { escapeHtml } from '@/core/escapeHtml';
import { parseRecord } from '@/core/records';

interface PadLook {
  /** Stands faintly behind the drawing, and is no part of it. */
  name: string;
  fontSize: number;
  background: string;
  border: string;
  pen: string;
}

/** What the page tells the app. */
interface PadMessage {
  /** The drawing so far, as a data address; empty without a stroke. */
  picture?: string;
  /** Counts how often the pad had been cleared when that was drawn. */
  round?: number;
  /** The answer to `finish`. */
  isLast?: boolean;
  error?: string;
}

export const readPadMessage = (text: string): PadMessage => parseRecord(text);

/** What the app asks of the page. */
export const padScripts = {
  clear: (round: number) => `clearPad(${round})`,
  finish: 'finishPad()',
};

/** A page to sign on with a finger, a pen or the mouse. Old web views of Android take it as it is. */
export const buildPadPage = ({ name, fontSize, background, border, pen }: PadLook): string => {
  // In a window that could not be turned, the name still fits between the sides.
  const widest = 100 / (0.6 * Math.max(1, name.length));
  return `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<style>
html, body, #pad, #name, canvas { margin: 0; width: 100%; height: 100%; }
html, body { overflow: hidden; overscroll-behavior: none; touch-action: none; background: ${background}; }
#pad { position: relative; overflow: hidden; border-radius: 12px; background: ${background}; }
#pad::after { content: ''; position: absolute; top: 0; right: 0; bottom: 0; left: 0; border: 1px dashed ${border}; border-radius: 12px; pointer-events: none; }
#name { position: absolute; display: flex; align-items: center; justify-content: center; white-space: nowrap; font: 500 ${fontSize}px system-ui, sans-serif; font-size: min(${fontSize}px, ${widest}vw); color: ${pen}; opacity: 0.1; pointer-events: none; user-select: none; -webkit-user-select: none; }
canvas { position: absolute; display: block; touch-action: none; cursor: crosshair; }
</style>
</head>
<body>
<div id="pad"><div id="name" aria-hidden="true">${escapeHtml(name)}</div><canvas></canvas></div>
<script>const INK = '${pen}', PAPER = '${background}';${DRAWING}</script>
</body>
</html>`;
};

const DRAWING = `
const WIDTH = 3;
const canvas = document.querySelector('canvas');
const pen = canvas.getContext('2d');
const ratio = Math.min(devicePixelRatio, 2);
const strokes = [];
let round = 0;
// All points keep the measure of the first. A window that is too small for them shows them smaller.
let scale = 1;
// The finger that draws, and its points so far.
let pointer;
let line;

const send = (message) => ReactNativeWebView.postMessage(JSON.stringify(message));
addEventListener('error', ({ message }) => send({ error: message }));

// The curves run from middle to middle of the points, so that no corner shows.
const middle = (a, b) => [(a[0] + b[0]) / 2, (a[1] + b[1]) / 2];
function drawPoint(points, index) {
  const point = points[index];
  pen.beginPath();
  if (index === 0) {
    pen.arc(...point, pen.lineWidth / 2, 0, 2 * Math.PI);
    pen.fill();
    return;
  }
  const last = points[index - 1];
  pen.moveTo(...middle(points[index - 2] || last, last));
  pen.quadraticCurveTo(...last, ...middle(last, point));
  pen.stroke();
}
function addPoint({ clientX, clientY }) {
  line.push([clientX / scale, clientY / scale]);
  drawPoint(line, line.length - 1);
}

function fit() {
  const { clientWidth: width, clientHeight: height } = canvas;
  if (!width || !height) return;
  const [right, bottom] = strokes
    .flat()
    .reduce(([x, y], point) => [Math.max(x, point[0]), Math.max(y, point[1])], [0, 0]);
  scale = Math.min(1, width / (right + WIDTH), height / (bottom + WIDTH));
  canvas.width = width * ratio;
  canvas.height = height * ratio;
  pen.scale(ratio * scale, ratio * scale);
  // However small it gets, it can be seen.
  const lineWidth = Math.max(WIDTH, 1 / scale);
  Object.assign(pen, { lineWidth, lineCap: 'round', strokeStyle: INK, fillStyle: INK });
  for (const points of strokes) points.forEach((_, index) => drawPoint(points, index));
}

function takePicture() {
  if (strokes.length === 0) return '';
  const paper = document.createElement('canvas');
  Object.assign(paper, { width: canvas.width, height: canvas.height });
  const print = paper.getContext('2d');
  print.fillStyle = PAPER;
  print.fillRect(0, 0, paper.width, paper.height);
  print.drawImage(canvas, 0, 0);
  return paper.toDataURL('image/png');
}

function endStroke(event) {
  if (pointer === undefined || (event && event.pointerId !== pointer)) return;
  pointer = undefined;
  // The curve ends half-way to its last point.
  line.push([...line[line.length - 1]]);
  drawPoint(line, line.length - 1);
  if (event) send({ round, picture: takePicture() });
}

function clearPad(next) {
  round = next;
  pointer = undefined;
  strokes.length = 0;
  fit();
}
function finishPad() {
  endStroke();
  send({ round, picture: takePicture(), isLast: true });
}

canvas.addEventListener('pointerdown', (event) => {
  if (pointer !== undefined || event.button > 0) return;
  pointer = event.pointerId;
  canvas.setPointerCapture(pointer);
  line = [];
  strokes.push(line);
  addPoint(event);
});
canvas.addEventListener('pointermove', (event) => {
  if (event.pointerId !== pointer) return;
  const between = event.getCoalescedEvents ? event.getCoalescedEvents() : [];
  (between.length > 0 ? between : [event]).forEach(addPoint);
});
canvas.addEventListener('pointerup', endStroke);
canvas.addEventListener('pointercancel', endStroke);
// A page that gets its size only after it was written may hear no resize event.
new ResizeObserver(fit).observe(canvas);
// The app hears no keys while the page has the focus.
addEventListener('keydown', ({ key }) => key === 'Escape' && finishPad());`;
