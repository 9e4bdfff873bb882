/*
 * Builds small country flags as SVG from rectangles and a few paths placed by hand. The inner
 * markup of each flag is composed once, when the module loads; `drawFlag` looks it up by country
 * code and wraps it in a complete picture.
 */
import { picture } from './draw.ts';

/**
 * The flags below have their coordinates written out for 60 × 42, so a change of these two sizes
 * alone would crop or pad them.
 */
const WIDTH = 60;
const HEIGHT = 42;

type Stripe = [colour: string, x: number, y: number, width: number, height: number];

/**
 * Later rectangles cover earlier ones: in `cl` the blue square lies on the white half.
 */
const stripes = (...rows: Stripe[]) =>
  rows
    .map(
      ([colour, x, y, width, height]) =>
        `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${colour}"/>`,
    )
    .join('');

const star = 'M0-7 1.7-2.3H6.7L2.6.6 4.1 5.6 0 2.6-4.1 5.6-2.6.6-6.7-2.3H-1.7Z';

const flags: Record<string, string> = {
  br: [
    stripes(['#009c3b', 0, 0, 60, 42]),
    '<path d="M30 5 55 21 30 37 5 21Z" fill="#ffdf00"/><circle cx="30" cy="21" r="8.5" fill="#002776"/>',
    '<path d="M22 18.6q9-2 16.2 4.4" fill="none" stroke="#fff" stroke-width="1.8"/>',
  ].join(''),
  cl: [
    stripes(['#fff', 0, 0, 60, 21], ['#d52b1e', 0, 21, 60, 21], ['#0039a6', 0, 0, 21, 21]),
    `<path transform="translate(10.5 11)" d="${star}" fill="#fff"/>`,
  ].join(''),
  co: stripes(
    ['#fcd116', 0, 0, 60, 21],
    ['#003893', 0, 21, 60, 10.5],
    ['#ce1126', 0, 31.5, 60, 10.5],
  ),
  mx: [
    stripes(['#006847', 0, 0, 20, 42], ['#fff', 20, 0, 20, 42], ['#ce1126', 40, 0, 20, 42]),
    '<path d="M25.5 22a5 5 0 0 0 9 0" fill="none" stroke="#3f8f3a" stroke-width="1.6"/>',
    '<path d="M27 18q3-5 6.5-1.5l-1 5.5h-4.5Z" fill="#8a5a2b"/>',
  ].join(''),
  pe: stripes(['#d91023', 0, 0, 20, 42], ['#fff', 20, 0, 20, 42], ['#d91023', 40, 0, 20, 42]),
};

export function drawFlag(isoCode: string): string | undefined {
  // `hasOwn` keeps inherited names such as `constructor` from counting as flags. Keys are lower
  // case, so `BR` gives undefined.
  const flag = Object.hasOwn(flags, isoCode) ? flags[isoCode] : undefined;
  return flag && picture(WIDTH, HEIGHT, '', flag);
}
