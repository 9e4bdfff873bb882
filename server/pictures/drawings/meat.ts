/*
 * Draws meat and fish as SVG strings in a 100 × 100 box, with bodies first and fat lines, marbling
 * and highlights on top. Picanha and strip steak get their rim of fat from a FAT shape under a
 * slightly smaller BEEF one. Entries with a `colour` parameter can be tinted by a hex colour, and
 * some derive their darker parts from it with `shade`.
 */
import { shade } from '../colour.ts';
import { type Drawing, ball, highlight, oval, repeat, scatter, solid, stroke } from './shapes.ts';

/**
 * Colours the medallion, picanha and strip steak, and the ribs when no colour is given.
 */
const BEEF = '#cf3540';
/**
 * Also serves as bone, in the ribs and at the leg of the whole chicken.
 */
const FAT = '#fdeedd';
/**
 * For the breast and the wing; the whole chicken has a default colour of its own.
 */
const POULTRY = '#f7bba2';

/**
 * Partly transparent, so the meat tints the lines; it has to follow the shape it lies on.
 */
const marbling = (path: string) => stroke(path, FAT, 1.3, 0.6);

/**
 * Each copy moves 14 right and 10 down and covers part of the one before. A slice may reach 33 to
 * the sides, as in ham: 36 - 33 = 3 and 64 + 33 = 97 are still in the box.
 */
const slices = (slice: string) => repeat(slice, [36, 42], [50, 52], [64, 62]);

export const meat: Record<string, Drawing> = {
  'chicken-breast': () =>
    solid('M14 50C10 18 52 12 68 36 78 52 88 66 92 82 60 86 18 82 14 50Z', POULTRY) +
    stroke('M30 36Q56 50 80 76', '#fde3d4', 2) +
    highlight('M46 28q10 3 15 11'),
  'chicken-wing': () =>
    solid('M62 22C76 16 90 40 94 62 82 56 72 44 62 36Z', shade(POULTRY, -0.05)) +
    solid('M28 62C22 40 52 14 68 22 80 34 56 66 28 62Z', POULTRY) +
    solid('M14 36C26 28 34 44 44 56 58 76 40 90 26 80 14 70 16 52 14 36Z', POULTRY),
  fillet: (colour = '#f8ddd0') =>
    solid('M6 58C14 24 60 24 95 44 70 70 30 88 6 58Z', colour) +
    stroke(
      'M10 57 90 45M30 40l-6 15 10 14M46 36l-6 16 10 14M62 37l-6 13 8 10',
      shade(colour, -0.14),
      1.5,
    ),
  'flank-steak': () =>
    solid('M6 48Q40 22 90 28 98 48 92 64 50 68 16 82 4 68 6 48Z', '#b92d3a') +
    marbling('M18 48l8 24M30 42l8 26M42 38l8 26M54 35l8 27M66 34l7 26M78 34l6 25'),
  // The darker oval is 2 units larger on all sides than the one above it, which leaves a thin
  // rind.
  ham: (colour = '#f49c9c') =>
    slices(
      oval(0, 0, 33, 27, shade(colour, -0.22)) +
        oval(0, 0, 31, 25, colour) +
        marbling('M-16-6q8-8 16-2t16-2M-10 10q10-5 20 0'),
    ),
  loin: () =>
    solid('M24 36 76 26C98 26 98 66 78 68L26 80Z', '#f2a29a') +
    stroke('M44 32q12 20 2 43M60 29q12 20 2 42M76 27q11 18 2 40', FAT) +
    oval(25, 58, 18, 22, FAT) +
    oval(25, 59, 15, 18, '#ee8f8c'),
  // The side spans x from 16 to 84, and the top oval matches it with 50 ± 34. Drawn after the
  // side, it hides the straight upper edge.
  medallion: () =>
    solid('M16 42H84V62C84 90 16 90 16 62Z', shade(BEEF, -0.2)) +
    stroke('M16 54C20 78 80 78 84 54', FAT) +
    oval(50, 42, 34, 22, BEEF) +
    marbling('M32 40q8-8 16-4M52 48q10 0 16-8'),
  // Each strand is a dark stroke 6 wide under a lighter one 3.6 wide, which gives it an edge.
  // `scatter` lists the outer positions first, so the strands in the middle end up on top.
  mince: () =>
    oval(50, 56, 42, 29, '#a52733') +
    repeat(
      stroke('M-9 0q4-6 9 0t9 0', '#b52c38', 6) + stroke('M-9-1q4-6 9 0t9 0', '#ea646b', 3.6),
      ...scatter(60, 50, 54, 38, 26),
    ),
  picanha: () =>
    solid('M6 68C8 16 76 10 95 66 70 80 30 82 6 68Z', FAT) +
    solid('M10 69C18 30 70 24 91 67 68 82 32 84 10 69Z', BEEF) +
    marbling('M30 62q6-10 16-12M52 66q8-4 10-14M70 66l4-6'),
  // The bones run to about 30 above and below the middle, further than the meat drawn over them,
  // so their ends stick out.
  ribs: (colour = BEEF) =>
    repeat(
      stroke('M-28-30V30M-10-33V30M9-33V30M27-30V30', FAT, 8) +
        solid('M-42-18Q0-30 42-18 46 2 42 22 0 16-42 22-46 2-42-18Z', colour) +
        marbling('M-19-21V17M0-23V16M18-21V17'),
      [50, 54, -10],
    ),
  salami: () =>
    slices(
      ball(0, 0, 27, '#ecd5c4') +
        ball(0, 0, 25, '#b8323c') +
        repeat(oval(0, 0, 2.2, 1.5, FAT), ...scatter(22, 0, 0, 22)),
    ),
  salmon: () =>
    solid('M8 52 84 56 92 38V54L84 74 8 68Z', '#e8683a') +
    solid('M8 52Q20 26 40 26L92 38 84 58Z', '#ff8a55') +
    stroke(
      'M40 28Q28 38 24 52M54 31Q44 40 40 53M68 34Q58 42 55 54M81 37Q73 44 70 55',
      '#ffe0c8',
      2,
    ) +
    stroke('M8 69 84 75', '#98a2ad', 3),
  sausages: (colour = '#d9705f') =>
    repeat(
      solid('M-36-12Q0 0 36-12C50-14 50 6 38 9 0 20 0 20-38 9-50 6-50-14-36-12Z', colour) +
        highlight('M-26-3Q0 4 26-3', 2.4),
      [50, 30, -8],
      [50, 50, -8],
      [50, 70, -8],
    ),
  'strip-steak': () =>
    solid('M8 52C6 26 44 28 78 22 100 22 98 58 82 66 50 76 12 90 8 52Z', FAT) +
    solid('M10 56C12 34 46 37 78 30 96 30 94 60 81 68 50 78 12 90 10 56Z', BEEF) +
    marbling('M24 56l12-8 8 8M52 46l10 6 14-10M40 68l16-8 12 2'),
  'whole-chicken': (colour = '#f8cba6') =>
    oval(44, 56, 38, 27, colour) +
    stroke('M70 56 88 38', FAT, 6) +
    ball(87, 34, 4.5, FAT) +
    ball(92, 39, 4.5, FAT) +
    solid('M78 46C76 70 62 84 48 78 34 68 50 48 78 46Z', shade(colour, -0.07)) +
    solid('M16 58Q30 50 36 64 30 78 16 70Z', shade(colour, -0.07)) +
    highlight('M32 38q12-5 24-1'),
};
