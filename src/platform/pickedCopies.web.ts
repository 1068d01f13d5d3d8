import type { PickedFile } from './filePicker';

/** A browser hands over the file itself. */
export const copyPicked = async (file: PickedFile): Promise<PickedFile> => file;

/** The browser forgets its copies with the page. */
export const removeCopy = (_uri: string): void => {};
export const removeAllCopies = (): void => {};
