import { useSyncExternalStore } from 'react';

/** The ids of the open sheets, lowest first. */
let openSheets: readonly string[] = [];
const listeners = new Set<() => void>();

function setOpenSheets(next: readonly string[]) {
  openSheets = next;
  listeners.forEach((listener) => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Puts the sheet on top of the others until it is taken away again. */
export function addOpenSheet(id: string): () => void {
  setOpenSheets([...openSheets, id]);
  return () => setOpenSheets(openSheets.filter((open) => open !== id));
}

export const useOpenSheets = (): readonly string[] =>
  useSyncExternalStore(subscribe, () => openSheets);
