/*
 * Draws fruit as SVG strings in a 100 × 100 box, joining parts from back to front: a later term of
 * a `+` chain covers the earlier ones. Shared parts are built once around 0, 0 and put in place by
 * `repeat`, whose numbers are x, y, degrees and scale. The entries are functions, so a whole fruit
 * is composed when it is called.
 */
import { shade } from '../colour.ts';
import { type Drawing, ball, highlight, oval, repeat, scatter, solid, stroke } from './shapes.ts';

/**
 * The base is at 0, 0 and the tip to the right, so the degrees given to `repeat` turn it about its
 * stalk.
 */
const leaf = solid('M0 0Q6-14 24-11 18 4 0 0Z', '#5bb04a');

const banana =
  solid('M0 0C10 34-10 60-52 62-58 66-54 70-48 72 0 82 28 42 7-1Z', '#fbd236') +
  stroke('M4 4C17 40-4 68-50 68', '#e3a91c', 1.4, 0.7) +
  ball(-53, 67, 2.6, '#6b4a23');

/**
 * Returns a function, not a string, so it can stand in the record as it is. The darker body fills
 * the gaps between the 24 balls.
 */
const berry =
  (colour: string): Drawing =>
  () =>
    repeat(leaf, [50, 22], [50, 22, -125]) +
    solid('M22 44Q22 20 50 20T78 44Q76 84 50 90 24 84 22 44Z', shade(colour, -0.25)) +
    repeat(ball(0, 0, 8.5, colour), ...scatter(24, 50, 53, 25, 32));

/** A whole fruit with a cut half in front of it. */
const halved = (skin: string, pith: string, flesh: string, inside: string) =>
  repeat(leaf, [62, 16]) +
  ball(62, 44, 30, skin) +
  ball(38, 62, 31, skin) +
  ball(38, 62, 28, pith) +
  ball(38, 62, 24, flesh) +
  inside;

/**
 * `size` is the half width of one seed and `radius` that of the area around 38, 62, the centre of
 * the cut half. Keep `radius` below 24, where the flesh ends.
 */
const seeds = (colour: string, size: number, radius: number) =>
  repeat(oval(0, 0, size, size * 0.7, colour), ...scatter(20, 38, 62, radius));

/**
 * Serves as the fruit at the back, the skin of the cut half and, at scale 0.92, its flesh.
 */
const papaya = 'M0-44C14-44 15-26 21-8 32 24 20 44 0 44S-32 24-21-8C-15-26-14-44 0-44Z';

export const fruit: Record<string, Drawing> = {
  acai: () =>
    stroke('M50 6V30', '#8a6a3a', 3) +
    repeat(leaf, [50, 18], [50, 18, -125]) +
    repeat(ball(0, 0, 12, '#4b2460'), ...scatter(11, 50, 58, 30, 26)),
  bananas: () =>
    repeat(banana, [66, 16, 22, 0.86], [68, 15, 4, 0.94], [70, 14, -15, 0.9]) +
    stroke('M70 17 69 7', '#7d8f35', 9),
  blackberry: berry('#3f2a55'),
  grapefruit: () =>
    halved(
      '#fba042',
      '#fff0d8',
      '#f4604f',
      stroke('M14 62H62M38 38V86M21 45 55 79M55 45 21 79', '#fff0d8', 1.6),
    ),
  guava: () => halved('#a3cc4a', '#f5f3c4', '#f7747e', seeds('#ffe9c2', 1.7, 16)),
  // Blends three colours, which `solid` cannot do with its one, hence the gradient of its own.
  mango: () =>
    '<linearGradient id="ripe" x1="1" y1="0" x2="0" y2="1"><stop stop-color="#e8432f"/><stop offset=".5" stop-color="#ffab24"/><stop offset="1" stop-color="#a9c93c"/></linearGradient>' +
    '<path d="M60 18C88 18 96 50 76 72 60 90 30 95 15 85 6 78 16 68 20 54 26 32 38 18 60 18Z" fill="url(#ripe)"/>' +
    stroke('M66 20 69 10', '#7a5230', 3.5) +
    repeat(leaf, [68, 14, -160, 1.3]) +
    highlight('M76 32q7 8 6 18'),
  papaya: () =>
    repeat(solid(papaya, '#f2b32c') + stroke('M0-42Q16 0 8 40', '#a9b83a', 5, 0.5), [66, 48, 22]) +
    repeat(
      solid(papaya, '#a9c23c') +
        repeat(solid(papaya, '#ff7f35'), [0, 0, 0, 0.92]) +
        oval(0, 10, 11, 22, '#e55a1e') +
        repeat(ball(0, 0, 2.3, '#33241f'), ...scatter(30, 0, 10, 8, 19)),
      [36, 52, -14],
    ),
  'passion-fruit': () => halved('#f2c230', '#fff6dc', '#fba71b', seeds('#3b2a1c', 2.4, 20)),
  raspberry: berry('#e8345f'),
  'yellow-melon': () =>
    oval(50, 52, 44, 35, '#fbd22e') +
    stroke(
      'M8 52Q50 8 92 52M8 52Q50 36 92 52M8 52Q50 70 92 52M8 52Q50 98 92 52',
      '#dfa514',
      1.4,
      0.5,
    ) +
    stroke('M93 51l4-3', '#8a7a35', 4),
};
