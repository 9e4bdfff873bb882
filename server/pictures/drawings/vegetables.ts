/*
 * Draws vegetables and herbs as SVG strings in a 100 × 100 box. For herbs, `veined` turns an
 * outline into a leaf, `sprigs` sets five small copies of it on a stalk, and `bunch` repeats that
 * on five tied stems. Kale, rocket and spinach skip `sprigs` and give `bunch` one large leaf per
 * stem. Leaf outlines therefore start at 0, 0 and grow upwards to roughly y -52.
 */
import { shade } from '../colour.ts';
import {
  type Drawing,
  ball,
  highlight,
  oval,
  pile,
  repeat,
  scatter,
  solid,
  stroke,
} from './shapes.ts';

/**
 * Small enough for `pile`; the vine tomato is the same part at scale 2.6, which makes it 32 × 2.6
 * = 83 wide.
 */
const tomato =
  oval(0, 2, 16, 14.5, '#ee3b26') +
  solid('M0-14 9-14 4-10 8-5 0-8-8-5-4-10-9-14Z', '#4c9c3a') +
  stroke('M0-12V-17', '#3f8731', 2) +
  highlight('M9-3q3 3 2 7', 1.8);

/** A tied bunch of five stems, each ending in `leaf`, which grows upwards from 0, 0. */
function bunch(leaf: string): string {
  // The leaf starts at y -12, below the stem's end at -18, so it covers that end. On the upright
  // stem a leaf 52 high ends at 72 - 12 - 52 = 8, just inside the box.
  const stem = stroke('M0 22V-18', '#8cc65a', 2.6) + repeat(leaf, [0, -12]);
  // The outer stems come first, so the upright one lies in front.
  const stems = repeat(
    stem,
    [50, 72, -36, 0.9],
    [50, 72, 36, 0.9],
    [50, 72, -17],
    [50, 72, 17],
    [50, 72],
  );
  // The tie goes over all stems, next to the point 50, 72 about which they are turned.
  return stems + stroke('M46 73h8', '#c99a5b', 5);
}

/**
 * The veins are fixed: they rise to y -42 and reach 7 to either side, so an outline has to be
 * larger than that.
 */
const veined = (outline: string, colour: string) =>
  solid(outline, colour) +
  stroke('M0 0V-42M0-14l-7-8M0-14l7-8M0-26l-6-7M0-26l6-7', shade(colour, 0.45), 1.2);

const ROUND_LEAF = 'M0 0C-22-10-17-42 0-52 17-42 22-10 0 0Z';

/**
 * The top leaf ends at -32 - 52 × 0.42 = -54, so a sprig is about as tall as a single leaf and
 * fits `bunch` in the same way.
 */
function sprigs(outline: string, colour: string): string {
  const leaf = veined(outline, colour);
  const pairs = repeat(
    leaf,
    [0, -8, -60, 0.36],
    [0, -8, 60, 0.36],
    [0, -26, -50, 0.36],
    [0, -26, 50, 0.36],
  );
  return bunch(stroke('M0 0V-34', '#8cc65a') + pairs + repeat(leaf, [0, -32, 0, 0.42]));
}

export const vegetables: Record<string, Drawing> = {
  basil: () => sprigs(ROUND_LEAF, '#3fa044'),
  // The leaves come first so that the root hides their stalks: the middle one ends at 32 + 16 ×
  // 0.6 = 41.6, below the root's top at 38.
  beetroot: () =>
    repeat(
      stroke('M0 16V-4', '#b3245a', 4) + veined(ROUND_LEAF, '#4a9a45'),
      [42, 32, -35, 0.6],
      [58, 32, 35, 0.6],
      [50, 32, 0, 0.6],
    ) +
    solid('M50 38C86 38 84 76 57 86L49 99 44 86C16 76 14 38 50 38Z', '#8f1d4a') +
    highlight('M64 50q7 5 7 13'),
  'button-mushroom': () =>
    solid('M38 50H62L66 84Q50 94 34 84Z', '#ecdfc8') +
    solid('M10 52C10 6 90 6 90 52 90 68 10 68 10 52Z', '#f7efe0'),
  cassava: () =>
    repeat(
      solid('M-32-12Q10-15 44 0 10 15-32 12Z', '#94603a') + oval(-32, 0, 7, 12, '#fffaec'),
      [52, 38, -24],
      [52, 66, -10],
    ),
  // Two leaves go behind the head and two in front. The darker ball fills the gaps between the 22
  // florets.
  cauliflower: () =>
    repeat(veined(ROUND_LEAF, '#4c9f48'), [44, 82, -42, 1.1], [56, 82, 42, 1.1]) +
    ball(50, 47, 31, '#e6d6ac') +
    repeat(ball(0, 0, 10, '#fdf5dc'), ...scatter(22, 50, 45, 28, 25)) +
    repeat(veined(ROUND_LEAF, '#6dba52'), [50, 90, -58, 0.85], [50, 90, 58, 0.85]),
  'cherry-tomatoes': () => pile(tomato),
  courgette: () =>
    repeat(
      stroke('M42 0h8', '#8a9c4a', 8) +
        solid('M-38-14 34-10C48-10 48 10 34 10L-38 14C-56 14-56-14-38-14Z', '#4f9a3c') +
        stroke('M-42-7 36-5M-46 0H40M-42 7 36 5', '#c4e08a', 1.6, 0.7),
      [50, 52, -38],
    ),
  kale: () =>
    bunch(
      veined(
        'M0 0C-14 0-22-10-17-18-25-26-20-36-14-38-14-56 14-56 14-38 20-36 25-26 17-18 22-10 14 0 0 0Z',
        '#33805a',
      ),
    ),
  mint: () =>
    sprigs(
      'M0 0-14-8-13-14-19-20-14-26-16-34-9-38-8-46 0-54 8-46 9-38 16-34 14-26 19-20 13-14 14-8Z',
      '#5cbf62',
    ),
  parsley: (colour = '#3c9440') =>
    sprigs(
      'M0 0-20-12-13-18-26-32-12-32-12-46-5-42 0-56 5-42 12-46 12-32 26-32 13-18 20-12Z',
      colour,
    ),
  // The middle lobe comes after the side lobes to cover their inner edges. The left one is darker
  // because `solid` lights shapes from the right.
  pepper: (colour = '#44a336') =>
    solid('M34 24C8 20 10 56 20 78 26 94 42 90 46 80Z', shade(colour, -0.08)) +
    solid('M66 24C92 20 90 56 80 78 74 94 58 90 54 80Z', colour) +
    solid('M50 25C24 20 28 58 35 80 40 97 60 97 65 80 72 58 76 20 50 25Z', colour) +
    oval(50, 25, 12, 5, '#3d8a2f') +
    stroke('M50 24Q49 11 59 8', '#58a63c', 7) +
    highlight('M59 37q4 9 2 20'),
  'red-onion': () =>
    solid('M46 8H55C55 26 86 30 86 58 86 98 14 98 14 58 14 30 46 26 46 8Z', '#973064') +
    stroke('M49 16C40 40 14 60 42 87M52 16C60 40 86 60 58 87M50 16V88', '#e3a3c4', 1.3, 0.55) +
    stroke('M45 89l-2 5M50 89v6M55 89l2 5', '#d9bf94'),
  rocket: () =>
    bunch(
      veined(
        'M0 0Q-14-4-12-12L-4-13Q-16-20-13-27L-4-26Q-15-40 0-54 15-40 4-26L13-27Q16-20 4-13L12-12Q14-4 0 0Z',
        '#55a63c',
      ),
    ),
  spinach: () => bunch(veined(ROUND_LEAF, '#348c3c')),
  // The same path is stroked 6 wide and then 4 wide, which leaves an edge of 1 on either side.
  sprouts: () =>
    repeat(
      stroke('M-20 8Q0-12 18-4', '#d9cfae', 6) +
        stroke('M-20 8Q0-12 18-4', '#fcf8e8', 4) +
        oval(19, -4, 5, 3.5, '#e6d555'),
      ...scatter(16, 50, 56, 28, 24),
    ),
  'vine-tomato': () => repeat(tomato, [50, 52, 0, 2.6]),
};
