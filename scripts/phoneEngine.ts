type Lacking = [owner: object, names: string[]][];

/**
 * Phones run the app in an engine that lacks some of what Node and browsers have. Tests and journeys
 * do without it too, or nobody would notice its use. A page runs this by itself, so it may need
 * nothing around it.
 */
export function leaveOutWhatPhonesLack(): void {
  const iterator = Object.getPrototypeOf(Object.getPrototypeOf([][Symbol.iterator]()));
  const lacking: Lacking = [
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

/**
 * Web pages in the app run in the phone's web view, which can be as old as Chrome 74. In journeys they
 * stand in frames.
 */
export function leaveOutWhatOldWebViewsLack(): void {
  if (window === window.top) return;
  const lacking: Lacking = [
    [Array.prototype, ['at', 'findLast', 'findLastIndex', 'toReversed', 'toSpliced', 'with']],
    [String.prototype, ['at', 'replaceAll']],
    [Object, ['hasOwn']],
    [Promise, ['allSettled', 'any', 'try', 'withResolvers']],
    [Element.prototype, ['replaceChildren']],
    [CanvasRenderingContext2D.prototype, ['reset', 'roundRect']],
    [ResizeObserverEntry.prototype, ['contentBoxSize', 'devicePixelContentBoxSize']],
    [window, ['AggregateError', 'WeakRef', 'structuredClone']],
  ];
  for (const [owner, names] of lacking) {
    for (const name of names) Reflect.deleteProperty(owner, name);
  }
}
