import { WINDOW_WIDTH } from '@/platform/constants';

/** The screen width that all design sizes refer to. */
const DESIGN_WIDTH = 375;

/** Scales a size in design pixels to the screen. */
export function vp(size: number): number {
  return (size * WINDOW_WIDTH) / DESIGN_WIDTH;
}
