import { POINT_TYPE, SELL_BUY } from '@/core/trading/constants';
import type { Numeric } from '@/core/trading/types';

import {
  findLevelChange,
  isFarEnough,
  moveLevel,
  priceOf,
  spreadOf,
  startLevel,
  type LevelBasis,
  type LevelKind,
  type ProposalBasis,
} from './levels';

const { BUY, SELL } = SELL_BUY;
const buy: ProposalBasis = { side: BUY, price: '1.10000', digits: 5, stopLevel: 10, spread: 50 };
const sell: ProposalBasis = { ...buy, side: SELL };
const far = { ...buy, stopLevel: 150 };
const wide = { ...buy, spread: 180 };
const unquoted = { ...sell, price: undefined };

const inPrice = (value: Numeric) => ({ value, unit: POINT_TYPE.PRICE });
const inPoints = (value: Numeric) => ({ value, unit: POINT_TYPE.POINT });

test.each<[string, LevelKind, ProposalBasis, Numeric | undefined, Numeric, Numeric]>([
  ['take profit of a new buy', 'takeProfit', buy, undefined, '1.10110', 100],
  ['stop loss of a new buy', 'stopLoss', buy, undefined, '1.09890', 100],
  ['take profit of a new sell', 'takeProfit', sell, undefined, '1.09890', 100],
  ['stop loss of a new sell', 'stopLoss', sell, undefined, '1.10110', 100],
  ['a great stop level', 'takeProfit', far, undefined, '1.10250', 150],
  ['a take profit above a wide spread', 'takeProfit', wide, undefined, '1.10370', 360],
  ['a stop loss below a wide spread', 'stopLoss', wide, undefined, '1.09630', 360],
  ['no quote', 'takeProfit', unquoted, undefined, '0', 100],
  ['a level that is there', 'takeProfit', buy, 1.1005, '1.10050', 50],
  ['one that the price has come near', 'takeProfit', buy, '1.10005', '1.10005', 10],
  ['none', 'stopLoss', buy, 0, '0.00000', '0'],
])('the start for %s', (_, kind, basis, held, price, points) => {
  expect(startLevel(kind, POINT_TYPE.PRICE, basis, held)).toEqual(inPrice(price));
  expect(startLevel(kind, POINT_TYPE.POINT, basis, held)).toEqual(inPoints(points));
});

test.each([
  ['66000.00', '66018.00', 1800],
  ['66000.00', '66000.004', 1],
  ['66000.00', '', 0],
  ['0', '66018.00', 0],
])('from a bid of "%s" to an ask of "%s" it is %s points', (bidPrice, askPrice, points) => {
  expect(spreadOf({ bidPrice, askPrice }, 2)).toBe(points);
});

test('the buttons move a level away from the price, and propose one where there is none', () => {
  const press = (kind: LevelKind, basis: ProposalBasis, value: Numeric) => [
    moveLevel(kind, inPrice(value), basis, 500).value,
    moveLevel(kind, inPoints(value && 20), basis, 500).value,
  ];
  expect(press('takeProfit', buy, 1.2)).toEqual(['1.20500', '520']);
  expect(press('stopLoss', buy, '1.00000')).toEqual(['0.99500', '520']);
  expect(press('takeProfit', sell, 1)).toEqual(['0.99500', '520']);
  expect(press('stopLoss', sell, '')).toEqual(['1.10110', 100]);
});

test.each<[LevelKind, LevelBasis, Numeric, boolean]>([
  ['takeProfit', buy, '1.10010', true],
  ['takeProfit', buy, 1.10009, false],
  ['stopLoss', buy, 1.0999, true],
  ['stopLoss', buy, 1.09991, false],
  ['takeProfit', sell, 1.0999, true],
  ['takeProfit', sell, 1.09991, false],
  ['stopLoss', sell, '1.10010', true],
  ['stopLoss', sell, '1.10009', false],
  ['takeProfit', unquoted, 5, true],
])('%s of %j at %s', (kind, basis, price, isAllowed) => {
  expect(isFarEnough(kind, inPrice(price), basis)).toBe(isAllowed);
  expect(priceOf(kind, inPrice(price), basis)).toBe(isAllowed ? price : undefined);
});

test('a new order may keep to the least distance in points, and may have no level as a price', () => {
  const send = (level: { value: Numeric; unit: 'price' | 'point' }, basis = buy) =>
    priceOf('takeProfit', level, basis);
  expect([10, 9, 0, ''].map((points) => send(inPoints(points)))).toEqual([
    1.1001,
    undefined,
    undefined,
    undefined,
  ]);
  expect([0, '', '0.00000', -1, NaN].map((price) => send(inPrice(price)))).toEqual([
    0,
    0,
    0,
    undefined,
    undefined,
  ]);
  // Points from nowhere are no price, and must not take the level away.
  expect(send(inPoints(50), unquoted)).toBeUndefined();
});

const held = { TP: 1.10005, SL: '1.09000' };

test.each<[string, Numeric | object, Numeric | object, boolean, object | string]>([
  ['nothing', '1.10005', 1.09, false, {}],
  ['one, beside one that the price has come near', '1.10005', 1.08, false, { sl: 1.08 }],
  ['the order’s price, which the other is too near to', '1.10005', 1.09, true, 'takeProfit'],
  ['one that goes', 0, '1.09000', false, { tp: 0 }],
  ['both', '1.20000', '', false, { tp: '1.20000', sl: 0 }],
  ['one that is too near', '1.10006', 1.09, false, 'takeProfit'],
  ['a distance', '1.10005', inPoints(11), false, { sl: 1.09989 }],
  ['the least distance', '1.10005', inPoints(10), false, 'stopLoss'],
  ['no distance', '1.10005', inPoints('0'), false, 'stopLoss'],
  ['the same as a distance', '1.10005', inPoints(1000), false, {}],
  ['a text that is no number', '1.10005', NaN, false, 'stopLoss'],
])('changing %s', (_, takeProfit, stopLoss, isPriceMoved, result) => {
  const level = (entered: Numeric | object) =>
    typeof entered === 'object' ? (entered as ReturnType<typeof inPoints>) : inPrice(entered);
  const levels = { takeProfit: level(takeProfit), stopLoss: level(stopLoss) };
  expect(findLevelChange(levels, held, buy, isPriceMoved)).toEqual(result);
});
