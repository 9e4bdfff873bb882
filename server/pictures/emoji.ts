import { openSync, readFileSync, readSync } from 'node:fs';
import { createRequire } from 'node:module';
import { recolour } from './colour.ts';

interface Icons {
  file: number;
  /** Where each icon stands in the file. */
  ranges: Map<string, { start: number; end: number }>;
}

const path = createRequire(import.meta.url).resolve('@iconify-json/fluent-emoji/icons.json');

let icons: Icons | undefined;

/**
 * The set is one file of 100 MB, of which the shop needs a few hundred icons. Parsing or keeping all
 * of it would be felt, so only the places of its entries are noted.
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
 * An emoji as SVG on a square of 32 by 32: "name", or "name hue saturation lightness" to turn its
 * hue by degrees and to multiply the other two.
 */
export function emoji(reference: string): string {
  const known = drawn.get(reference);
  if (known) return known;
  const [name = '', hue = '0', saturation = '1', lightness = '1'] = reference.split(' ');
  const recoloured = recolour(bodyOf(name), Number(hue), Number(saturation), Number(lightness));
  // Gradients are found by id, and a picture may hold the same emoji in two colours.
  const mark = `e${drawn.size}`;
  const body = recoloured
    .replaceAll(/ id="([^"]+)"/g, ` id="$1${mark}"`)
    .replaceAll(/url\(#([^)]+)\)/g, `url(#$1${mark})`)
    .replaceAll(/href="#([^"]+)"/g, `href="#$1${mark}"`);
  drawn.set(reference, body);
  return body;
}
