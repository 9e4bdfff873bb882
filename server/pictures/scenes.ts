import { type BackdropName, backdrops } from './backdrops.ts';
import { groundShade, groundShadow, picture, place, text } from './draw.ts';

/** A banner or tile: emoji on a backdrop, with text only where the app overlays none. */
export interface Scene {
  format: SceneFormat;
  backdrop: BackdropName;
  /** Emoji references, the most important first. */
  emojis: string[];
  headline?: string;
  line?: string;
}

export type SceneFormat =
  | 'collection'
  | 'egg'
  | 'large'
  | 'logo'
  | 'narrow'
  | 'recipe'
  | 'small'
  | 'tile';

type Spot = [x: number, y: number, size: number, degrees?: number];

interface Layout {
  width: number;
  height: number;
  /** Positions of the emoji, the most important first. They leave room for the app's text. */
  spots: Spot[];
  /** Circles that give the backdrop depth. */
  rings: [x: number, y: number, radius: number][];
}

const layouts: Record<SceneFormat, Layout> = {
  // Shown whole as a large banner with its title at the top left. The collection's sheet shows the
  // middle two thirds, with buttons in the upper corners and a round logo on the lower edge.
  collection: {
    width: 370,
    height: 280,
    spots: [
      [185, 146, 100],
      [102, 166, 72, -10],
      [268, 166, 72, 10],
      [38, 178, 50, -16],
      [332, 178, 50, 16],
    ],
    rings: [
      [185, 150, 130],
      [185, 150, 90],
    ],
  },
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
      [324, 120, 68, 14],
      [326, 234, 64, 10],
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
      [278, 41, 64],
      [228, 52, 40, -12],
      [322, 26, 30, 14],
    ],
    rings: [
      [278, 42, 56],
      [278, 42, 38],
    ],
  },
  // Anchored to the right, where 250 of the 336 can be seen.
  recipe: {
    width: 336,
    height: 176,
    spots: [
      [214, 92, 138],
      [116, 122, 62, -12],
      [302, 122, 52, 12],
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
      [262, 72, 92],
      [212, 106, 44, -12],
      [314, 102, 46, 12],
      [316, 36, 38, 16],
    ],
    rings: [
      [262, 70, 84],
      [262, 70, 56],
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
};

/** Draws back to front. Only emoji in the lower half get a ground shadow. */
function drawEmojis(emojis: string[], { spots, height }: Layout): string {
  return spots
    .slice(0, emojis.length)
    .map(([x, y, size, degrees], index) => {
      const shadow = y > height / 2 ? groundShadow(x, y + size * 0.47, size * 1.05, 0.4) : '';
      return shadow + place(emojis[index] ?? '', x, y, size, degrees);
    })
    .toReversed()
    .join('');
}

function drawTexts({ headline, line, backdrop }: Scene, { height }: Layout): string {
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
      drawEmojis(scene.emojis, layout),
      drawTexts(scene, layout),
    ].join(''),
  );
}
