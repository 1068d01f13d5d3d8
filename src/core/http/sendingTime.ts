/** Milliseconds that so many bytes take on a slow line, which carries 4 KB a second. */
export const sendingTime = (bytes: number): number => bytes / 4;
