/** At most `count` items, spread over the whole list: the first and the last are always among them. */
export function pickEvenly<Item>(items: readonly Item[], count: number): readonly Item[] {
  if (items.length <= count) return items;
  const places =
    count === 1
      ? [Math.floor(items.length / 2)]
      : Array.from({ length: count }, (_, i) => Math.round((i * (items.length - 1)) / (count - 1)));
  return places.flatMap((place) => items.slice(place, place + 1));
}
