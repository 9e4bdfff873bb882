/*
 * Writes a Lottie animation as JSON, assembled from small builders that return plain objects.
 * Colours and points become shape groups, the groups become layers, and only a layer's position or
 * rotation is animated. The motions end on the pose they began with, so the loop has no visible
 * seam.
 */
import { writeFileSync } from 'node:fs';

// Run by hand; its output is committed. A rider bobs on a scooter whose wheels turn.

const OUTPUT = 'src/assets/animations/reminderRider.json';
/**
 * At the 50 frames a second declared below, one loop lasts 2.2 s.
 */
const FRAMES = 110;

const [BLUE, NAVY, PALE, LIME, SKIN, WHITE] = [
  '1759FF',
  '0D2964',
  'E8EEFF',
  'E4F501',
  'E0A373',
  'FFFFFF',
] as const;

/**
 * `a: 0` marks a Lottie property as constant; `moving` produces the animated kind.
 */
const fixed = (k: unknown) => ({ a: 0, k });
/**
 * Lottie wants channels from 0 to 1 and an alpha: 'E4F501' becomes [0.894, 0.961, 0.004, 1].
 */
const color = (hex: string) =>
  fixed(
    [0, 2, 4].map((at) => Number((parseInt(hex.slice(at, at + 2), 16) / 255).toFixed(3))).concat(1),
  );

/** Moves linearly through `values`, evenly spread over the loop. */
const moving = (values: number[][]) => ({
  a: 1,
  k: values.map((s, index) => ({
    t: (FRAMES * index) / (values.length - 1),
    s,
    o: { x: [0], y: [0] },
    i: { x: [1], y: [1] },
  })),
});

const AT_REST = {
  a: fixed([0, 0]),
  p: fixed([0, 0]),
  s: fixed([100, 100]),
  r: fixed(0),
  o: fixed(100),
};
const group = (...items: object[]) => ({ ty: 'gr', it: [...items, { ty: 'tr', ...AT_REST }] });
const fill = (hex: string) => ({ ty: 'fl', c: color(hex), o: fixed(100) });

const disc = (hex: string, x: number, y: number, size: number) =>
  group({ ty: 'el', p: fixed([x, y]), s: fixed([size, size]) }, fill(hex));
const box = (hex: string, centre: number[], size: number[], radius: number) =>
  group({ ty: 'rc', p: fixed(centre), s: fixed(size), r: fixed(radius) }, fill(hex));

/**
 * All tangents are zero, which keeps the segments between the points straight, so one array serves
 * for both directions.
 */
function line(hex: string, width: number, ...v: number[][]) {
  const corners = v.map(() => [0, 0]);
  return group(
    { ty: 'sh', ks: fixed({ v, i: corners, o: corners, c: false }) },
    { ty: 'st', c: color(hex), o: fixed(100), w: fixed(width), lc: 2, lj: 2 },
  );
}

/** `shapes` are listed from back to front; Lottie wants the reverse. */
const layer = (nm: string, shapes: object[], motion: object = {}) => ({
  ty: 4,
  nm,
  ip: 0,
  op: FRAMES + 0.5,
  st: 0,
  ks: { ...AT_REST, ...motion },
  shapes: shapes.toReversed(),
});

/**
 * 1080 degrees are three whole turns, so the last frame matches the first. The short line across
 * the hub makes the turning visible.
 */
const wheel = (x: number) =>
  layer('wheel', [disc(NAVY, 0, 0, 22), disc(WHITE, 0, 0, 12), line(NAVY, 2, [-5, 0], [5, 0])], {
    p: fixed([x, 98]),
    r: moving([[0], [1080]]),
  });

const scooter = [
  box(BLUE, [38, 85], [38, 20], 10),
  line(BLUE, 7, [44, 92], [74, 92], [85, 80], [81, 56]),
  line(BLUE, 7, [85, 80], [95, 85]),
  box(NAVY, [42, 73], [30, 6], 3),
  disc(LIME, 88, 61, 8),
];
const rider = [
  box(LIME, [29, 54], [26, 28], 5),
  disc(BLUE, 29, 54, 10),
  line(NAVY, 9, [50, 67], [66, 70], [65, 85]),
  line(BLUE, 15, [50, 62], [54, 46]),
  line(BLUE, 7, [56, 46], [66, 55], [75, 54]),
  disc(SKIN, 79, 54, 7),
  disc(NAVY, 57, 27, 23),
  box(SKIN, [62, 31], [14, 12], 5),
  disc(NAVY, 65, 29, 2.5),
];
/**
 * Eleven values give a keyframe every 11 frames: five rises of 1.5 units, with 0 at both ends.
 */
const bobbing = Array.from({ length: 11 }, (_, step) => [0, step % 2 ? -1.5 : 0]);

/**
 * Written from back to front, then reversed, because Lottie draws its first layer on top. The
 * wheels are layers of their own, so they stay on the ground while the rider and scooter bob.
 */
const layers = [
  layer('backdrop', [disc(PALE, 60, 60, 112), line('A2BCFF', 2, [14, 110], [106, 110])]),
  wheel(34),
  wheel(90),
  layer('rider', [...scooter, ...rider], { p: moving(bobbing) }),
].toReversed();

const animation = {
  v: '5.7.0',
  fr: 50,
  ip: 0,
  op: FRAMES + 0.5,
  w: 120,
  h: 123,
  assets: [],
  layers,
};
writeFileSync(OUTPUT, `${JSON.stringify(animation)}\n`);
