import { SELL_BUY } from '@/core/trading/constants';

import { composeOrder, EMPTY_FORM, proposedPrice, type OrderForm } from './orderForm';

const { BUY, SELL } = SELL_BUY;
const quote = { bidPrice: '1.10000', askPrice: '1.10012' };

/** What goes out for a form, on a symbol whose levels keep 20 points from the price. */
function compose(changes: Partial<OrderForm>) {
  const form = { side: BUY, ...EMPTY_FORM, ...changes };
  const market = form.side === BUY ? quote.bidPrice : quote.askPrice;
  const price = form.isPending ? form.price : market;
  return composeOrder(form, quote, { side: form.side, price, digits: 5, stopLevel: 20 });
}

test.each([
  [BUY, 1.1, SELL_BUY.BUY_LIMIT],
  [BUY, '1.10012', BUY],
  [BUY, 1.2, SELL_BUY.BUY_STOP],
  [SELL, 1.05, SELL_BUY.SELL_STOP],
  [SELL, 1.1, SELL],
  [SELL, 1.10001, SELL_BUY.SELL_LIMIT],
])('side %s waits at %s as an order of type %s', (side, price, cmd) => {
  expect(compose({ side, isPending: true, price })).toEqual({ cmd, price: Number(price) });
});

test.each([0, '', NaN, '-1'])('nobody waits for a price of "%s"', (price) => {
  expect(compose({ isPending: true, price })).toBe('price');
});

const priced = (takeProfit: number | string, stopLoss: number | string) => ({
  hasLevels: true,
  takeProfit: { unit: 'price' as const, value: takeProfit },
  stopLoss: { unit: 'price' as const, value: stopLoss },
});
const distant = (takeProfit: number, stopLoss: number) => ({
  hasLevels: true,
  takeProfit: { unit: 'point' as const, value: takeProfit },
  stopLoss: { unit: 'point' as const, value: stopLoss },
});

test.each<[string, Partial<OrderForm>, ReturnType<typeof compose>]>([
  ['levels that are switched off', { ...priced(2, 1), hasLevels: false }, { cmd: BUY }],
  ['no levels', priced(0, ''), { cmd: BUY }],
  ['a take profit at the bound', priced('1.10020', 0), { cmd: BUY, tp: 1.1002 }],
  ['a take profit within it', priced(1.10019, 0), 'takeProfit'],
  ['a stop loss of the other side', { ...priced(1, 1.05), side: SELL }, 'stopLoss'],
  ['points', distant(20, 100), { cmd: BUY, tp: 1.1002, sl: 1.099 }],
  [
    'points of a sell',
    { ...distant(20, 100), side: SELL },
    { cmd: SELL, tp: 1.09992, sl: 1.10112 },
  ],
  ['a point too few', distant(20, 19), 'stopLoss'],
  ['no points', distant(0, 20), 'takeProfit'],
  [
    'points of a pending order',
    { ...distant(100, 100), isPending: true, price: 1.05 },
    { cmd: SELL_BUY.BUY_LIMIT, price: 1.05, tp: 1.051, sl: 1.049 },
  ],
])('levels: %s', (_, form, order) => {
  expect(compose(form)).toEqual(order);
});

test('a pending price is proposed beyond the market', () => {
  expect(proposedPrice(BUY, quote, 5)).toBe(1.10112);
  expect(proposedPrice(SELL, quote, 5)).toBe(1.099);
});
