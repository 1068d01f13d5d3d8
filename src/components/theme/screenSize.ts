import { Dimensions, useWindowDimensions } from 'react-native';

/** The window when the app started; neither follows a later rotation. */
export const { width: SCREEN_WIDTH, height: SCREEN_HEIGHT } = Dimensions.get('window');

/** How far a phone set to large texts enlarges those of controls, whose size is fixed. */
export const CONTROL_TEXT_SCALE = 1.4;

/** The same for a line that is typed: larger letters would not stand whole in the box of a field. */
export const FIELD_TEXT_SCALE = 2;

/**
 * A length of the design, drawn for a window 375 wide (812 in landscape), in this window. What is drawn
 * anew when the window changes hands it over, from `useWindowDimensions`.
 */
export function scaleSize(size: number, { width, height } = Dimensions.get('window')): number {
  return Math.round((width / (height > width ? 375 : 812)) * size);
}

/** An amount of seven digits with the space beside it, and what a page and a card keep free at their sides. */
const AMOUNT = 96;
const SIDES = 48;

/** Whether so many amounts stand side by side in a card, none of them broken. */
export function useRoomFor(amounts: number): boolean {
  const { width, fontScale } = useWindowDimensions();
  return amounts * AMOUNT * fontScale + SIDES <= width;
}
