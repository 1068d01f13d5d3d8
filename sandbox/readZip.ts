import { deepStrictEqual, strictEqual } from 'node:assert';
import { crc32 } from 'node:zlib';

export interface FoundFile {
  name: string;
  data: Buffer;
  /** As the format keeps them. */
  time: number;
  date: number;
}

const END_SIZE = 22;

/** What another program finds in an archive whose files are stored as they are. */
export function readZip(archive: Uint8Array): FoundFile[] {
  const bytes = Buffer.from(archive);
  const end = bytes.length - END_SIZE;
  strictEqual(bytes.readUInt32LE(end), 0x06054b50, 'no end of the directory');
  let at = bytes.readUInt32LE(end + 16);
  strictEqual(at + bytes.readUInt32LE(end + 12), end, 'a directory of another size');

  return Array.from({ length: bytes.readUInt16LE(end + 10) }, () => {
    strictEqual(bytes.readUInt32LE(at), 0x02014b50, 'no record in the directory');
    const header = bytes.readUInt32LE(at + 42);
    strictEqual(bytes.readUInt32LE(header), 0x04034b50, 'no file where the directory says');
    const facts = bytes.subarray(at + 6, at + 32);
    deepStrictEqual(bytes.subarray(header + 4, header + 30), facts, 'headers that differ');

    const nameSize = bytes.readUInt16LE(at + 28);
    const name = bytes.toString('utf8', at + 46, at + 46 + nameSize);
    const start = header + 30 + nameSize;
    strictEqual(bytes.toString('utf8', header + 30, start), name);
    const data = bytes.subarray(start, start + bytes.readUInt32LE(at + 24));
    strictEqual(crc32(data), bytes.readUInt32LE(at + 16), `${name} is damaged`);
    const found = {
      name,
      data,
      time: bytes.readUInt16LE(at + 12),
      date: bytes.readUInt16LE(at + 14),
    };
    at += 46 + nameSize;
    return found;
  });
}
