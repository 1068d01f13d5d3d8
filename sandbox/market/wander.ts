const SECOND = 1000;
const DAY_IN_SECONDS = 86_400;
/** From seconds to months, each wave four times as long and twice as high as the one before. */
const WAVES = Array.from({ length: 13 }, (_, index) => ({
  length: SECOND * 4 ** index,
  height: 2 ** index / Math.sqrt(DAY_IN_SECONDS),
}));

/** A number between -1 and 1 that looks random, and is the same each time. */
function scatter(seed: number, index: number): number {
  let mixed = Math.imul(index ^ seed, 0x9e3779b1);
  mixed = Math.imul(mixed ^ (mixed >>> 15), 0x85ebca6b);
  mixed = Math.imul(mixed ^ (mixed >>> 13), 0xc2b2ae35);
  return ((mixed ^ (mixed >>> 16)) >>> 0) / 2 ** 31 - 1;
}

const seedOf = (name: string): number =>
  [...name].reduce((seed, letter) => Math.imul(seed, 31) + letter.charCodeAt(0), 7);

/**
 * How far a price has wandered at a time: a plain function, so that any past moment can be asked
 * for by itself. Over a day it moves by about 1.
 */
export function wanderOf(name: string): (time: number) => number {
  const seed = seedOf(name);
  return (time) => {
    let sum = 0;
    for (let wave = 0; wave < WAVES.length; wave++) {
      const { length, height } = WAVES[wave]!;
      const position = time / length + 0.37;
      const index = Math.floor(position);
      const part = position - index;
      const before = scatter(seed + wave * 7919, index);
      const after = scatter(seed + wave * 7919, index + 1);
      sum += height * (before + (after - before) * part * part * (3 - 2 * part));
    }
    return sum;
  };
}
