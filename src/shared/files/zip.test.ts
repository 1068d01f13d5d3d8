/*
 * Checks the archive writer, its checksum and clock, base64 and the rules for file names against
 * fixed answers. Archives are read back with the sandbox's reader. The clock is faked, so that
 * times and dated names are known beforehand.
 */
import { readZip } from '../../../sandbox/readZip';

import { bytesToBase64, encodeUtf8 } from './bytes';
import { getBatchZipName, getDownloadCenterSafeFileName, getUniqueFileName } from './fileNames';
import { buildZip, crc32, getDosDateTime, type ZipEntry } from './zip';

// `buildZip` measures its turns with `performance` and pauses in `setTimeout`. With a faked
// timeout a build that outlasts its turn would wait for ever, since no test here advances the
// timers.
jest.useFakeTimers({
  now: new Date(2024, 2, 7, 14, 5, 9),
  doNotFake: ['setTimeout', 'performance'],
});

test('an archive holds its files whole, with their names and the local time', async () => {
  // More than one step of 49,152 bytes, so the checksum has to be carried over five steps. The
  // pattern repeats every 251 bytes, which does not divide a step, so mixed-up steps would show.
  const large = Uint8Array.from({ length: 200_000 }, (_, index) => index % 251);
  const entries: ZipEntry[] = [
    { name: 'отчёт 报告.csv', bytes: encodeUtf8('a,b') },
    { name: 'empty', bytes: new Uint8Array() },
    { name: 'large.xlsx', bytes: large },
  ];
  // Seconds are kept halved: 9 >> 1 is 4, which stands for 8 seconds.
  const time = (14 << 11) | (5 << 5) | 4;
  const date = ((2024 - 1980) << 9) | (3 << 5) | 7;
  expect(readZip(await buildZip(entries))).toEqual(
    entries.map(({ name, bytes }) => ({ name, data: Buffer.from(bytes), time, date })),
  );
  expect(getBatchZipName()).toBe('download_center_20240307_140509.zip');
  // The well-known check value of CRC-32 for these nine digits.
  expect(crc32(encodeUtf8('123456789'))).toBe(0xcbf43926);
});

test('a clock before the format’s first year', () => {
  // 1975 would give -5 years, which is raised to 0, so that just the month and the day are left.
  // Months count from 0 here, so 4 is May and is kept as 5.
  jest.setSystemTime(new Date(1975, 4, 6));
  expect(getDosDateTime().date).toBe((5 << 5) | 6);
});

// 0, 1, 2 and 3 cover every remainder by 3, on which the padding depends; 50,000 is more than one
// step.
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
  // The names of one case share the set, so their order counts: in the second case the third file
  // finds `a (1).csv` already given to the second one and gets a suffix of its own.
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
