import { globSync, readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { readShapes, type Shape } from './svgShapes.ts';
import { writeIfChanged } from './writeIfChanged.ts';

const FOLDER = 'src/assets/icons';
const OUTPUT = 'src/ui/images/drawings.generated.ts';

/** An entry of `set.json`: the icon's name in the icon set, and overrides of the set's defaults. */
interface SetIcon {
  icon: string;
  size?: number;
  stroke?: number;
  color?: string;
}

interface Drawing {
  width: number;
  height: number;
  viewBox: string;
  color?: string;
  shapes: Shape[];
}

interface IconSet {
  icons: Record<string, { body: string }>;
  aliases: Record<string, { parent: string }>;
}

const readJson = <T>(file: string): T => JSON.parse(readFileSync(file, 'utf8')) as T;

function drawFromSet(set: IconSet, { icon, size = 24, stroke, color }: SetIcon): Drawing {
  const source = set.icons[icon] ?? set.icons[set.aliases[icon]?.parent ?? ''];
  if (!source) throw new Error(`The icon set has no "${icon}".`);
  const shapes = readShapes(source.body).map((shape) =>
    stroke && shape.stroke ? { ...shape, strokeWidth: stroke } : shape,
  );
  return { width: size, height: size, viewBox: '0 0 24 24', color, shapes };
}

function drawOwn(file: string): Drawing {
  const [, attributes = '', body = ''] =
    /<svg\s([^>]*)>(.*)<\/svg>/s.exec(readFileSync(file, 'utf8')) ?? [];
  const read = (name: string) => new RegExp(`\\b${name}="([^"]*)"`).exec(attributes)?.[1];
  const viewBox = read('viewBox');
  if (!viewBox) throw new Error(`${file} has no viewBox.`);
  return {
    width: Number(read('width')),
    height: Number(read('height')),
    viewBox,
    color: read('color'),
    shapes: readShapes(body),
  };
}

/** Compiles our own icons and those used from the icon set into one table of path data. */
export function generateIcons(): void {
  const set = readJson<IconSet>('node_modules/@iconify-json/tabler/icons.json');
  const fromSet = readJson<Record<string, string | SetIcon>>(`${FOLDER}/set.json`);
  const drawings = new Map<string, Drawing>();
  for (const [name, icon] of Object.entries(fromSet)) {
    drawings.set(name, drawFromSet(set, typeof icon === 'string' ? { icon } : icon));
  }
  for (const file of globSync(`${FOLDER}/*.svg`)) {
    const name = basename(file, '.svg');
    if (drawings.has(name)) throw new Error(`The icon "${name}" is drawn twice.`);
    drawings.set(name, drawOwn(file));
  }
  const entries = [...drawings].sort(([a], [b]) => a.localeCompare(b));
  writeIfChanged(
    OUTPUT,
    [
      "import type { Drawing } from './Drawing';",
      '',
      'const drawings = {',
      ...entries.map(([name, drawing]) => `  '${name}': ${JSON.stringify(drawing)} as Drawing,`),
      '};',
      '',
      'export type IconName = keyof typeof drawings;',
      'export default drawings;',
      '',
    ].join('\n'),
  );
}

if (import.meta.main) generateIcons();
