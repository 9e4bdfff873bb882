/*
 * Draws groceries as SVG strings in a 100 × 100 box, where the order of the `+` terms decides what
 * covers what. Small foods are drawn once around 0, 0 and multiplied by `three` or `pile`; larger
 * ones are drawn in place or moved to the middle by `repeat`. Entries with a `colour` parameter
 * take a hex colour and fall back to their default; the others ignore it.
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
 * Already in its place in the box, with x from 18 to 82 and y from 10 to 90, so it is used without
 * `repeat`.
 */
const EGG = 'M50 10C70 10 82 44 82 60 82 100 18 100 18 60 18 44 30 10 50 10Z';

/**
 * `area` goes on to `scatter` as count, x, y, rx and ry, where ry equals rx if left out. With size
 * 1.8 and the area 9, 0, 0, 20 this gives nine flat ovals within 20 of the point 0, 0.
 */
const specks = (colour: string, size: number, ...area: Parameters<typeof scatter>) =>
  repeat(oval(0, 0, size, size * 0.65, colour), ...scatter(...area));

/**
 * A part may reach about 30 from its middle, as the copies at x 30 and x 68 would otherwise leave
 * the box. The lower two are drawn last and lie in front.
 */
const three = (part: string) => repeat(part, [50, 34, 8], [30, 62, -20], [68, 66, 24]);

export const groceries: Record<string, Drawing> = {
  almonds: () =>
    three(
      solid('M0-25C20-8 20 22 0 22S-20-8 0-25Z', '#bd7a42') +
        stroke('M0-16V16M-6-8V12M6-8V12', '#8f5528', 1, 0.6),
    ),
  cashews: () =>
    three(solid('M-20-12C-10-20-8-4 0-4S10-20 20-12C32 0 16 17 0 17S-32 0-20-12Z', '#efcb92')),
  'cheese-bread': () =>
    oval(50, 56, 38, 34, '#f7cf74') +
    stroke('M36 36l9-3M58 32l8 6M48 48l7 2M68 52l4 5M28 54l4-4', '#e29a34', 6, 0.55),
  'cheese-round': (colour = '#fbf5e2') =>
    solid('M10 42H90V62C90 88 10 88 10 62Z', shade(colour, -0.06)) +
    oval(50, 42, 40, 19, colour) +
    solid('M50 42 76 57V77L50 62 34 80V59Z', '#f7e3a6'),
  // Six 20 × 20 squares sit on centres 26 apart, so 6 units of the darker bar show between them as
  // grooves. The outer `repeat` turns bar and squares together.
  chocolate: (colour = '#7a4a30') =>
    repeat(
      solid('M-27-40H27V40H-27Z', shade(colour, -0.14)) +
        repeat(
          solid('M-10-10H10V10H-10Z', colour),
          [-13, -26],
          [13, -26],
          [-13, 0],
          [13, 0],
          [-13, 26],
          [13, 26],
        ),
      [50, 50, 24],
    ),
  ciabatta: () =>
    solid('M6 62C4 40 50 22 82 26 98 30 98 56 88 62 60 76 10 90 6 62Z', '#dc9f55') +
    stroke('M24 54Q48 38 78 38M36 62Q58 52 80 50', '#fdf3dc', 6, 0.6),
  concha: () =>
    oval(50, 60, 42, 26, '#dfa156') +
    solid('M10 58C10 12 90 12 90 58 76 78 24 78 10 58Z', '#fbedd0') +
    stroke(
      'M50 72V25M50 72Q26 54 30 30M50 72Q74 54 70 30M50 72Q20 64 15 44M50 72Q80 64 85 44',
      '#dfa156',
      2.4,
    ),
  coxinha: () =>
    solid('M50 8C58 30 82 44 82 66 82 100 18 100 18 66 18 44 42 30 50 8Z', '#e59a36') +
    specks('#b96e1c', 1.3, 36, 50, 64, 26, 23),
  // The specks belong to the repeated part, so they turn with their cracker and both show the same
  // pattern.
  crackers: () =>
    repeat(
      solid('M-25-27H25L27-25V25L25 27H-25L-27 25V-25Z', '#efc478') +
        specks('#b9823a', 1.8, 9, 0, 0, 20),
      [60, 42, 16],
      [40, 58, -10],
    ),
  crisps: () =>
    three(
      solid('M-26 4C-22-24 14-24 26-6 26 20-10 26-26 4Z', '#f8d261') +
        stroke('M-18 4Q0 10 19-4', '#dfa832', 1.6),
    ),
  'flat-dough': () =>
    repeat(
      oval(0, 0, 44, 27, '#e8c48a') +
        oval(0, -1, 39, 22, '#fae9c4') +
        specks('#dcae6a', 2.2, 12, 0, 0, 32, 17),
      [50, 60],
      [50, 48],
    ),
  'french-roll': () =>
    repeat(
      oval(0, 0, 44, 28, '#e5a04a') + solid('M-34 0Q0-22 34-4 0 8-34 0Z', '#fce6b8'),
      [50, 54, -20],
    ),
  gnocchi: () =>
    pile(
      oval(0, 0, 16, 12, '#f8dd9a') +
        stroke('M-7-8q3 8 0 16M0-10q3 10 0 20M7-8q3 8 0 16', '#dcb462', 1.4),
    ),
  hazelnuts: () =>
    three(
      solid('M0-22C28-12 24 20 0 20S-28-12 0-22Z', '#a8622f') +
        oval(0, 13, 14, 7, '#e3bd88') +
        highlight('M8-11q6 4 7 10', 2),
    ),
  // Built from the bottom up: the layers at y 66 come first, then those at 54, and the top sheet
  // last, since each overlaps the one below.
  lasagne: () =>
    repeat(
      stroke('M-36 8 8 16 38 0', '#c93d24', 9) + stroke('M-37 1 8 9 39-7', '#f8dc92', 5),
      [50, 66],
      [50, 54],
    ) +
    solid('M11 46 44 24 91 38 58 56Z', '#f7c34e') +
    specks('#d9702a', 3.5, 7, 51, 40, 22, 8),
  meatballs: () => three(ball(0, 0, 21, '#94502e') + specks('#6b3419', 1.8, 12, 0, 0, 16)),
  nachos: () => three(solid('M0-24 25 19H-25Z', '#f7bb3c') + specks('#cf7a1e', 1.2, 10, 0, 5, 11)),
  nuggets: () =>
    three(
      solid('M-22-6C-20-22 0-14 12-18 28-16 26 12 12 16-4 20-26 14-22-6Z', '#e8a23e') +
        specks('#b96e1c', 1.2, 14, 0, 0, 17, 11),
    ),
  penne: () =>
    pile(solid('M-20 7-12-7H20L12 7Z', '#f5c85a') + stroke('M-12-3H15M-15 3H12', '#d9a232', 1)),
  // The stick starts at y 20 and the body ends at 22, so the body has to come second to hide the
  // upper end of the stick.
  popsicle: (colour = '#f4677e') =>
    repeat(
      stroke('M0 20V44', '#e3bd88', 9) +
        solid('M-21 22V-24C-21-52 21-52 21-24V22Z', colour) +
        highlight('M10-26V8', 4),
      [50, 50, 18],
    ),
  'quail-egg': () => solid(EGG, '#f0e4cc') + specks('#6b4a30', 4.5, 13, 50, 56, 25, 31),
  ravioli: () => three(solid('M-21-21H21V21H-21Z', '#efc668') + ball(0, 0, 14, '#fadf96')),
  'white-egg': () => solid(EGG, '#f9f5ee'),
};
