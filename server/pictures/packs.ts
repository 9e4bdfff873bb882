import { isLight, shade } from './colour.ts';
import { place, text } from './draw.ts';

/** What is printed on a pack, and its colours. */
export interface Look {
  brand: string;
  /** Flavour, scent or variety; may be empty. */
  label: string;
  emoji: string;
  colour: string;
  brandColour: string;
}

/** Packs stand on the line y = 180 of a square of 200 by 200, around x = 100. */
type Pack = (look: Look) => string;

/** Light and shade that make flat shapes round, and films and glass shine. */
export const packShades = `
<linearGradient id="round"><stop offset="0" stop-color="#000" stop-opacity=".3"/><stop offset=".2" stop-color="#000" stop-opacity="0"/><stop offset=".3" stop-color="#fff" stop-opacity=".45"/><stop offset=".42" stop-color="#fff" stop-opacity="0"/><stop offset=".75" stop-color="#000" stop-opacity="0"/><stop offset="1" stop-color="#000" stop-opacity=".32"/></linearGradient>
<linearGradient id="film" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#fff" stop-opacity=".38"/><stop offset=".35" stop-color="#fff" stop-opacity="0"/><stop offset=".7" stop-color="#000" stop-opacity="0"/><stop offset="1" stop-color="#000" stop-opacity=".2"/></linearGradient>
<linearGradient id="metal"><stop offset="0" stop-color="#8d97a5"/><stop offset=".3" stop-color="#f7f9fb"/><stop offset=".6" stop-color="#c3cad3"/><stop offset="1" stop-color="#7f8896"/></linearGradient>`;

const shape = (path: string, fill: string, more = '') =>
  `<path d="${path}" fill="${fill}" ${more}/>`;
const box = (x: number, y: number, width: number, height: number, fill: string, radius = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;
const disc = (x: number, y: number, radius: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`;

/** The same outline twice: in its colour, then with its shading. */
const shaded = (path: string, fill: string, shading = 'round') =>
  shape(path, fill) + shape(path, `url(#${shading})`);

/** Dark on light colours, else white. */
export const inkOn = (colour: string) => (isLight(colour) ? '#1b2a4a' : '#fff');

/** A strip in the colour of the variety that names it. */
function strip({ label, colour }: Look, x: number, y: number, width: number): string {
  const band = box(x - width / 2, y - 6, width, 12, colour);
  if (!label) return band;
  const name = label.toLocaleUpperCase('pt');
  return band + text(name, { x, y, size: 8, width: width - 8, fill: inkOn(colour) });
}

const wordmark = ({ brand, brandColour }: Look, x: number, y: number, width: number, size = 17) =>
  text(brand, { x, y, size, width, fill: inkOn(brandColour) });

const carton: Pack = (look) => {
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

const bottle: Pack = (look) => {
  const { brandColour, colour, emoji } = look;
  const body =
    'M88 40h24v10c0 10 20 14 20 34v86a10 10 0 0 1-10 10H78a10 10 0 0 1-10-10V84c0-20 20-24 20-34Z';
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

const wine: Pack = (look) => {
  const { brandColour, colour, emoji } = look;
  const glass = isLight(colour) ? shade(colour, -0.25) : shade(colour, -0.55);
  const body =
    'M92 18h16v40c0 14 16 18 16 36v78a8 8 0 0 1-8 8H84a8 8 0 0 1-8-8V94c0-18 16-22 16-36Z';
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

const beer: Pack = (look) => {
  const body =
    'M91 30h18v30c0 16 15 20 15 38v74a8 8 0 0 1-8 8H84a8 8 0 0 1-8-8V98c0-18 15-22 15-38Z';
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

const can: Pack = (look) => {
  const { brandColour, colour, emoji } = look;
  const body = 'M70 40q30-10 60 0l4 12v116l-6 10q-28 8-56 0l-6-10V52Z';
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

const tin: Pack = (look) =>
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

const jar: Pack = (look) => {
  const body = 'M62 70q-4 4-4 12v84a14 14 0 0 0 14 14h56a14 14 0 0 0 14-14V82q0-8-4-12Z';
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

const crimp = (y: number) =>
  Array.from({ length: 9 }, (_, index) => box(52 + index * 11, y, 5, 9, '#000')).join('');

const pouch: Pack = (look) => {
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

const bag: Pack = (look) => {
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

const carry: Pack = (look) => {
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

const tub: Pack = (look) => {
  const body = 'M50 78h100l-11 94q-1 8-10 8H71q-9 0-10-8Z';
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

/** Fresh goods under film: the goods themselves, with a sticker. */
const tray: Pack = (look) => {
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

const sticker = (look: Look) =>
  [
    box(52, 136, 96, 36, look.brandColour, 7),
    wordmark(look, 100, look.label ? 149 : 154, 84, 17),
    look.label &&
      text(look.label, { x: 100, y: 164, size: 9.5, width: 84, fill: inkOn(look.brandColour) }),
  ].join('');

const wedge: Pack = (look) =>
  [
    '<rect x="30" y="52" width="140" height="126" rx="14" fill="#e9f0f7"/>',
    '<rect x="38" y="60" width="124" height="110" rx="10" fill="#fff"/>',
    place(look.emoji, 100, 124, 96),
    box(30, 52, 140, 30, look.brandColour, 12),
    wordmark(look, 100, 67, 120, 18),
    look.label && strip(look, 100, 166, 124),
    '<rect x="30" y="52" width="140" height="126" rx="14" fill="url(#film)"/>',
  ].join('');

const tube: Pack = (look) => {
  const body = 'M64 24h72l-8 118H72Z';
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

const spray: Pack = (look) => {
  const body =
    'M86 62h28q2 16 16 26 6 6 6 18v64a10 10 0 0 1-10 10H74a10 10 0 0 1-10-10v-64q0-12 6-18 14-10 16-26Z';
  return [
    shaded(body, shade(look.colour, 0.25)),
    shape('M82 46h40v16H82Z', look.brandColour),
    shape('M62 24q0-6 6-6h48q14 2 16 28H92v10l-10 12-5-3 5-15v-8H62Z', look.brandColour),
    shape('M62 24q0-6 6-6h48q14 2 16 28H92v10l-10 12-5-3 5-15v-8H62Z', 'url(#film)'),
    labelled(look, 106, 68),
  ].join('');
};

const jug: Pack = (look) => {
  const body =
    'M76 44h34q34 6 40 36v88a12 12 0 0 1-12 12H62a12 12 0 0 1-12-12V86q2-32 26-42Zm44 24q-6 0-6 6v14q0 6 6 6h14q6 0 6-6-4-18-20-20Z';
  return [
    shape(body, look.brandColour, 'fill-rule="evenodd"'),
    shape(body, 'url(#round)', 'fill-rule="evenodd"'),
    box(78, 22, 30, 24, look.colour, 5),
    box(78, 22, 30, 24, 'url(#round)', 5),
    labelled(look, 106, 82),
  ].join('');
};

const pump: Pack = (look) =>
  [
    shape('M62 20h34v6h10v10H94v24h-8V30H62Z', shade(look.brandColour, -0.15)),
    box(78, 54, 44, 14, look.brandColour, 4),
    shaded(
      'M72 68h56q10 2 10 14v86a12 12 0 0 1-12 12H74a12 12 0 0 1-12-12V82q0-12 10-14Z',
      shade(look.colour, 0.35),
    ),
    labelled(look, 98, 68),
  ].join('');

const rolls: Pack = (look) =>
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

const bar: Pack = (look) => {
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

export const packs: Record<string, Pack> = {
  bag,
  bar,
  beer,
  bottle,
  box: carry,
  can,
  carton,
  jar,
  jug,
  pouch,
  pump,
  rolls,
  spray,
  tin,
  tray,
  tub,
  tube,
  wedge,
  wine,
};
