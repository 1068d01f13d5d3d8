import { MEMORY, newestOnly } from './newestOnly';

it('reckons the newest value from the newest candles, and all values of other candles', async () => {
  const lengths: number[] = [];
  const average = (prices: number[]): number[] => {
    lengths.push(prices.length);
    let last = prices[0] ?? 0;
    return prices.map((price) => (last += (price - last) / 10));
  };
  const quick = newestOnly(average);
  const prices = Array.from({ length: 3000 }, (_, index) => 1 + Math.sin(index) / 100);
  await quick(prices, undefined);
  for (const change of [() => (prices[2999] = 1.2), () => prices.push(1.1)]) {
    change();
    const values = await quick(prices, undefined);
    const all = average(prices);
    expect(values).toHaveLength(all.length);
    expect(values.at(-1)).toBeCloseTo(all.at(-1)!, 12);
  }
  expect(lengths).toEqual([3000, MEMORY, 3000, MEMORY, 3001]);

  const older = [0.5, ...prices];
  expect(await quick(older, undefined)).toEqual(average(older));
});
