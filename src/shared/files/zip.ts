import { encodeUtf8 } from './bytes';
import { stepsOf, takeTurns } from './takeTurns';

export interface ZipEntry {
  name: string;
  bytes: Uint8Array;
}

const LOCAL_HEADER = 0x04034b50;
const CENTRAL_HEADER = 0x02014b50;
const END_OF_DIRECTORY = 0x06054b50;
const VERSION = 20;
const UTF8_NAMES = 0x0800;
const STORED = 0;

/** The format keeps counts in 16 bits and places in 32. */
const MAX_ENTRIES = 0xffff;
const MAX_SIZE = 0xffffffff;

let crcTable: Uint32Array | undefined;

function createCrcTable(): Uint32Array {
  return Uint32Array.from({ length: 256 }, (_, byte) => {
    let value = byte;
    for (let bit = 0; bit < 8; bit++) value = (value >>> 1) ^ (value & 1 ? 0xedb88320 : 0);
    return value;
  });
}

/** The second argument is the checksum of the bytes before these. */
export function crc32(bytes: Uint8Array, before = 0): number {
  const table = (crcTable ??= createCrcTable());
  let crc = ~before;
  for (let index = 0; index < bytes.length; index++) {
    crc = (crc >>> 8) ^ table[(crc ^ bytes[index]!) & 0xff]!;
  }
  return ~crc >>> 0;
}

/** The local clock as archives keep it: to the even second, and no year before 1980. */
export function getDosDateTime(): { time: number; date: number } {
  const now = new Date();
  const years = Math.max(now.getFullYear() - 1980, 0);
  return {
    time: (now.getHours() << 11) | (now.getMinutes() << 5) | (now.getSeconds() >> 1),
    date: (years << 9) | ((now.getMonth() + 1) << 5) | now.getDate(),
  };
}

const short = (value: number): number[] => [value & 0xff, value >>> 8];
const long = (value: number): number[] => [...short(value & 0xffff), ...short(value >>> 16)];
const header = (...fields: number[][]): Uint8Array => Uint8Array.from(fields.flat());

const sizeOf = (parts: readonly Uint8Array[]): number =>
  parts.reduce((sum, { length }) => sum + length, 0);

/**
 * An archive of the files as they are, not made smaller. It takes turns with the rest of the app, so
 * that quotes go on moving while a large one is built.
 */
export async function buildZip(entries: readonly ZipEntry[]): Promise<Uint8Array> {
  const { time, date } = getDosDateTime();
  const takeTurn = takeTurns();
  const files: Uint8Array[] = [];
  const directory: Uint8Array[] = [];
  let offset = 0;

  for (const { name, bytes } of entries) {
    const nameBytes = encodeUtf8(name);
    let crc = 0;
    for (const step of stepsOf(bytes)) {
      crc = crc32(step, crc);
      await takeTurn();
    }
    const facts = [
      ...[VERSION, UTF8_NAMES, STORED, time, date].flatMap(short),
      ...[crc, bytes.length, bytes.length].flatMap(long),
      ...[nameBytes.length, 0].flatMap(short),
    ];
    const noCommentNorAttributes = [0, 0, 0, 0, 0].flatMap(short);
    directory.push(
      header(long(CENTRAL_HEADER), short(VERSION), facts, noCommentNorAttributes, long(offset)),
      nameBytes,
    );
    files.push(header(long(LOCAL_HEADER), facts), nameBytes, bytes);
    offset = sizeOf(files);
  }

  const counts = [0, 0, entries.length, entries.length].flatMap(short);
  const places = [sizeOf(directory), offset].flatMap(long);
  const end = header(long(END_OF_DIRECTORY), counts, places, short(0));
  const parts = [...files, ...directory, end];
  const size = sizeOf(parts);
  if (entries.length > MAX_ENTRIES || size > MAX_SIZE) {
    throw new RangeError('Too much for one archive');
  }

  const archive = new Uint8Array(size);
  let written = 0;
  for (const part of parts) {
    for (const step of stepsOf(part)) {
      archive.set(step, written);
      written += step.length;
      await takeTurn();
    }
  }
  return archive;
}
