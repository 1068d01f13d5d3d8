interface Gif {
  width: number;
  height: number;
  /** Up to 128 colours as [red, green, blue]. */
  colours: number[][];
  /** For each frame the colours of its pixels, row by row. */
  frames: number[][];
  /** Milliseconds. */
  frameTime: number;
}

const COLOURS = 128;
const CLEAR = COLOURS;
const END = COLOURS + 1;
/** After more pixels the codes would grow wider than a byte. */
const RUN = 120;

const short = (value: number) => [value & 255, value >> 8];

/** The pixels as they are, each a byte: the format's compression starts anew before it has begun. */
function frameData(pixels: number[]): number[] {
  const codes: number[] = [];
  for (let start = 0; start < pixels.length; start += RUN) {
    codes.push(CLEAR, ...pixels.slice(start, start + RUN));
  }
  codes.push(END);
  const blocks: number[] = [];
  for (let start = 0; start < codes.length; start += 255) {
    const block = codes.slice(start, start + 255);
    blocks.push(block.length, ...block);
  }
  return [7, ...blocks, 0];
}

/** An animated GIF that repeats for ever. */
export function encodeGif({ width, height, colours, frames, frameTime }: Gif): Buffer {
  const size = [...short(width), ...short(height)];
  const table = Array.from({ length: COLOURS }, (_, index) => colours[index] ?? [0, 0, 0]).flat();
  const repeat = [0x21, 0xff, 11, ...Buffer.from('NETSCAPE2.0'), 3, 1, 0, 0, 0];
  return Buffer.concat([
    Buffer.from('GIF89a'),
    Buffer.from([...size, 0xf6, 0, 0, ...table, ...repeat]),
    ...frames.flatMap((pixels) => [
      Buffer.from([0x21, 0xf9, 4, 0, ...short(frameTime / 10), 0, 0]),
      Buffer.from([0x2c, 0, 0, 0, 0, ...size, 0]),
      Buffer.from(frameData(pixels)),
    ]),
    Buffer.from([0x3b]),
  ]);
}
