import { WINDOW_WIDTH } from '@/platform/constants';

/** The width of the screen that every size in the app is drawn for. */
const DESIGN_WIDTH = 375;

/** Scales a size in design pixels to the screen. */
export function vp(size: number): number {
  return (size * WINDOW_WIDTH) / DESIGN_WIDTH;
}
