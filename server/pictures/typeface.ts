/*
 * Turns a line of text into SVG path data and its width. For each character, `outline` finds the
 * glyph number, collects the glyph's contours, fills in the points the format leaves out and moves
 * on by the glyph's width. Parsed fonts stay in `faces`, so a font is read from disk,
 * synchronously, on its first use only. All numbers are read through a `DataView`, whose default
 * big-endian order is the one TrueType uses.
 */
import { readFileSync } from 'node:fs';

/**
 * Text is drawn as outlines, so that pictures do not depend on installed fonts. This reads
 * the TrueType files that the app ships: the character map, the widths and the quadratic curves.
 */
interface Typeface {
  file: DataView;
  /**
   * Table tags, such as `glyf`, with their byte offsets from the start of the file.
   */
  tables: Map<string, number>;
  unitsPerEm: number;
}

interface Outline {
  path: string;
  /**
   * The sum of the glyphs' advance widths, not the extent of the drawn shape.
   */
  width: number;
}

/**
 * A point in font units, with y pointing up. Off the curve, it is the control point of a quadratic
 * curve.
 */
interface CurvePoint {
  x: number;
  y: number;
  isOnCurve: boolean;
}

const files = {
  condensed: 'Rounded-BoldCondensed.ttf',
  rounded: 'Rounded-Bold.ttf',
  plain: 'Inter-SemiBold.ttf',
};

export type Face = keyof typeof files;

const faces = new Map<Face, Typeface>();

function open(face: Face): Typeface {
  const known = faces.get(face);
  if (known) return known;
  const bytes = readFileSync(new URL(`../../src/assets/fonts/${files[face]}`, import.meta.url));
  // A Node buffer may be a slice of a larger block of memory, so its offset and length must be
  // passed on.
  const file = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const tables = new Map<string, number>();
  // The directory follows a header of 12 bytes, with 16 bytes per table. Ten tables take up bytes
  // 12 to 171.
  for (let entry = 12; entry < 12 + 16 * file.getUint16(4); entry += 16) {
    tables.set(bytes.toString('latin1', entry, entry + 4), file.getUint32(entry + 8));
  }
  const typeface = { file, tables, unitsPerEm: file.getUint16((tables.get('head') ?? 0) + 18) };
  faces.set(face, typeface);
  return typeface;
}

const tableOf = ({ tables }: Typeface, name: string) => tables.get(name) ?? 0;

/** The glyph of a character, from the character map's segments (its format 4). */
function glyphOf(typeface: Typeface, character: number): number {
  const { file } = typeface;
  const cmap = tableOf(typeface, 'cmap');
  const subtables = Array.from(
    { length: file.getUint16(cmap + 2) },
    (_, index) => cmap + file.getUint32(cmap + 4 + 8 * index + 4),
  );
  const table = subtables.find((start) => file.getUint16(start) === 4);
  if (table === undefined) return 0;
  // Twice the number of segments, which is also the byte length of each of the four parallel
  // arrays: ends, starts, deltas and range offsets.
  const doubleCount = file.getUint16(table + 6);
  for (let at = table + 14; at < table + 14 + doubleCount; at += 2) {
    // The ends ascend, so the first one that is not below the character marks the only segment
    // that can hold it.
    if (file.getUint16(at) < character) continue;
    // The same position in the array of starts; the extra 2 skips the padding after the ends.
    const start = at + 2 + doubleCount;
    const first = file.getUint16(start);
    if (first > character) return 0;
    const delta = file.getUint16(start + doubleCount);
    const range = start + 2 * doubleCount;
    const offset = file.getUint16(range);
    // Deltas wrap around instead of being signed: character 65 with delta 65500 gives 65565 %
    // 65536 = 29.
    if (offset === 0) return (character + delta) % 65536;
    // The offset counts from its own position in the file, not from the table's start.
    const glyph = file.getUint16(range + offset + 2 * (character - first));
    return glyph && (glyph + delta) % 65536;
  }
  return 0;
}

function widthOf(typeface: Typeface, glyph: number): number {
  const { file } = typeface;
  // Glyphs beyond the last full record share its width: with 3 records, glyph 7 reads record 2.
  const lastWidth = file.getUint16(tableOf(typeface, 'hhea') + 34) - 1;
  return file.getUint16(tableOf(typeface, 'hmtx') + 4 * Math.min(glyph, lastWidth));
}

function contoursOf(typeface: Typeface, glyph: number): CurvePoint[][] {
  const { file } = typeface;
  const isLong = file.getInt16(tableOf(typeface, 'head') + 50) === 1;
  const loca = tableOf(typeface, 'loca');
  const offsetOf = (index: number) =>
    isLong ? file.getUint32(loca + 4 * index) : 2 * file.getUint16(loca + 2 * index);
  const start = tableOf(typeface, 'glyf') + offsetOf(glyph);
  // Equal offsets mean a glyph without an outline, such as a space. Data at `start` would then
  // belong to another glyph.
  if (offsetOf(glyph) === offsetOf(glyph + 1)) return [];
  const count = file.getInt16(start);
  return count < 0
    ? compositeContours(typeface, start + 10)
    : simpleContours(file, start + 10, count);
}

/** Accented letters are made of other glyphs, moved into place. */
function compositeContours(typeface: Typeface, start: number): CurvePoint[][] {
  const { file } = typeface;
  const contours: CurvePoint[][] = [];
  let at = start;
  let flags: number;
  do {
    flags = file.getUint16(at);
    const glyph = file.getUint16(at + 2);
    const isWide = flags & 1;
    const dx = isWide ? file.getInt16(at + 4) : file.getInt8(at + 4);
    const dy = isWide ? file.getInt16(at + 6) : file.getInt8(at + 5);
    at += isWide ? 8 : 6;
    // Steps over the scale factors that may follow, so that the next component is read from the
    // right place.
    at += flags & 8 ? 2 : flags & 64 ? 4 : flags & 128 ? 8 : 0;
    for (const contour of contoursOf(typeface, glyph)) {
      contours.push(contour.map((point) => ({ ...point, x: point.x + dx, y: point.y + dy })));
    }
  } while (flags & 32);
  return contours;
}

function simpleContours(file: DataView, start: number, count: number): CurvePoint[][] {
  const ends = Array.from({ length: count }, (_, index) => file.getUint16(start + 2 * index));
  const total = (ends.at(-1) ?? -1) + 1;
  let at = start + 2 * count;
  // Skips the hinting instructions, whose length comes first.
  at += 2 + file.getUint16(at);
  const flags: number[] = [];
  while (flags.length < total) {
    const flag = file.getUint8(at++);
    // The byte after a repeating flag counts the extra copies: 3 means four points in all.
    const repeats = flag & 8 ? file.getUint8(at++) : 0;
    for (let times = 0; times <= repeats; times += 1) flags.push(flag);
  }
  /** Each coordinate is a delta from the previous one, stored in 0, 1 or 2 bytes. */
  const readAxis = (short: number, same: number) => {
    let value = 0;
    return flags.map((flag) => {
      // In the one-byte form the `same` bit holds the sign; otherwise it means that the coordinate
      // has not changed.
      if (flag & short) value += flag & same ? file.getUint8(at++) : -file.getUint8(at++);
      else if (!(flag & same)) {
        value += file.getInt16(at);
        at += 2;
      }
      return value;
    });
  };
  // The order matters: both calls advance `at`, and the file stores all x before all y.
  const xs = readAxis(2, 16);
  const ys = readAxis(4, 32);
  const points = flags.map((flag, index) => ({
    x: xs[index] ?? 0,
    y: ys[index] ?? 0,
    isOnCurve: (flag & 1) === 1,
  }));
  // Ends of 3 and 7 give points 0 to 3 and 4 to 7.
  return ends.map((end, index) => points.slice(index ? (ends[index - 1] ?? 0) + 1 : 0, end + 1));
}

/** TrueType omits the on-curve point midway between two consecutive control points. */
function withImpliedPoints(contour: CurvePoint[]): CurvePoint[] {
  const points = contour.flatMap((point, index) => {
    // At index 0 this is the last point, because a contour is a closed ring.
    const last = contour.at(index - 1) as CurvePoint;
    if (point.isOnCurve || last.isOnCurve) return [point];
    return [{ x: (last.x + point.x) / 2, y: (last.y + point.y) / 2, isOnCurve: true }, point];
  });
  // Starts the ring on the curve, as a path's `M` needs. Even a contour of control points alone
  // has implied points by now.
  const first = points.findIndex(({ isOnCurve }) => isOnCurve);
  return [...points.slice(first), ...points.slice(0, first)];
}

/** A line of text as an outline that begins at 0, 0 on its base line. */
export function outline(text: string, face: Face, size: number): Outline {
  const typeface = open(face);
  const scale = size / typeface.unitsPerEm;
  const round = (value: number) => Math.round(value * 100) / 100;
  let width = 0;
  let path = '';
  for (const character of text) {
    const glyph = glyphOf(typeface, character.codePointAt(0) ?? 0);
    const place = ({ x, y }: CurvePoint) => `${round(width + x * scale)} ${round(-y * scale)}`;
    for (const contour of contoursOf(typeface, glyph)) {
      const points = withImpliedPoints(contour);
      const [start] = points;
      if (!start) continue;
      path += `M${place(start)}`;
      for (const point of points.slice(1)) {
        // The bar marks a curve that still lacks its end point, so the next point is added without
        // `L`. A curve left open at the end of the contour closes on the start.
        path += point.isOnCurve
          ? `${path.endsWith('|') ? '' : 'L'}${place(point)}`
          : `Q${place(point)} |`;
      }
      path += path.endsWith('|') ? `${place(start)}Z` : 'Z';
    }
    width += widthOf(typeface, glyph) * scale;
  }
  return { path: path.replaceAll('|', ''), width };
}
