import { isLight } from './colour.ts';
import { text } from './draw.ts';

/** What is printed on a pack, and its colours. */
export interface Look {
  brand: string;
  /** Flavour, scent or variety; may be empty. */
  label: string;
  emoji: string;
  colour: string;
  brandColour: string;
}

/** Draws a pack in a 200 × 200 box, centred on x = 100 with its bottom at y = 180. */
export type Pack = (look: Look) => string;

/** Gradients that make flat shapes look cylindrical, glossy or metallic. */
export const packShades = `
<linearGradient id="round"><stop offset="0" stop-color="#000" stop-opacity=".3"/><stop offset=".2" stop-color="#000" stop-opacity="0"/><stop offset=".3" stop-color="#fff" stop-opacity=".45"/><stop offset=".42" stop-color="#fff" stop-opacity="0"/><stop offset=".75" stop-color="#000" stop-opacity="0"/><stop offset="1" stop-color="#000" stop-opacity=".32"/></linearGradient>
<linearGradient id="film" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#fff" stop-opacity=".38"/><stop offset=".35" stop-color="#fff" stop-opacity="0"/><stop offset=".7" stop-color="#000" stop-opacity="0"/><stop offset="1" stop-color="#000" stop-opacity=".2"/></linearGradient>
<linearGradient id="metal"><stop offset="0" stop-color="#8d97a5"/><stop offset=".3" stop-color="#f7f9fb"/><stop offset=".6" stop-color="#c3cad3"/><stop offset="1" stop-color="#7f8896"/></linearGradient>`;

export const shape = (path: string, fill: string, more = '') =>
  `<path d="${path}" fill="${fill}" ${more}/>`;
export const box = (
  x: number,
  y: number,
  width: number,
  height: number,
  fill: string,
  radius = 0,
) => `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;
export const disc = (x: number, y: number, radius: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`;

/** The same outline twice: in its colour, then with its shading. */
export const shaded = (path: string, fill: string, shading = 'round') =>
  shape(path, fill) + shape(path, `url(#${shading})`);

/** A readable text colour for a background. */
export const inkOn = (colour: string) => (isLight(colour) ? '#1b2a4a' : '#fff');

/** A band in the colour of the variety, with its name. */
export function strip({ label, colour }: Look, x: number, y: number, width: number): string {
  const band = box(x - width / 2, y - 6, width, 12, colour);
  if (!label) return band;
  const name = label.toLocaleUpperCase('pt');
  return band + text(name, { x, y, size: 8, width: width - 8, fill: inkOn(colour) });
}

export const wordmark = (
  { brand, brandColour }: Look,
  x: number,
  y: number,
  width: number,
  size = 17,
) => text(brand, { x, y, size, width, fill: inkOn(brandColour) });
