import { shade } from '../colour.ts';

/** SVG in a 100 × 100 box. Drawings that come in several colours take theirs as the argument. */
export type Drawing = (colour?: string) => string;

type Position = [x: number, y: number, degrees?: number, scale?: number];

/** A filled path, lit from the top right like the emoji set. */
export function solid(path: string, colour: string): string {
  const id = `lit${colour.slice(1)}`;
  const stops = [shade(colour, 0.3), colour, shade(colour, -0.16)]
    .map((stop, index) => `<stop offset="${index / 2}" stop-color="${stop}"/>`)
    .join('');
  const gradient = `<radialGradient id="${id}" cx=".66" cy=".26" r=".85">${stops}</radialGradient>`;
  return `${gradient}<path d="${path}" fill="url(#${id})"/>`;
}

export const oval = (x: number, y: number, rx: number, ry: number, colour: string) =>
  solid(`M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0Z`, colour);

export const ball = (x: number, y: number, radius: number, colour: string) =>
  oval(x, y, radius, radius, colour);

export const stroke = (path: string, colour: string, width = 2, opacity = 1) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" opacity="${opacity}" stroke-linecap="round" stroke-linejoin="round"/>`;

export const highlight = (path: string, width = 3) => stroke(path, '#fff', width, 0.45);

/** Copies of a part that is drawn around 0, 0. */
export const repeat = (part: string, ...positions: Position[]) =>
  positions
    .map(
      ([x, y, degrees = 0, scale = 1]) =>
        `<g transform="translate(${x} ${y}) rotate(${degrees}) scale(${scale})">${part}</g>`,
    )
    .join('');

const GOLDEN_ANGLE = 2.39996;

/** Positions spread evenly over an ellipse, from the outside in. */
export const scatter = (count: number, x: number, y: number, rx: number, ry = rx): Position[] =>
  Array.from({ length: count }, (_, index): Position => {
    const distance = Math.sqrt(index / count);
    const angle = index * GOLDEN_ANGLE;
    const at = (value: number) => Number(value.toFixed(1));
    return [
      at(x + rx * distance * Math.cos(angle)),
      at(y + ry * distance * Math.sin(angle)),
      index * 67,
    ];
  }).toReversed();

/** Six copies of a part of about 32 × 32, stacked as a pyramid. */
export const pile = (part: string) =>
  repeat(part, [50, 28, 10], [35, 50, -20], [65, 50, 25], [21, 73, 15], [79, 73, -15], [50, 75]);

export const cubes: Drawing = (colour = '#fbf6ea') =>
  pile(
    solid('M0-16 15-9 0-1-15-9Z', shade(colour, 0.25)) +
      solid('M-15-9 0-1V16L-15 8Z', shade(colour, -0.08)) +
      solid('M15-9 0-1V16L15 8Z', colour),
  );

export const rings: Drawing = (colour = '#f8ece2') => {
  const ring = 'M-19 0a19 17 0 1 0 38 0a19 17 0 1 0-38 0';
  const part = stroke(ring, shade(colour, -0.16), 14) + stroke(ring, colour, 11);
  return repeat(part, [50, 34], [30, 62], [70, 64]);
};

export const grains: Drawing = (colour = '#e2b877') =>
  repeat(oval(0, 0, 9, 7.5, colour), ...scatter(24, 50, 54, 38, 30));
