import { shade } from './colour.ts';
import { place, text } from './draw.ts';
import {
  type Look,
  type Pack,
  box,
  disc,
  inkOn,
  shaded,
  shape,
  strip,
  wordmark,
} from './packParts.ts';

export const carton: Pack = (look) => {
  const { brandColour, emoji, colour } = look;
  const front = 'M60 64H130V176a4 4 0 0 1-4 4H64a4 4 0 0 1-4-4Z';
  return [
    shape('M130 64 150 56V164L128 180Z', shade(brandColour, -0.35)),
    shape('M130 64 118 34 134 30 150 56Z', shade(brandColour, -0.2)),
    shape('M60 64 72 34H118L130 64Z', shade(brandColour, 0.3)),
    shape('M71 22h48l15-4v12l-16 4H71Z', shade(brandColour, 0.5)),
    disc(95, 50, 9, shade(colour, -0.1)),
    disc(95, 48, 9, shade(colour, 0.25)),
    shape(front, brandColour),
    shape('M60 112c22-16 44 12 70-6V176a4 4 0 0 1-4 4H64a4 4 0 0 1-4-4Z', '#fffaf0'),
    shape(front, 'url(#film)', 'opacity=".6"'),
    wordmark(look, 95, 84, 60),
    place(emoji, 95, 135, 46),
    strip(look, 95, 168, 70),
  ].join('');
};

const crimp = (y: number) =>
  Array.from({ length: 9 }, (_, index) => box(52 + index * 11, y, 5, 9, '#000')).join('');

export const pouch: Pack = (look) => {
  const { brandColour, colour, emoji } = look;
  const body = 'M48 26h104l-3 14q7 62 1 126l2 14H48l2-14q-6-64 1-126Z';
  return [
    shape(body, brandColour),
    `<g opacity=".12">${crimp(27)}${crimp(170)}</g>`,
    disc(100, 118, 45, shade(colour, 0.55)),
    disc(100, 118, 38, shade(colour, 0.78)),
    place(emoji, 100, 118, 60),
    wordmark(look, 100, 56, 88, 24),
    look.label && strip(look, 100, 160, 84),
    shape(body, 'url(#film)'),
    shape(
      'M60 44q-6 56 0 118',
      'none',
      'stroke="#fff" stroke-width="4" opacity=".35" stroke-linecap="round"',
    ),
  ].join('');
};

export const bag: Pack = (look) => {
  const body = 'M54 40 62 22h76l8 18 4 132q-1 8-10 8H60q-9 0-10-8Z';
  return [
    shape(body, look.brandColour),
    shape('M54 40 62 22h76l8 18Z', shade(look.brandColour, -0.25)),
    box(53, 78, 94, 70, '#fffaf0'),
    place(look.emoji, 100, 113, 58),
    wordmark(look, 100, 59, 84, 22),
    strip(look, 100, 160, 96),
    shape(body, 'url(#film)'),
  ].join('');
};

export const cardboardBox: Pack = (look) => {
  const { brandColour, colour, emoji } = look;
  return [
    shape('M134 50 156 42V164L134 180Z', shade(brandColour, -0.38)),
    shape('M46 50 66 42H156L134 50Z', shade(brandColour, 0.35)),
    box(46, 50, 88, 130, brandColour),
    shape('M46 110c30-24 56 14 88-10v80H46Z', shade(colour, 0.5)),
    place(emoji, 90, 132, 62),
    wordmark(look, 90, 76, 76, 22),
    strip(look, 90, 172, 88),
    box(46, 50, 88, 130, 'url(#film)').replace('/>', ' opacity=".7"/>'),
  ].join('');
};

export const bar: Pack = (look) => {
  const wrapper = 'M14 74l8-6 8 6h140l8-6 8 6v64l-8 6-8-6H30l-8 6-8-6Z';
  return `<g transform="rotate(-14 100 106)">${[
    shape(wrapper, look.brandColour),
    shape('M118 74h52v64h-66q22-28 14-64Z', look.colour),
    place(look.emoji, 144, 106, 46),
    wordmark(look, 72, look.label ? 98 : 106, 76, 24),
    look.label &&
      text(look.label, { x: 72, y: 121, size: 11, width: 74, fill: inkOn(look.brandColour) }),
    shape(wrapper, 'url(#film)'),
  ].join('')}</g>`;
};

export const rolls: Pack = (look) =>
  [
    ...[0, 1, 2].flatMap((column) =>
      [0, 1].map((row) => place(look.emoji, 58 + column * 42, 76 + row * 62, 58)),
    ),
    shape('M28 40h144q6 70 0 140H28q-6-70 0-140Z', look.brandColour, 'opacity=".22"'),
    shape('M26 86h148q2 24 0 50H26q-2-26 0-50Z', look.brandColour),
    wordmark(look, 100, look.label ? 104 : 111, 130, 26),
    look.label &&
      text(look.label, { x: 100, y: 125, size: 12, width: 130, fill: inkOn(look.brandColour) }),
    shape('M28 40h144q6 70 0 140H28q-6-70 0-140Z', 'url(#film)'),
  ].join('');

export const wedge: Pack = (look) =>
  [
    '<rect x="30" y="52" width="140" height="126" rx="14" fill="#e9f0f7"/>',
    '<rect x="38" y="60" width="124" height="110" rx="10" fill="#fff"/>',
    place(look.emoji, 100, 124, 96),
    box(30, 52, 140, 30, look.brandColour, 12),
    wordmark(look, 100, 67, 120, 18),
    look.label && strip(look, 100, 166, 124),
    '<rect x="30" y="52" width="140" height="126" rx="14" fill="url(#film)"/>',
  ].join('');

const sticker = (look: Look) =>
  [
    box(52, 136, 96, 36, look.brandColour, 7),
    wordmark(look, 100, look.label ? 149 : 154, 84, 17),
    look.label &&
      text(look.label, { x: 100, y: 164, size: 9.5, width: 84, fill: inkOn(look.brandColour) }),
  ].join('');

/** A flat tray seen from above, so that the cut of meat or fish can be recognised. */
export const platter: Pack = (look) =>
  [
    box(20, 34, 160, 146, '#3d4d64', 18),
    box(28, 42, 144, 130, '#222c3b', 12),
    place(look.emoji, 100, 92, 120),
    box(20, 34, 160, 146, 'url(#film)', 18).replace('/>', ' opacity=".5"/>'),
    look.brand && `<g transform="translate(0 4)">${sticker(look)}</g>`,
  ].join('');

/** A deep tray of fresh goods under film, with a sticker if they have a brand. */
export const tray: Pack = (look) => {
  const dish = 'M20 124h160l-9 42q-3 14-16 14H45q-13 0-16-14Z';
  return [
    '<path d="M22 126q78-34 156 0Z" fill="#18202c"/>',
    place(look.emoji, 54, 98, 76, -14),
    place(look.emoji, 146, 98, 76, 12),
    place(look.emoji, 100, 84, 90),
    shaded(dish, '#2b3849'),
    '<rect x="13" y="118" width="174" height="11" rx="5.5" fill="#3d4d64"/>',
    '<path d="M26 118C26 62 60 40 100 40s74 22 74 78" fill="#fff" opacity=".13"/>',
    '<path d="M40 96q10-36 44-46" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".5"/>',
    look.brand && sticker(look),
  ].join('');
};
