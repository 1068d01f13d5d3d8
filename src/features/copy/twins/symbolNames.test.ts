import { symbolNames } from './symbolNames';

test.each([
  [['EURUSD', ' XAUUSD ', '', 5]],
  ['["EURUSD","XAUUSD"]'],
  ['EURUSD, XAUUSD'],
  ['EURUSD XAUUSD EURUSD'],
  ['"EURUSD" ["XAUUSD"]'],
])('reads the symbols of a copy from %j', (symbols) => {
  expect(symbolNames(symbols)).toEqual(['EURUSD', 'XAUUSD']);
});

test.each([undefined, null, '', '[]', {}])('reads none from %j', (symbols) => {
  expect(symbolNames(symbols)).toEqual([]);
});
