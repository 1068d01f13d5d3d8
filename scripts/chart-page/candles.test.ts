import type { Candle } from '../../src/core/trading/chartPage';
import type { MarketQuote } from '../../src/core/trading/types';

import { digitsOf, inOrder, withQuote } from './candles';

const at = (time: string) => Date.parse(`${time}Z`);
const candle = (time: string, close = 1.1): Candle => ({
  timestamp: at(time),
  open: 1.1,
  high: 1.2,
  low: 1,
  close,
  volume: 7,
});
const quote = (time: string, bidPrice: string) =>
  ({ time: String(at(time) / 1000), bidPrice }) as MarketQuote;

it.each([
  ['minutes', 1, '2026-03-02T10:05', '2026-03-02T10:05:59', undefined],
  ['the next minute', 1, '2026-03-02T10:05', '2026-03-02T10:06', '2026-03-02T10:06'],
  ['four hours after a gap', 240, '2026-03-06T20:00', '2026-03-09T05:10', '2026-03-09T04:00'],
  ['weeks from the day they begin', 10_080, '2026-03-01T00:00', '2026-03-08T12:00', '2026-03-08'],
  ['the same month', 43_200, '2026-03-01T00:00', '2026-03-31T23:59', undefined],
  ['months of any length', 43_200, '2026-02-01T00:00', '2026-03-01T00:00', '2026-03-01'],
])('counts %s', (_, minutes, newest, time, next) => {
  const result = withQuote(candle(newest), quote(time, '1.3'), minutes);
  expect(result).toMatchObject(
    next
      ? { timestamp: at(next.length > 10 ? next : `${next}T00:00`), open: 1.3, low: 1.3, volume: 1 }
      : { timestamp: at(newest), open: 1.1, high: 1.3, low: 1, close: 1.3, volume: 8 },
  );
});

it('lets no late quote and no empty price change a candle', () => {
  const newest = candle('2026-03-02T10:05');
  expect(withQuote(newest, quote('2026-03-02T10:04:59', '1.3'), 1)).toBeUndefined();
  expect(withQuote(newest, quote('2026-03-02T10:05', ''), 1)).toBeUndefined();
  expect(withQuote(newest, quote('2026-03-02T10:05', '0.00000'), 1)).toBeUndefined();
});

it('follows a price below zero', () => {
  const newest = { ...candle('2026-03-02T10:05', -37.63), low: -38 };
  const next = withQuote(newest, quote('2026-03-02T10:05', '-40.32'), 1);
  expect(next).toMatchObject({ high: 1.2, low: -40.32, close: -40.32 });
});

it('puts older candles in front, each once', () => {
  const [first, second] = [candle('2026-03-02T10:04'), candle('2026-03-02T10:05')];
  const drawn = candle('2026-03-02T10:05', 1.15);
  expect(inOrder([second, first], [drawn])).toEqual([first, drawn]);
  expect(digitsOf([candle('2026-03-02T10:05', 1.10123), candle('2026-03-02T10:06', 1)])).toBe(5);
  expect(digitsOf([candle('2026-03-02T10:05', 0.00000074)])).toBe(8);
});
