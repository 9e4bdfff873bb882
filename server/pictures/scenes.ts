import { type BackdropName, backdrops } from './backdrops.ts';
import { groundShade, groundShadow, picture, place, text } from './draw.ts';

/** A designed picture: things on a backdrop, and words where the app puts none of its own. */
export interface Scene {
  format: SceneFormat;
  backdrop: BackdropName;
  /** Emoji references, the most important first. */
  things: string[];
  headline?: string;
  line?: string;
}

export type SceneFormat =
  | 'egg'
  | 'large'
  | 'logo'
  | 'narrow'
  | 'recipe'
  | 'small'
  | 'tile'
  | 'wide';

type Spot = [x: number, y: number, size: number, turn?: number];

interface Layout {
  width: number;
  height: number;
  /** Where the things go, the most important first; the app writes on what stays free. */
  spots: Spot[];
  /** Circles that give the backdrop depth. */
  rings: [x: number, y: number, radius: number][];
}

const layouts: Record<SceneFormat, Layout> = {
  // Cut to an oval, and a sixth of the height is cropped away.
  egg: {
    width: 286,
    height: 188,
    spots: [
      [143, 96, 108],
      [74, 112, 74, -12],
      [213, 112, 74, 12],
      [104, 58, 46, -18],
      [186, 58, 46, 16],
    ],
    rings: [
      [143, 94, 92],
      [143, 94, 62],
    ],
  },
  // The title stands at the top left, a badge at the bottom left.
  large: {
    width: 370,
    height: 280,
    spots: [
      [250, 190, 144],
      [150, 222, 88, -14],
      [332, 124, 74, 14],
      [336, 234, 70, 10],
      [302, 60, 52, -16],
    ],
    rings: [
      [252, 188, 128],
      [252, 188, 88],
    ],
  },
  logo: { width: 200, height: 200, spots: [[100, 100, 124]], rings: [[100, 100, 78]] },
  narrow: {
    width: 346,
    height: 80,
    spots: [
      [290, 42, 68],
      [234, 52, 46, -12],
      [336, 20, 34, 14],
    ],
    rings: [
      [290, 42, 56],
      [290, 42, 38],
    ],
  },
  // Anchored to the right, where 250 of the 336 can be seen.
  recipe: {
    width: 336,
    height: 176,
    spots: [
      [214, 92, 138],
      [116, 122, 62, -12],
      [308, 120, 58, 12],
      [132, 52, 42, -14],
      [300, 48, 42, 16],
    ],
    rings: [
      [214, 92, 100],
      [214, 92, 74],
    ],
  },
  small: {
    width: 346,
    height: 137,
    spots: [
      [264, 72, 102],
      [196, 96, 56, -12],
      [324, 100, 58, 12],
      [326, 36, 42, 16],
    ],
    rings: [
      [264, 70, 84],
      [264, 70, 56],
    ],
  },
  tile: {
    width: 200,
    height: 200,
    spots: [
      [100, 116, 112],
      [52, 74, 70, -14],
      [148, 74, 70, 14],
    ],
    rings: [[100, 100, 74]],
  },
  // A round logo straddles the lower edge.
  wide: {
    width: 390,
    height: 195,
    spots: [
      [195, 88, 112],
      [104, 104, 84, -10],
      [286, 104, 84, 10],
      [36, 74, 60, -16],
      [354, 74, 60, 16],
    ],
    rings: [
      [195, 90, 130],
      [195, 90, 90],
    ],
  },
};

/** Things further back come first. Those in the lower half stand, the others float. */
function drawThings(things: string[], { spots, height }: Layout): string {
  return spots
    .slice(0, things.length)
    .map(([x, y, size, turn], index) => {
      const shadow = y > height / 2 ? groundShadow(x, y + size * 0.47, size * 1.05, 0.4) : '';
      return shadow + place(things[index] ?? '', x, y, size, turn);
    })
    .toReversed()
    .join('');
}

function drawWords({ headline, line, backdrop }: Scene, { height }: Layout): string {
  const { ink } = backdrops[backdrop];
  if (!headline) return '';
  const middle = height / 2;
  return [
    text(headline, {
      x: 20,
      y: line ? middle - 10 : middle,
      size: 25,
      width: 186,
      fill: ink,
      align: 'start',
    }),
    line &&
      text(line, {
        x: 20,
        y: middle + 14,
        size: 12,
        width: 180,
        fill: ink,
        face: 'plain',
        align: 'start',
      }),
  ].join('');
}

export function drawScene(scene: Scene): string {
  const layout = layouts[scene.format];
  const { width, height, spots, rings } = layout;
  const { light, deep } = backdrops[scene.backdrop];
  const [[x, y] = [width / 2, height / 2]] = spots;
  const defs = [
    groundShade,
    `<radialGradient id="sky" gradientUnits="userSpaceOnUse" cx="${x}" cy="${y}" r="${width * 0.72}">`,
    `<stop offset="0" stop-color="${light}"/><stop offset="1" stop-color="${deep}"/></radialGradient>`,
  ].join('');
  return picture(
    width,
    height,
    defs,
    [
      `<rect width="${width}" height="${height}" fill="url(#sky)"/>`,
      ...rings.map(
        ([cx, cy, r]) => `<circle cx="${cx}" cy="${cy}" r="${r}" fill="#fff" opacity=".16"/>`,
      ),
      drawThings(scene.things, layout),
      drawWords(scene, layout),
    ].join(''),
  );
}
