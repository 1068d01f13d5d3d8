/** Keeps a formula or a telephone number in its order among texts from right to left. */
export const leftToRight = (text: string): string => `\u200E${text}\u200E`;
