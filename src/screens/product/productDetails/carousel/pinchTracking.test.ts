import { expect, test } from 'vitest';
import { trackPinch } from './pinchTracking';

const at = (focalX: number, numberOfPointers = 2, scale = 2) => ({
  scale,
  focalX,
  focalY: 2 * focalX,
  numberOfPointers,
});

test('the zoom stays between 1 and 5', () => {
  const zooms = [0.5, 3, 8].map((scale) => trackPinch(undefined, at(0, 2, scale)).scale);
  expect(zooms).toEqual([1, 3, 5]);
});

test('the image follows the fingers, and does not jump when one of three lifts', () => {
  const moved = trackPinch(trackPinch(undefined, at(100, 3)), at(110, 3));
  const lifted = trackPinch(moved, at(40));
  expect(lifted).toMatchObject({ translationX: 10, translationY: 20 });
  expect(trackPinch(lifted, at(45))).toMatchObject({ translationX: 15, translationY: 30 });
});
