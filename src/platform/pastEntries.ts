/** Has the browser's own entries that are older lead to the start. Phones have none. */
export const closePastEntries = (): void => {};
