/** Browsers tell of touches alone. */
export const DRAG_BEGINS = 'onTouchStart';
export const DRAG_ENDS = 'onTouchEnd';
