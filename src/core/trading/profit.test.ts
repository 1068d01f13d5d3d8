import { SELL_BUY } from './constants';
import { calcBaseValue, calcPnlValue } from './profit';
import type { OpenOrderRecord } from './types';

const { BUY, SELL, SELL_LIMIT, BUY_STOP } = SELL_BUY;

const position = (
  SYMBOL: string,
  CMD: number,
  VOLUME: number,
  OPEN_PRICE: number,
  CLOSE_PRICE: number,
  PROFIT: number,
) => ({ TICKET: 1, SYMBOL, CMD, VOLUME, OPEN_PRICE, CLOSE_PRICE, PROFIT }) as OpenOrderRecord;

describe('profit at a price, scaled from the trade server’s own', () => {
  test.each([
    ['a buy that gains', position('EURUSD', BUY, 1, 1.1, 1.101, 100), 1.1015, 150],
    ['a buy that loses', position('EURUSD', BUY, 1, 1.1, 1.101, 100), 1.0995, -50],
    ['a sell', position('EURUSD', SELL, 0.5, 1.2, 1.195, 250), 1.199, 50],
    ['yen, 3 digits', position('USDJPY', BUY, 0.3, 151.237, 151.339, 20.22), 151.541, 60.26],
    ['gold, 2 digits', position('XAUUSD', SELL, 0.07, 2345.67, 2344.17, 10.5), 2349.99, -30.24],
    ['an index without digits', position('US30', BUY, 0.1, 39120, 39125, 0.5), 39003, -11.7],
    ['a cent account', position('EURUSDc', BUY, 0.01, 1.08005, 1.08015, 10), 1.07991, -14],
    ['half a cent', position('EURUSD', BUY, 1, 1.1, 1.104, 1), 1.1005, 0.13],
    ['prices as text', position('EURUSD', BUY, 1, 1.1, 1.101, 100), '1.10150', 150],
  ])('%s', (_, order, price, profit) => {
    expect(calcPnlValue(order, { EURUSD: 1 }, price)).toBe(profit);
  });
});

test('a position without a profit of its own takes the base value of its symbol', () => {
  const buy = position('USDJPY', BUY, 0.2, 151.2, 151.2, 0);
  const sell = { ...buy, CMD: SELL };
  expect(calcPnlValue(buy, { USDJPY: 660.5 }, 151.3)).toBe(13.21);
  expect(calcPnlValue(sell, { USDJPY: 660.5 }, 151.3)).toBe(-13.21);
  expect(calcPnlValue(buy, {}, 151.3)).toBe(0);
  expect(calcPnlValue(buy, { USDJPY: 660.5 }, NaN)).toBe(0);
});

test.each([
  ['a buy', position('EURUSD', BUY, 1, 1.1, 1.105, 500), 100000],
  ['a sell', position('EURUSD', SELL, 0.5, 1.2, 1.195, 250), 100000],
  ['a filled buy stop', position('US30', BUY_STOP, 0.1, 39120, 39125, 0.5), 1],
  ['a filled sell limit', position('XAUUSD', SELL_LIMIT, 0.1, 2345.6, 2344.6, 10), 100],
  ['no volume', position('XAUUSD', BUY, 0, 2345.6, 2346.6, 100), 100],
  ['an unmoved price', position('EURUSD', BUY, 1, 1.1, 1.1, 0), 0],
  ['no symbol', position('', BUY, 1, 1.1, 1.105, 500), 0],
])('the base value that %s tells', (_, order, value) => {
  expect(calcBaseValue(order)).toBe(value);
});
