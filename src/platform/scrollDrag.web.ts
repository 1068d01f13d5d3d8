import { Keyboard } from 'react-native';

/** Browsers tell of touches alone. */
export const DRAG_BEGINS = 'onTouchStart';
export const DRAG_ENDS = 'onTouchEnd';

/** Their scroll views take each scroll event for a drag, also one that comes from a new height. */
export const DRAG_ENDS_TYPING = { onTouchMove: () => Keyboard.dismiss() };
