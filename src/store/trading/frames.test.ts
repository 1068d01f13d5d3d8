import { readQuote } from './frames';

const line = 'EURUSD 1.10012 1.10000 1700000000 1.09800 1.10500 1.09700 1.09500 more';
const quote = (frame: string, before?: string) => {
  const stored = before ? readQuote(before, () => undefined) : undefined;
  return readQuote(frame, () => stored);
};

it('reads a quote line by its places', () => {
  expect(quote(line)).toEqual({
    symbol: 'EURUSD',
    askPrice: '1.10012',
    bidPrice: '1.10000',
    time: '1700000000',
    todayOpen: '1.09800',
    highest: '1.10500',
    lowest: '1.09700',
    yesterdayClose: '1.09500',
    askPriceChange: 'unchanged',
    bidPriceChange: 'unchanged',
    changePercent: '0.46',
    high: 1.1,
    low: 1.1,
    volume: 1,
  });
  expect(quote('EURUSD 1.1 1.1 1700000000 1 1 1')).toBeUndefined();
});

it.each([
  ['1.10012 1.10000', '1.10013 1.09999', 'up', 'down'],
  ['1.10012 1.10000', '1.10012 1.1', 'unchanged', 'unchanged'],
  // As texts these would compare the other way round.
  ['9.5 9.5', '10.5 10.5', 'up', 'up'],
  ['1.10012 -', '1.10013 1.1', 'unchanged', 'unchanged'],
])('compares %s with %s', (before, after, ask, bid) => {
  const rest = '1700000000 1 1 1 1';
  expect(quote(`X ${after} ${rest}`, `X ${before} ${rest}`)).toMatchObject({
    askPriceChange: ask,
    bidPriceChange: bid,
  });
});

it.each([
  ['1.005', '1', '0.50'],
  ['200.03', '200', '0.02'],
  // Half a hundredth goes away from zero; floating point would lose it.
  ['1.00145', '1', '0.15'],
  ['0.99855', '1', '-0.15'],
  ['38000', '38500', '-1.30'],
  ['0.99999', '1', '0.00'],
  ['1.1', '0', '0.00'],
  ['10.01', '-37.63', '126.60'],
  ['-40.32', '-37.63', '-7.15'],
  ['1.1', '', '0.00'],
])('tells the change of %s since %s', (bid, close, percent) => {
  expect(quote(`X ${bid} ${bid} 1 1 1 1 ${close}`)?.changePercent).toBe(percent);
});
