import { vp } from '../theme/vp';

export const LAYOUTS = { SMALL: 'small', HORIZONTAL: 'horizontal', BUNDLE: 'bundle' } as const;

export const HEIGHT_SMALL = vp(249);
export const SMALL_SIZE = { width: vp(109), height: HEIGHT_SMALL, minHeight: HEIGHT_SMALL };
export const HORIZONTAL_SIZE = { width: vp(343), height: vp(106) };
export const HORIZONTAL_SIZE_SMALL = { height: vp(75) };
export const BUNDLE_SIZE = { width: vp(328), height: vp(106) };

/** The size of a product card by its layout. */
export const LAYOUT_SIZES = {
  small: SMALL_SIZE,
  horizontal: HORIZONTAL_SIZE,
  horizontalSmall: HORIZONTAL_SIZE_SMALL,
  bundle: BUNDLE_SIZE,
};
