import { bytesToBase64, encodeUtf8 } from './bytes';
import { getBatchZipName, getDownloadCenterSafeFileName, getUniqueFileName } from './fileNames';
import { buildZip, crc32, getDosDateTime, type ZipEntry } from './zip';

jest.useFakeTimers({
  now: new Date(2024, 2, 7, 14, 5, 9),
  doNotFake: ['setTimeout', 'performance'],
});

/** Reads an archive as other programs do: from its end, by what the directory says. */
function readZip(archive: Uint8Array) {
  const bytes = Buffer.from(archive);
  const end = bytes.length - 22;
  expect(bytes.readUInt32LE(end)).toBe(0x06054b50);
  let at = bytes.readUInt32LE(end + 16);
  expect(at + bytes.readUInt32LE(end + 12)).toBe(end);
  return Array.from({ length: bytes.readUInt16LE(end + 10) }, () => {
    expect(bytes.readUInt32LE(at)).toBe(0x02014b50);
    const nameLength = bytes.readUInt16LE(at + 28);
    const size = bytes.readUInt32LE(at + 24);
    const local = bytes.readUInt32LE(at + 42);
    expect(bytes.readUInt32LE(local)).toBe(0x04034b50);
    // Both headers tell the same from the needed version on.
    expect(bytes.subarray(local + 4, local + 30)).toEqual(bytes.subarray(at + 6, at + 32));
    const dataStart = local + 30 + nameLength;
    const name = bytes.toString('utf8', at + 46, at + 46 + nameLength);
    expect(bytes.toString('utf8', local + 30, dataStart)).toBe(name);
    const data = bytes.subarray(dataStart, dataStart + size);
    expect(bytes.readUInt32LE(at + 16)).toBe(crc32(data));
    const entry = {
      name,
      data,
      time: bytes.readUInt16LE(at + 12),
      date: bytes.readUInt16LE(at + 14),
    };
    at += 46 + nameLength;
    return entry;
  });
}

test('an archive holds its files whole, with their names and the local time', async () => {
  const large = Uint8Array.from({ length: 200_000 }, (_, index) => index % 251);
  const entries: ZipEntry[] = [
    { name: 'отчёт 报告.csv', bytes: encodeUtf8('a,b') },
    { name: 'empty', bytes: new Uint8Array() },
    { name: 'large.xlsx', bytes: large },
  ];
  const time = (14 << 11) | (5 << 5) | 4;
  const date = ((2024 - 1980) << 9) | (3 << 5) | 7;
  expect(readZip(await buildZip(entries))).toEqual(
    entries.map(({ name, bytes }) => ({ name, data: Buffer.from(bytes), time, date })),
  );
  expect(getBatchZipName()).toBe('download_center_20240307_140509.zip');
  expect(crc32(encodeUtf8('123456789'))).toBe(0xcbf43926);
});

test('a clock before the format’s first year', () => {
  jest.setSystemTime(new Date(1975, 4, 6));
  expect(getDosDateTime().date).toBe((5 << 5) | 6);
});

test.each([0, 1, 2, 3, 12_288, 50_000])('%d bytes as base64', (length) => {
  const bytes = Uint8Array.from({ length }, (_, index) => index * 7);
  expect(bytesToBase64(bytes)).toBe(Buffer.from(bytes).toString('base64'));
});

test('half a character is refused', () => expect(() => encodeUtf8('\ud800.csv')).toThrow());

test.each([
  [
    ['report.csv', 'report.csv', 'report.csv'],
    ['report.csv', 'report (1).csv', 'report (2).csv'],
  ],
  [
    ['a.csv', 'a.csv', 'a (1).csv'],
    ['a.csv', 'a (1).csv', 'a (1) (1).csv'],
  ],
  [
    ['.env', '.env', 'a', 'a'],
    ['.env', '.env (1)', 'a', 'a (1)'],
  ],
])('files named %j are kept as %j', (names, kept) => {
  const used = new Set<string>();
  expect(names.map((name) => getUniqueFileName(name, used))).toEqual(kept);
});

test.each([
  [' ../a\\b:c*?"<>|.csv ', undefined, '.._a_b_c______.csv'],
  [null, undefined, 'download'],
  ['  ', 'download.zip', 'download.zip'],
  ['', ' ', 'download'],
])('the name %j, or else %j, is kept as %j', (name, fallback, kept) => {
  expect(getDownloadCenterSafeFileName(name, fallback)).toBe(kept);
});
