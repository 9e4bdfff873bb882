import { openSync, readFileSync, readSync } from 'node:fs';
import { createRequire } from 'node:module';
import { drawings } from './drawings/drawings.ts';

interface Icons {
  file: number;
  /** The byte range of each icon in the file. */
  ranges: Map<string, { start: number; end: number }>;
}

const path = createRequire(import.meta.url).resolve('@iconify-json/fluent-emoji/icons.json');

let icons: Icons | undefined;

/**
 * The set is one file of 100 MB, of which the shop needs a few hundred icons. Parsing it all would
 * be slow and use much memory, so this only indexes the byte range of each entry.
 */
function openIcons(): Icons {
  const text = readFileSync(path);
  const ranges: Icons['ranges'] = new Map();
  const entry = '\n\t\t"';
  for (let at = text.indexOf(entry); at >= 0; at = text.indexOf(entry, at + 1)) {
    const nameStart = at + entry.length;
    const nameEnd = text.indexOf('"', nameStart);
    const start = nameEnd + '": '.length;
    // Other entries of the file are aliases and sizes.
    if (text[start] !== '{'.charCodeAt(0)) continue;
    const end = text.indexOf('\n\t\t}', start) + '\n\t\t}'.length;
    ranges.set(text.toString('utf8', nameStart, nameEnd), { start, end });
  }
  return { file: openSync(path, 'r'), ranges };
}

function bodyOf(name: string): string {
  icons ??= openIcons();
  const range = icons.ranges.get(name);
  if (!range) throw new Error(`The emoji set has no "${name}"`);
  const text = Buffer.alloc(range.end - range.start);
  readSync(icons.file, text, 0, text.length, range.start);
  return (JSON.parse(text.toString()) as { body: string }).body;
}

const drawn = new Map<string, string>();

/**
 * SVG in a 32 × 32 box for "name": one of our `drawings`, else an icon of the emoji set. Some
 * drawings take a colour, as in "pepper #e5301f".
 */
export function emoji(reference: string): string {
  const known = drawn.get(reference);
  if (known) return known;
  const [name = '', colour] = reference.split(' ');
  const drawing = drawings.get(name);
  const svg = drawing ? `<g transform="scale(.32)">${drawing(colour)}</g>` : bodyOf(name);
  // Gradient ids must not collide between the icons of one picture.
  const suffix = `e${drawn.size}`;
  const body = svg
    .replaceAll(/ id="([^"]+)"/g, ` id="$1${suffix}"`)
    .replaceAll(/url\(#([^)]+)\)/g, `url(#$1${suffix})`)
    .replaceAll(/href="#([^"]+)"/g, `href="#$1${suffix}"`);
  drawn.set(reference, body);
  return body;
}
