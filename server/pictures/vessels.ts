/*
 * Draws bottles, cans, tubs and similar packs, each as a function from a `Look` to SVG markup.
 * They share one coordinate system, with text and emoji centred on x = 100 and the foot at about y
 * = 180, the point towards which `drawPackshot` shrinks. Fragments are listed back to front, so
 * gradient overlays come after the surfaces they shade. Those gradients are named by id and must
 * be defined by the picture that takes in the markup. Label coordinates repeat numbers from the
 * body paths, so the two have to change together.
 */
import { isLight, shade } from './colour.ts';
import { place, text } from './draw.ts';
import { type Look, type Pack, box, inkOn, shaded, shape, strip, wordmark } from './packParts.ts';

export const bottle: Pack = (look) => {
  const { brandColour, colour, emoji } = look;
  const body =
    'M88 40h24v10c0 10 20 14 20 34v86a10 10 0 0 1-10 10H78a10 10 0 0 1-10-10V84c0-20 20-24 20-34Z';
  // The body runs from x = 68 to 132, which is why the label boxes start at 68 and are 64 wide.
  return [
    shaded(body, shade(colour, 0.3)),
    box(86, 22, 28, 18, brandColour, 4),
    box(86, 22, 28, 18, 'url(#round)', 4),
    box(68, 92, 64, 62, brandColour),
    box(68, 100, 64, 46, '#fffaf0'),
    place(emoji, 100, 128, 32),
    text(look.brand, { x: 100, y: 107, size: 13, width: 54, fill: shade(brandColour, -0.15) }),
    strip(look, 100, 152, 64),
    box(68, 92, 64, 66, 'url(#round)'),
  ].join('');
};

export const wine: Pack = (look) => {
  const { brandColour, colour, emoji } = look;
  // A light colour is shifted less than a dark one, -0.25 against -0.55.
  const glass = isLight(colour) ? shade(colour, -0.25) : shade(colour, -0.55);
  const body =
    'M92 18h16v40c0 14 16 18 16 36v78a8 8 0 0 1-8 8H84a8 8 0 0 1-8-8V94c0-18 16-22 16-36Z';
  // The capsule is 18 wide on a neck of 16, so it stands out by 1 on either side.
  return [
    shaded(body, glass),
    box(91, 14, 18, 34, brandColour, 3),
    box(91, 14, 18, 34, 'url(#round)', 3),
    box(76, 104, 48, 58, '#fbf5e6'),
    box(76, 108, 48, 1.5, brandColour),
    text(look.brand, { x: 100, y: 118, size: 11, width: 42, fill: '#2a2433' }),
    place(emoji, 100, 137, 22),
    strip(look, 100, 156, 48),
    box(76, 104, 48, 58, 'url(#round)'),
  ].join('');
};

export const beer: Pack = (look) => {
  const body =
    'M91 30h18v30c0 16 15 20 15 38v74a8 8 0 0 1-8 8H84a8 8 0 0 1-8-8V98c0-18 15-22 15-38Z';
  // The glass has a fixed brown, whatever the product's colour. The label's curved edges reach 6
  // units beyond their ends, from y = 106 to 166, and the overlay covers exactly that range.
  return [
    shaded(body, '#7a3f12'),
    box(89, 24, 22, 9, look.brandColour, 3),
    box(89, 24, 22, 9, 'url(#round)', 3),
    shape('M76 112q24-12 48 0v48q-24 12-48 0Z', look.brandColour),
    wordmark(look, 100, 121, 42, 13),
    place(look.emoji, 100, 141, 24),
    strip(look, 100, 160, 48),
    shape('M76 106h48v60H76Z', 'url(#round)'),
  ].join('');
};

export const can: Pack = (look) => {
  const { brandColour, colour, emoji } = look;
  const body = 'M70 40q30-10 60 0l4 12v116l-6 10q-28 8-56 0l-6-10V52Z';
  // The wave in the product's colour ends with the same segments as the body, so it fills the
  // lower part without crossing the outline. A missing label adds nothing, since `join` writes
  // undefined as an empty string.
  return [
    shape(body, brandColour),
    shape('M66 104c20-20 44 18 68-4v68l-6 10q-28 8-56 0l-6-10Z', colour),
    place(emoji, 100, 130, 42),
    wordmark(look, 100, 78, 58, 22),
    look.label && text(look.label, { x: 100, y: 162, size: 10, width: 54, fill: inkOn(colour) }),
    shape(body, 'url(#round)'),
    '<ellipse cx="100" cy="38" rx="30" ry="7" fill="url(#metal)"/>',
    '<ellipse cx="100" cy="38" rx="24" ry="4.6" fill="#9aa4b1"/>',
    '<ellipse cx="100" cy="39" rx="8" ry="2" fill="#e8ecf0"/>',
  ].join('');
};

/**
 * Built from flat bands instead of a body path. The rim and the lid come last because they cover
 * the straight upper and lower edges and make the tin look round.
 */
export const tin: Pack = (look) =>
  [
    box(52, 92, 96, 80, look.brandColour),
    box(52, 120, 96, 40, '#fffaf0'),
    place(look.emoji, 100, 140, 40),
    wordmark(look, 100, 108, 84, 17),
    strip(look, 100, 166, 96),
    box(52, 88, 96, 88, 'url(#round)'),
    '<path d="M50 172h100v4q-50 12-100 0Z" fill="url(#metal)"/>',
    '<ellipse cx="100" cy="90" rx="50" ry="11" fill="url(#metal)"/>',
    '<ellipse cx="100" cy="90" rx="42" ry="8" fill="#b9c1cb"/>',
  ].join('');

export const jar: Pack = (look) => {
  const body = 'M62 70q-4 4-4 12v84a14 14 0 0 0 14 14h56a14 14 0 0 0 14-14V82q0-8-4-12Z';
  // The `replace` adds an attribute to the highlight below the lid and relies on `box` returning a
  // tag that ends in `/>`.
  return [
    shaded(body, shade(look.colour, 0.12)),
    box(60, 42, 80, 24, look.brandColour, 5),
    box(60, 42, 80, 24, 'url(#round)', 5),
    box(64, 66, 72, 5, '#fff', 2).replace('/>', ' opacity=".5"/>'),
    box(58, 92, 84, 66, '#fffaf0'),
    text(look.brand, { x: 100, y: 104, size: 15, width: 72, fill: shade(look.brandColour, -0.2) }),
    place(look.emoji, 100, 129, 32),
    strip(look, 100, 152, 84),
    box(58, 92, 84, 66, 'url(#round)'),
  ].join('');
};

export const tub: Pack = (look) => {
  const body = 'M50 78h100l-11 94q-1 8-10 8H71q-9 0-10-8Z';
  // The lid is painted three times: white first, so that the translucent colour above it does not
  // let the tub show through, then the shading. The brand's band narrows by 4 over 36 units to
  // follow the side of the tub, which narrows by 11 over 94.
  return [
    shape(body, '#fffaf0'),
    shape('M50 78h100l-4 36q-46 16-92 0Z', look.brandColour),
    wordmark(look, 100, 96, 80, 18),
    place(look.emoji, 100, 142, 46),
    look.label &&
      text(look.label, { x: 100, y: 171, size: 9, width: 60, fill: shade(look.colour, -0.35) }),
    shape(body, 'url(#round)', 'opacity=".8"'),
    '<path d="M46 66q54-12 108 0v10q-54 12-108 0Z" fill="#fff"/>',
    `<path d="M46 66q54-12 108 0v10q-54 12-108 0Z" fill="${look.colour}" opacity=".85"/>`,
    '<path d="M46 66q54-12 108 0v10q-54 12-108 0Z" fill="url(#round)"/>',
  ].join('');
};

export const tube: Pack = (look) => {
  const body = 'M64 24h72l-8 118H72Z';
  // The tube stands on its cap: it tapers from 72 to 56 units at y = 142, where the cap begins and
  // runs down to 180.
  return [
    shape(body, '#fff'),
    shape('M64 24h72l-3 44q-33 14-66 0Z', look.brandColour),
    wordmark(look, 100, 50, 58, 17),
    place(look.emoji, 100, 96, 40),
    strip(look, 100, 128, 56),
    shape(body, 'url(#round)', 'opacity=".8"'),
    box(76, 142, 48, 38, look.brandColour, 5),
    box(76, 142, 48, 38, 'url(#round)', 5),
  ].join('');
};

/**
 * The label shared by `spray`, `jug` and `pump`, 62 units high, with its contents placed relative
 * to `y`. For y = 106 and width 68 the box spans x = 66 to 134, with the brand at 118, the emoji
 * at 140 and the strip at 160.
 */
const labelled = (look: Look, y: number, width: number) =>
  [
    box(100 - width / 2, y, width, 62, '#fffaf0', 6),
    text(look.brand, {
      x: 100,
      y: y + 12,
      size: 15,
      width: width - 10,
      fill: shade(look.brandColour, -0.2),
    }),
    place(look.emoji, 100, y + 34, 28),
    strip(look, 100, y + 54, width),
  ].join('');

export const spray: Pack = (look) => {
  const body =
    'M86 62h28q2 16 16 26 6 6 6 18v64a10 10 0 0 1-10 10H74a10 10 0 0 1-10-10v-64q0-12 6-18 14-10 16-26Z';
  // The trigger head is drawn twice from the same path, first in colour and then as a film, so a
  // change to one has to be made to both.
  return [
    shaded(body, shade(look.colour, 0.25)),
    shape('M82 46h40v16H82Z', look.brandColour),
    shape('M62 24q0-6 6-6h48q14 2 16 28H92v10l-10 12-5-3 5-15v-8H62Z', look.brandColour),
    shape('M62 24q0-6 6-6h48q14 2 16 28H92v10l-10 12-5-3 5-15v-8H62Z', 'url(#film)'),
    labelled(look, 106, 68),
  ].join('');
};

export const jug: Pack = (look) => {
  const body =
    'M76 44h34q34 6 40 36v88a12 12 0 0 1-12 12H62a12 12 0 0 1-12-12V86q2-32 26-42Zm44 24q-6 0-6 6v14q0 6 6 6h14q6 0 6-6-4-18-20-20Z';
  // The second part of the path is the opening of the handle. The even-odd rule cuts it out, and
  // the overlay needs the same rule, or it would shade the hole. The label starts at 106, below
  // the opening's end at 94.
  return [
    shape(body, look.brandColour, 'fill-rule="evenodd"'),
    shape(body, 'url(#round)', 'fill-rule="evenodd"'),
    box(78, 22, 30, 24, look.colour, 5),
    box(78, 22, 30, 24, 'url(#round)', 5),
    labelled(look, 106, 82),
  ].join('');
};

/**
 * The stem reaches down to y = 60 and the collar spans 54 to 68, so drawing the collar later hides
 * the stem's end.
 */
export const pump: Pack = (look) =>
  [
    shape('M62 20h34v6h10v10H94v24h-8V30H62Z', shade(look.brandColour, -0.15)),
    box(78, 54, 44, 14, look.brandColour, 4),
    shaded(
      'M72 68h56q10 2 10 14v86a12 12 0 0 1-12 12H74a12 12 0 0 1-12-12V82q0-12 10-14Z',
      shade(look.colour, 0.35),
    ),
    labelled(look, 98, 68),
  ].join('');
