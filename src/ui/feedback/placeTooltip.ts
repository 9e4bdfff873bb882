import type { DimensionValue } from 'react-native';
import { WINDOW_HEIGHT, WINDOW_WIDTH } from '@/platform/constants';

/** An element's position and size in window coordinates. */
export interface Measures {
  x: number;
  y: number;
  width: number;
  height: number;
}

interface Bubble {
  width?: number;
  height?: DimensionValue;
  withPointer: boolean;
}

const SCREEN_MARGIN = 8;

/**
 * Puts the bubble on the side of the anchor where the screen has more room, centred on it as far as
 * the screen's edges allow, and the triangle between the two.
 */
export function placeTooltip(anchor: Measures, { width, height, withPointer }: Bubble) {
  const bubbleWidth = width ?? WINDOW_WIDTH / 2;
  const middle = anchor.x + anchor.width / 2;
  const rightmost = WINDOW_WIDTH - SCREEN_MARGIN - bubbleWidth;
  const left = Math.max(SCREEN_MARGIN, Math.min(middle - bubbleWidth / 2, rightmost));

  const pastMiddleLine = anchor.y + anchor.height / 2 > WINDOW_HEIGHT / 2;
  const bottom = anchor.y + anchor.height;
  const pointerAbove = withPointer ? 13 : 0;
  const pointerBelow = withPointer ? 6 : 0;
  const topAbove = typeof height === 'number' ? anchor.y - pointerAbove - height : anchor.y - 36;

  return {
    pastMiddleLine,
    tooltipStyle: { left, top: pastMiddleLine ? topAbove : bottom + pointerBelow },
    triangle: { left: middle - 7.5, top: pastMiddleLine ? anchor.y - 13 : bottom - 9 },
  };
}
