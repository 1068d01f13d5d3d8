/**
 * Phones run the app in an engine that lacks some of what Node and browsers have. Tests and journeys
 * do without it too, or nobody would notice its use. A page runs this by itself, so it may need
 * nothing around it.
 */
export function leaveOutWhatPhonesLack(): void {
  const iterator = Object.getPrototypeOf(Object.getPrototypeOf([][Symbol.iterator]()));
  const lacking: [owner: object, names: string[]][] = [
    [Array, ['fromAsync']],
    [Array.prototype, ['toSorted']],
    [Object.getPrototypeOf(Uint8Array.prototype), ['toReversed', 'toSorted', 'with']],
    [Object, ['groupBy']],
    [Map, ['groupBy']],
    [globalThis, ['FinalizationRegistry', 'Iterator']],
    [iterator, Object.getOwnPropertyNames(iterator)],
    [
      Intl,
      ['DisplayNames', 'ListFormat', 'Locale', 'PluralRules', 'RelativeTimeFormat', 'Segmenter'],
    ],
  ];
  for (const [owner, names] of lacking) {
    for (const name of names) Reflect.deleteProperty(owner, name);
  }
}
