import { useSyncExternalStore } from 'react';

import type { RootState } from './types';

import { store } from './index';

/** Milliseconds between two looks: eyes cannot follow more, and each costs the phone power. */
const INTERVAL = 100;

const views = new Set<() => void>();
let lastLook = -Infinity;
let nextLook: ReturnType<typeof setTimeout> | undefined;

function look(): void {
  nextLook = undefined;
  lastLook = performance.now();
  for (const view of views) view();
}

store.subscribe(() => {
  if (nextLook || views.size === 0) return;
  const wait = lastLook + INTERVAL - performance.now();
  if (wait > 0) nextLook = setTimeout(look, wait);
  else look();
});

function subscribe(view: () => void): () => void {
  views.add(view);
  return () => void views.delete(view);
}

/**
 * Reads a figure that changes many times a second, such as a price or a profit, for showing it. The
 * selector must give the same value for the same state.
 */
export const useLiveSelector = <Value>(select: (state: RootState) => Value): Value =>
  useSyncExternalStore(subscribe, () => select(store.getState()));
