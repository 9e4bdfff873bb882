import { WINDOW_WIDTH } from '@/platform/constants';
import { vp } from '../theme/vp';

export const LARGE_BANNER_WIDTH = WINDOW_WIDTH - 44;
export const LARGE_BANNER_ASPECT_RATIO = 37 / 28;
export const LARGE_BANNER_HEIGHT = LARGE_BANNER_WIDTH / LARGE_BANNER_ASPECT_RATIO;
export const SMALL_BANNER_HEIGHT = vp(137);
export const NARROW_BANNER_HEIGHT = vp(80);
