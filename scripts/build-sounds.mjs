// Synthesises the two trade sounds: two soft notes, rising for a success and falling for a failure.
import { Buffer } from 'node:buffer';
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const rate = 22050;
const seconds = 0.45;
const sounds = join(import.meta.dirname, '../src/assets/sounds');

/** A struck note: a quick attack, a ringing decay and a faint octave above. */
function note(frequency, start, time) {
  const t = time - start;
  if (t < 0) return 0;
  const wave = (f) => Math.sin(2 * Math.PI * f * t);
  return Math.min(t / 0.008, 1) * Math.exp(-t * 14) * (wave(frequency) + 0.2 * wave(2 * frequency));
}

function wav(samples) {
  const file = Buffer.alloc(44 + samples.length * 2);
  file.write('RIFF', 0);
  file.writeUInt32LE(file.length - 8, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16); // length of the format chunk
  file.writeUInt16LE(1, 20); // PCM
  file.writeUInt16LE(1, 22); // mono
  file.writeUInt32LE(rate, 24);
  file.writeUInt32LE(rate * 2, 28); // bytes per second
  file.writeUInt16LE(2, 32); // bytes per sample
  file.writeUInt16LE(16, 34); // bits per sample
  file.write('data', 36);
  file.writeUInt32LE(samples.length * 2, 40);
  samples.forEach((value, i) => file.writeInt16LE(Math.round(value * 32767), 44 + i * 2));
  return file;
}

function write(name, [first, second]) {
  const samples = Array.from({ length: rate * seconds }, (_, i) => {
    const time = i / rate;
    const fadeOut = Math.min((seconds - time) / 0.05, 1);
    return 0.3 * fadeOut * (note(first, 0, time) + note(second, 0.1, time));
  });
  writeFileSync(join(sounds, name), wav(samples));
}

mkdirSync(sounds, { recursive: true });
write('success.wav', [659.26, 987.77]); // E5, B5
write('stops.wav', [392, 293.66]); // G4, D4
