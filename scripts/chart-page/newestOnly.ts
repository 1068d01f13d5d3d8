/** So many candles decide each indicator's value; what lies further back no longer moves it. */
export const MEMORY = 400;

type Calculate<Item, Value, Indicator> = (
  items: Item[],
  indicator: Indicator,
) => Value[] | Promise<Value[]>;

/**
 * Spares an indicator to reckon thousands of candles anew for each quote, which changes the newest
 * one alone or adds the next. The list of candles stays the same as long as nothing else changes.
 */
export function newestOnly<Item, Value, Indicator>(
  calculate: Calculate<Item, Value, Indicator>,
): Calculate<Item, Value, Indicator> {
  let known: { items: Item[]; values: Value[] } | undefined;
  return async (items, indicator) => {
    const last = items.length - 1;
    const values = known?.items === items ? known.values : [];
    if (last > MEMORY && (values.length === last || values.length === last + 1)) {
      const newest = await calculate(items.slice(-MEMORY), indicator);
      values[last] = newest[MEMORY - 1]!;
      return values;
    }
    known = { items, values: await calculate(items, indicator) };
    return known.values;
  };
}
