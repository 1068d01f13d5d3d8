/** Between the cards and the sides of the window. */
export const CARD_MARGIN = 12;

/** Milliseconds that a card of a carousel stays. */
export const TURNS_AFTER = 5000;
