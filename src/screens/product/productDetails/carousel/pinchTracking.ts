export const MIN_SCALE = 1;
export const MAX_SCALE = 5;

/** One update of a pinch; the focal point is in the coordinates of the page. */
interface PinchSample {
  scale: number;
  focalX: number;
  focalY: number;
  numberOfPointers: number;
}

export interface Pinch extends PinchSample {
  /** How far the fingers have moved together since the pinch began. */
  translationX: number;
  translationY: number;
}

/** Continues a pinch, or begins one without `previous`. */
export function trackPinch(previous: Pinch | undefined, sample: PinchSample): Pinch {
  'worklet';
  const { focalX, focalY, numberOfPointers } = sample;
  // A finger that lands or lifts moves the focal point at once, and the image must not follow.
  const from = previous?.numberOfPointers === numberOfPointers ? previous : sample;
  return {
    scale: Math.min(MAX_SCALE, Math.max(MIN_SCALE, sample.scale)),
    focalX,
    focalY,
    numberOfPointers,
    translationX: (previous?.translationX ?? 0) + focalX - from.focalX,
    translationY: (previous?.translationY ?? 0) + focalY - from.focalY,
  };
}
