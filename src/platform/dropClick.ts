/** Keeps the finger that is dragging something from pressing what it lets go over. Phones see to it by themselves. */
export const dropClick = (): void => {};
