/*
 * Makes an item 62% of the window's width: 400 gives 248.
 */
import { WINDOW_WIDTH } from '../theme';

export const EGG_ITEM_WIDTH = Math.round(WINDOW_WIDTH * 0.62);
