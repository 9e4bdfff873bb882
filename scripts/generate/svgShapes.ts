/** A path with optional fill and stroke. Strokes have round caps and joins. */
export interface Shape {
  d: string;
  fill?: string;
  stroke?: string;
  strokeWidth?: number;
  opacity?: number;
}

type Attributes = Record<string, string>;

const number = (attributes: Attributes, name: string) => Number(attributes[name] ?? 0);

function ellipse(cx: number, cy: number, rx: number, ry: number): string {
  return `M${cx - rx} ${cy}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0z`;
}

function roundedBox(x: number, y: number, width: number, height: number, r: number): string {
  const corner = (dx: number, dy: number) => (r ? `a${r} ${r} 0 0 1 ${dx} ${dy}` : '');
  return [
    `M${x + r} ${y}h${width - 2 * r}${corner(r, r)}v${height - 2 * r}${corner(-r, r)}`,
    `h${2 * r - width}${corner(-r, -r)}v${2 * r - height}${corner(r, -r)}z`,
  ].join('');
}

const outlines: Record<string, (attributes: Attributes) => string> = {
  path: ({ d = '' }) => d.replaceAll(/\s+/g, ' ').trim(),
  circle: (a) => ellipse(number(a, 'cx'), number(a, 'cy'), number(a, 'r'), number(a, 'r')),
  ellipse: (a) => ellipse(number(a, 'cx'), number(a, 'cy'), number(a, 'rx'), number(a, 'ry')),
  rect: (a) =>
    roundedBox(
      number(a, 'x'),
      number(a, 'y'),
      number(a, 'width'),
      number(a, 'height'),
      number(a, 'rx'),
    ),
};

function paint(attributes: Attributes): Omit<Shape, 'd'> {
  const { fill = 'currentColor', stroke, opacity } = attributes;
  return {
    ...(fill !== 'none' && { fill }),
    ...(stroke && { stroke, strokeWidth: Number(attributes['stroke-width'] ?? 1) }),
    ...(opacity && { opacity: Number(opacity) }),
  };
}

/** Parses the shapes of an SVG body; shapes inherit fill and stroke from their groups. */
export function readShapes(body: string): Shape[] {
  const shapes: Shape[] = [];
  const groups: Attributes[] = [{}];
  for (const [, closing, tag = '', text = ''] of body.matchAll(/<(\/?)(\w+)([^>]*)>/g)) {
    if (closing) {
      if (tag === 'g') groups.pop();
      continue;
    }
    const own = Object.fromEntries(
      [...text.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, name, value]) => [name, value]),
    ) as Attributes;
    const attributes = { ...groups.at(-1), ...own };
    const outline = outlines[tag];
    if (tag === 'g') groups.push(attributes);
    else if (outline) shapes.push({ d: outline(attributes), ...paint(attributes) });
    else throw new Error(`An icon holds <${tag}>, which cannot be compiled.`);
  }
  return shapes;
}
