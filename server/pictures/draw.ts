import { emoji } from './emoji.ts';
import { type Face, outline } from './typeface.ts';

interface TextOptions {
  x: number;
  /** The vertical centre of the capital letters. */
  y: number;
  size: number;
  /** The maximum width; a longer text is scaled down to fit. */
  width?: number;
  fill?: string;
  face?: Face;
  align?: 'start' | 'middle';
}

/** The height of capital letters as a fraction of the font size. */
const CAP_HEIGHT_RATIO = 0.72;

/** A line of text as a path. */
export function text(
  line: string,
  {
    x,
    y,
    size,
    width = Infinity,
    fill = '#fff',
    face = 'condensed',
    align = 'middle',
  }: TextOptions,
): string {
  const drawn = outline(line, face, size);
  const scale = Math.min(1, width / drawn.width);
  const left = align === 'middle' ? x - (drawn.width * scale) / 2 : x;
  const baseline = y + (size * scale * CAP_HEIGHT_RATIO) / 2;
  const place = `translate(${left.toFixed(1)} ${baseline.toFixed(1)}) scale(${scale.toFixed(3)})`;
  return `<path transform="${place}" fill="${fill}" d="${drawn.path}"/>`;
}

/** Draws an emoji centred on x, y and rotated by `degrees`. */
export function place(name: string, x: number, y: number, size: number, degrees = 0): string {
  const corner = `translate(${x} ${y}) rotate(${degrees}) scale(${(size / 32).toFixed(3)})`;
  return `<g transform="${corner} translate(-16 -16)">${emoji(name)}</g>`;
}

/** A soft shadow under an item; needs `groundShade` in the defs. */
export function groundShadow(x: number, y: number, width: number, strength = 0.28): string {
  return `<ellipse cx="${x}" cy="${y}" rx="${width / 2}" ry="${width / 14}" fill="url(#ground)" opacity="${strength}"/>`;
}

export const groundShade =
  '<radialGradient id="ground"><stop offset="0" stop-color="#10204a"/><stop offset="1" stop-color="#10204a" stop-opacity="0"/></radialGradient>';

export function picture(width: number, height: number, defs: string, body: string): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><defs>${defs}</defs>${body}</svg>`;
}
