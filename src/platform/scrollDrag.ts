/** The props in which a scroll view tells that a finger begins to move it, and that it lets go. */
export const DRAG_BEGINS = 'onScrollBeginDrag';
export const DRAG_ENDS = 'onScrollEndDrag';

/** For a scroll view that hides the keyboard when it is dragged. */
export const DRAG_ENDS_TYPING = { keyboardDismissMode: 'on-drag' } as const;
