import { createObservable, useObservable } from '@/core/observable';

/** The ids of the open sheets, lowest first. */
export const openSheets = createObservable<readonly string[]>([]);

/** Puts the sheet on top of the others until it is taken away again. */
export function addOpenSheet(id: string): () => void {
  openSheets.set([...openSheets.get(), id]);
  return () => openSheets.set(openSheets.get().filter((open) => open !== id));
}

/** The sheet that lies above the others, if any is open. */
export const topSheet = (): string | undefined => openSheets.get().at(-1);

export const useOpenSheets = (): readonly string[] => useObservable(openSheets);
