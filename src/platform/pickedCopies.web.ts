/** The browser forgets its copies with the page. */
export const removeCopy = (_uri: string): void => {};
export const removeAllCopies = (): void => {};
