import { WINDOW_WIDTH } from '../theme';

export const SLIDER_WIDTH = WINDOW_WIDTH;
export const EGG_ITEM_WIDTH = Math.round(WINDOW_WIDTH * 0.62);
export const TRANSLATE_VALUE = Math.round(WINDOW_WIDTH * 0.1);
