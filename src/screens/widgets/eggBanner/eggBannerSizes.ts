import { vp } from '@/ui/theme';

export const EGG_BANNER_IMAGE_WIDTH = vp(286);
export const EGG_BANNER_IMAGE_HEIGHT = vp(188);
export const EGG_BANNER_SLIDER_WIDTH = EGG_BANNER_IMAGE_WIDTH * 0.9;
export const EGG_BANNER_SLIDER_HEIGHT = EGG_BANNER_IMAGE_HEIGHT * 1.05;
export const PARALLAX_FACTOR = 0.1;

export const CAROUSEL_CONFIG = {
  /** The horizontal distance after which a touch becomes a swipe. */
  activeOffsetX: 10,
  activeItemScale: 1,
  adjacentItemScale: 0.5,
  /** How much closer to the middle a neighbour stands than a whole page. */
  itemOffset: vp(32),
} as const;

/** The style of a frame that clips a campaign's picture to an egg. */
export const eggFrame = {
  width: EGG_BANNER_IMAGE_WIDTH,
  height: EGG_BANNER_IMAGE_HEIGHT,
  borderRadius: 120,
  overflow: 'hidden',
} as const;

/** The styles of the two shapes behind the picture. */
export const eggShell = {
  // The radius scales too, or the picture would stick out of the shell on a narrow phone.
  top: {
    width: vp(310),
    height: vp(196),
    borderTopLeftRadius: vp(120),
    borderTopRightRadius: vp(120),
  },
  // The overlap hides the seam where the shapes meet between two pixels.
  bottom: {
    flex: 1,
    width: vp(310),
    marginTop: -1,
    borderBottomLeftRadius: 32,
    borderBottomRightRadius: 32,
  },
} as const;
