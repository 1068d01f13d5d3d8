import { periodAt } from './periods';

const utc = (text: string): number => Date.parse(`${text}Z`);

test.each([
  ['days', 7, '2026-03-10T08:00', '2026-03-10T00:00', '2026-03-17T00:00'],
  ['days', 7, '2026-03-17T00:00', '2026-03-17T00:00', '2026-03-24T00:00'],
  ['months', 1, '2026-12-31T23:59', '2026-12-01T00:00', '2027-01-01T00:00'],
  ['months', 3, '2027-02-10T00:00', '2026-12-01T00:00', '2027-03-01T00:00'],
] as const)('%s by %i: %s lies between %s and %s', (type, value, time, start, end) => {
  const signal = { createdAt: utc('2026-03-03T15:00'), terms: { settlement: { type, value } } };
  expect(periodAt(signal, utc(time))).toEqual({ start: utc(start), end: utc(end) });
});
