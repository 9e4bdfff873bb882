/*
 * Draws a product as SVG markup in three views: the goods alone, the goods on a coloured backdrop,
 * and the back of the pack. The first two go through `goodsOf`, which places a few emoji for loose
 * goods and otherwise looks up a drawer in `packs` by the product's shape. Fragments are plain
 * strings that refer to gradients by id, so the view that joins them must also hand the matching
 * definitions to `picture`.
 */
import { pickFor } from '../seeds/noise.ts';
import { type Product, sizeText } from '../world/shop.ts';
import { type BackdropName, backdrops } from './backdrops.ts';
import { groundShade, groundShadow, picture, place, text } from './draw.ts';
import { type Look, inkOn, packShades } from './packParts.ts';
import { packs } from './packs.ts';

/** Goods without a pack, one or a few of them. */
function loose(emoji: string, count: number): string {
  if (count === 1) return groundShadow(100, 172, 130) + place(emoji, 100, 106, 136);
  if (count === 2)
    return (
      groundShadow(100, 170, 170) + place(emoji, 132, 96, 98, 12) + place(emoji, 72, 116, 108, -6)
    );
  // Any other count, be it 3, 12 or 0, is drawn as three. SVG paints in document order, so the
  // shadow comes first and the last emoji lies in front.
  return [
    groundShadow(100, 172, 186),
    place(emoji, 100, 66, 84),
    place(emoji, 142, 112, 92, 14),
    place(emoji, 64, 120, 102, -8),
  ].join('');
}

const wide = new Set(['bar', 'platter', 'rolls', 'tin', 'tray', 'wedge']);

/**
 * A shape that `packs` lacks gives an empty pack: the shadow is still drawn and nothing throws.
 */
function packOf(product: Product): string {
  const { shape, emoji, colour, brandColour = '#3f8f5f', label = '' } = product.picture;
  const look: Look = { brand: product.brand, label, emoji, colour, brandColour };
  const pack = packs[shape]?.(look) ?? '';
  if (!product.size.each)
    return `${groundShadow(102, 184, 160)}<g transform="translate(-9 -13) scale(1.09)">${pack}</g>`;
  // A multipack is drawn as two packs: stacked if they are wide, else side by side.
  const [corner, step] = wide.has(shape) ? ['16 -12', 'x="2" y="46"'] : ['38 6', 'x="-50" y="10"'];
  // `use` repeats the first pack by its id, shifted in units outside the scale. A wide pack at 16,
  // -12 is repeated at 18, 34; a narrow one at 38, 6 is repeated at -12, 16.
  return [
    groundShadow(100, 184, 190),
    `<g id="pack" transform="translate(${corner}) scale(${wide.has(shape) ? 0.84 : 0.92})">${pack}</g>`,
    `<use href="#pack" ${step}/>`,
  ].join('');
}

/**
 * Only for the units `un` and `pz` is the amount a number of pieces. Any other unit says nothing
 * about pieces, so the count is fixed.
 */
function goodsOf(product: Product): string {
  const { size, picture: look } = product;
  if (look.shape !== 'loose') return packOf(product);
  const countByWeight = look.emoji === 'bananas' ? 1 : 3;
  return loose(look.emoji, /^(un|pz)$/.test(size.unit) ? size.amount : countByWeight);
}

/**
 * With a scale of 0.5, a point at height 80 moves to 130, while one at 180 stays put.
 */
export function drawPackshot(product: Product): string {
  // Shrinks towards the point where the goods stand.
  const shrink = `translate(100 180) scale(${product.picture.scale ?? 1}) translate(-100 -180)`;
  const goods = `<g transform="${shrink}">${goodsOf(product)}</g>`;
  return picture(200, 200, groundShade + packShades, goods);
}

/** The second picture on the product page: the packshot on a coloured backdrop. */
export function drawServed(product: Product): string {
  const { emoji } = product.picture;
  const { light, deep } =
    backdrops[pickFor<BackdropName>(product.sku, ['cream', 'mint', 'peach', 'rose', 'sky'])];
  const sky = `<radialGradient id="sky"><stop offset="0" stop-color="${light}"/><stop offset="1" stop-color="${deep}"/></radialGradient>`;
  // At .74 the goods' 200 units become 148, so the offset of 26 leaves equal margins.
  return picture(
    200,
    200,
    groundShade + packShades + sky,
    [
      '<rect width="200" height="200" fill="url(#sky)"/>',
      '<circle cx="100" cy="96" r="78" fill="#fff" opacity=".25"/>',
      place(emoji, 40, 60, 44, -18),
      place(emoji, 164, 50, 36, 16),
      `<g transform="translate(26 26) scale(.74)">${goodsOf(product)}</g>`,
    ].join(''),
  );
}

function barCode(sku: string, x: number, y: number): string {
  // `at` is the left edge of the next bar. For the SKU 123 from x = 74, the bars start at 74, 78
  // and 83 with widths 2, 3 and 1.
  let at = x;
  const bars = Array.from(sku, (digit) => {
    const thickness = 1 + (Number(digit) % 3);
    const bar = `<rect x="${at}" y="${y}" width="${thickness}" height="30" fill="#1b2a4a"/>`;
    at += thickness + 2;
    return bar;
  });
  // Reads `at` after the loop has moved it past the last bar, which centres the digits: (74 + 86)
  // / 2 = 80 in that example.
  const digits = text(sku, { x: (x + at) / 2, y: y + 37, size: 7, fill: '#1b2a4a', face: 'plain' });
  return bars.join('') + digits;
}

/** The back of the pack, with its label and bar code; loose goods have none. */
export function drawBack(product: Product): string | undefined {
  // Without a brand colour the back takes the product's own colour, not the green that `packOf`
  // falls back to.
  const { shape, colour, brandColour = colour, emoji } = product.picture;
  if (shape === 'loose') return undefined;
  const size = sizeText(product.size);
  return picture(
    200,
    200,
    groundShade + packShades,
    [
      groundShadow(100, 186, 170),
      `<rect x="34" y="14" width="132" height="170" rx="12" fill="${brandColour}"/>`,
      text(product.brand, { x: 100, y: 33, size: 20, width: 110, fill: inkOn(brandColour) }),
      '<rect x="42" y="50" width="116" height="126" rx="6" fill="#fffdf7"/>',
      place(emoji, 100, 72, 30),
      text(product.title2, { x: 100, y: 98, size: 10, width: 104, fill: '#1b2a4a', face: 'plain' }),
      text(size, { x: 100, y: 112, size: 10, fill: '#5b5f69', face: 'plain' }),
      barCode(product.sku, 74, 126),
      '<rect x="34" y="14" width="132" height="170" rx="12" fill="url(#film)"/>',
    ].join(''),
  );
}
