/*
 * Composes an SVG from a flat background, three translucent rings and a few emoji, and rasterizes
 * it with sharp into one WebP file.
 */
import sharp from 'sharp';
import { emoji } from '../../server/pictures/emoji.ts';

// Run by hand; its output is committed. A bell among groceries, for the permission sheet.

const OUTPUT = 'src/assets/images/requestPushPermission.webp';

const items: [name: string, x: number, y: number, size: number, degrees: number][] = [
  ['bell', 187, 165, 150, 14],
  ['avocado', 58, 92, 66, -16],
  ['strawberry', 312, 80, 58, 14],
  ['croissant', 56, 226, 70, 8],
  ['wrapped-gift', 318, 222, 70, -10],
  ['sparkles', 150, 52, 36, 0],
];

const rings = [178, 138, 98].map(
  (radius) => `<circle cx="187" cy="168" r="${radius}" fill="#fff" opacity="0.24"/>`,
);
/**
 * Transforms apply from right to left: the 32-unit drawing is centred on the origin first, so that
 * it scales and turns around its own middle. The bell grows by 150 / 32, about 4.7.
 */
const drawings = items.map(
  ([name, x, y, size, degrees]) =>
    `<g transform="translate(${x} ${y}) rotate(${degrees}) scale(${size / 32}) translate(-16 -16)">${emoji(name)}</g>`,
);
const picture = `<svg xmlns="http://www.w3.org/2000/svg" width="1125" height="1005" viewBox="0 0 375 335">
  <rect width="375" height="335" fill="#A2BCFF"/>${rings.join('')}${drawings.join('')}</svg>`;

await sharp(Buffer.from(picture)).webp({ quality: 82 }).toFile(OUTPUT);
