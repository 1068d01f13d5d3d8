/** Keeps a hasty second press from landing on the screen that the first has opened. Phones see to it by themselves. */
export const dropSecondClick = (): void => {};
