/** How far a release carries on at its own speed, to choose the page to snap to. */
const GLIDE_SECONDS = 0.2;

/** The item that an unbounded page number shows. */
export function wrapIndex(page: number, count: number): number {
  'worklet';
  return ((page % count) + count) % count;
}

/** How many pages right (positive) or left of the middle an item is, the shorter way round. */
export function loopOffset(index: number, position: number, count: number): number {
  'worklet';
  return wrapIndex(index - position + count / 2, count) - count / 2;
}

/** The page to settle on after a release: one of the two pages around `position`. */
export function snapTarget(position: number, pagesPerSecond: number): number {
  'worklet';
  const projected = Math.round(position + pagesPerSecond * GLIDE_SECONDS);
  return Math.min(Math.ceil(position), Math.max(Math.floor(position), projected));
}
