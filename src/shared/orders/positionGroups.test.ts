/*
 * Checks how positions are sorted into groups and their profits summed, with live figures for some
 * and server figures for the rest.
 */
import type { MarketQuote, OpenOrderRecord } from '@/core/trading/types';

import { groupPositions, symbolsOf } from './positionGroups';

const position = (TICKET: number, SYMBOL: string, CMD: number, PROFIT: number | string) =>
  ({ TICKET, SYMBOL, CMD, PROFIT }) as OpenOrderRecord;
const positions = [
  position(1, 'EURUSD', 0, 99),
  position(2, 'EURUSD', 1, 99),
  position(3, 'XAUUSD', 1, '-0.3'),
  position(4, 'BTCUSD', 0, 5),
  position(0, 'XAUUSD', 0, 0.1),
];
/**
 * Ticket 1 takes its live 0, ticket 2 keeps 99 because a sell needs the ask price, which is empty,
 * and ticket 3 keeps -0.3 for want of a quote.
 */
const live = {
  quotes: { EURUSD: { bidPrice: '1.1', askPrice: '' } as MarketQuote },
  profits: { 1: 0, 3: 7 },
};

test('positions are counted by profit and side: live with a quote, else as the server told', () => {
  expect(symbolsOf(positions)).toEqual(['EURUSD', 'XAUUSD', 'BTCUSD']);
  // Ticket 0 adds its 0.1 to the sums but is not listed: 0 + 99 - 0.3 + 0.1 = 98.80.
  expect(groupPositions(positions, ['EURUSD', 'XAUUSD'], live)).toEqual({
    all: { tickets: [1, 2, 3], profit: '98.80' },
    profit: { tickets: [2], profit: '99.10' },
    loss: { tickets: [3], profit: '-0.30' },
    buy: { tickets: [1], profit: '0.10' },
    sell: { tickets: [2, 3], profit: '98.70' },
  });
  expect(groupPositions(positions, [], live).all).toEqual({ tickets: [], profit: '0' });
});
