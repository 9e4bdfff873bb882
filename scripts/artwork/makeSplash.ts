import { spawnSync } from 'node:child_process';
import { readFileSync, writeFileSync } from 'node:fs';
import { launchBrowser } from '../build/browser.ts';
import { type Shape, readShapes } from '../generate/svgShapes.ts';

// Run by hand when the wordmark or the movement changes; its output is committed.
// An egg rolls in, rocks on its yolk until it stands, and the other letters spring up around it.

const OUTPUT = 'src/assets/animations/splash.json';

/** The file lasts 2 s; the app plays it at half speed. */
const CANVAS = { width: 1080, height: 1920, frameRate: 24, frames: 48 };
const FRAMES_PER_SECOND = 12;

/** Canvas pixels, and picture pixels, for one unit of the wordmark's drawing. */
const SIZE = 2.35;
const PICTURE_SIZE = 273 / 98.5;
const MIDDLE = { x: 127.5, y: 50 };
const GROUND = 92;
/** How far the egg may move before it touches a letter. */
const GAP = 2;

const wordmark = readFileSync('src/assets/icons/logo.svg', 'utf8');
const [t, egg, , yolk, vAndU] = readShapes(wordmark.replaceAll(/<\/?svg[^>]*>/g, ''));
if (!t || !egg || !yolk || !vAndU) throw new Error('The wordmark is drawn in another way now.');
const [v = '', u = ''] = vAndU.d.split(/(?=M)/);

interface Piece {
  name: string;
  shapes: Shape[];
  /** The point of the drawing that the piece turns and grows around. */
  pivot: { x: number; y: number };
  width: number;
}

const letter = (name: string, d: string, x: number): Piece => ({
  name,
  shapes: [{ ...t, d }],
  pivot: { x, y: GROUND },
  width: 66.4,
});

const letters = [letter('t', t.d, 24), letter('v', v, 159), letter('u', u, 225)];
const rollingEgg: Piece = { name: 'egg', shapes: [egg, yolk], pivot: { x: 89, y: 50 }, width: 80 };

/** The path of a drawing as points around a centre. */
function outline(d: string, { x, y }: Piece['pivot']): [number, number][] {
  const numbers = (d.match(/[\d.]+/g) ?? []).map(Number);
  const points: [number, number][] = [];
  for (let at = 0; at + 7 < numbers.length; at += 6) {
    const [x0 = 0, y0 = 0, x1 = 0, y1 = 0, x2 = 0, y2 = 0, x3 = 0, y3 = 0] = numbers.slice(at);
    for (let s = 0; s < 1; s += 0.02) {
      const bend = (a: number, b: number, c: number, e: number) =>
        (1 - s) ** 3 * a + 3 * (1 - s) ** 2 * s * b + 3 * (1 - s) * s ** 2 * c + s ** 3 * e;
      points.push([bend(x0, x1, x2, x3) - x, bend(y0, y1, y2, y3) - y]);
    }
  }
  return points;
}

const eggOutline = outline(egg.d, rollingEgg.pivot);
/** How high the egg's centre is above the ground when the egg is turned, in radians. */
const heightAt = (turn: number) =>
  Math.max(...eggOutline.map(([x, y]) => x * Math.sin(turn) + y * Math.cos(turn)));

const SPEED = 7.5;
const ARRIVAL = (2 * Math.PI) / SPEED;
/** The egg wobbles once more after it has come to rest. */
const WOBBLE = { start: 2.75, speed: 1.7 };

/** A damped oscillation, as of a bottom-heavy object after a push. */
function rocking(since: number, speed: number): number {
  return since > 0 ? (speed / 9) * Math.exp(-2.8 * since) * Math.sin(9 * since) : 0;
}

/** The egg's rotation in radians, 0 being upright: one turn at `SPEED`, then `rocking`. */
const turnAt = (time: number) =>
  Math.min(time - ARRIVAL, 0) * SPEED +
  rocking(time - ARRIVAL, SPEED) +
  rocking(time - WOBBLE.start, WOBBLE.speed);

/** Rolling without sliding moves the centre by its height for each radian. */
function rolledTo(turn: number): number {
  const steps = 200;
  let way = 0;
  for (let step = 0; step < steps; step++) way += heightAt((turn * (step + 0.5)) / steps);
  return (way * turn) / steps;
}

const onCanvas = (x: number, y: number) => [
  CANVAS.width / 2 + (x - MIDDLE.x) * SIZE,
  CANVAS.height / 2 + (y - MIDDLE.y) * SIZE,
];

type Track = (time: number) => number[];

/** Samples a track and drops the keyframes that linear interpolation gives within `tolerance`. */
function keyframes(track: Track, tolerance: number) {
  const times = Array.from({ length: CANVAS.frames * 4 + 1 }, (_, index) => index / 4);
  const values = times.map((frame) => track(frame / FRAMES_PER_SECOND));
  const kept = new Set([0, times.length - 1]);
  const refine = (from: number, to: number): void => {
    let worst = tolerance;
    let worstAt = 0;
    for (let at = from + 1; at < to; at++) {
      const share = (at - from) / (to - from);
      const miss = Math.max(
        ...(values[at] ?? []).map((value, axis) => {
          const [first = 0, last = 0] = [values[from]?.[axis], values[to]?.[axis]];
          return Math.abs(value - first - (last - first) * share);
        }),
      );
      if (miss > worst) [worst, worstAt] = [miss, at];
    }
    if (!worstAt) return;
    kept.add(worstAt);
    refine(from, worstAt);
    refine(worstAt, to);
  };
  refine(0, times.length - 1);
  const straight = { i: { x: 1, y: 1 }, o: { x: 0, y: 0 } };
  const frames = [...kept].toSorted((a, b) => a - b);
  return {
    a: 1,
    k: frames.map((at) => ({
      t: times[at],
      s: values[at]?.map((value) => Math.round(value * 100) / 100),
      ...(at < times.length - 1 && straight),
    })),
  };
}

const still = (k: number | number[]) => ({ a: 0, k });
const pictureScale = (100 * SIZE) / PICTURE_SIZE;

function layer(piece: Piece, index: number, start: number, moves: Record<string, unknown>) {
  return {
    ty: 2,
    nm: piece.name,
    ind: index + 1,
    refId: piece.name,
    ip: Math.floor(start * FRAMES_PER_SECOND),
    op: CANVAS.frames,
    st: 0,
    sr: 1,
    bm: 0,
    ks: {
      o: still(100),
      r: still(0),
      a: still([(piece.width / 2) * PICTURE_SIZE, piece.pivot.y * PICTURE_SIZE, 0]),
      p: still([...onCanvas(piece.pivot.x, piece.pivot.y), 0]),
      s: still([pictureScale, pictureScale, 100]),
      ...moves,
    },
  };
}

/** A letter scales up from the ground with a spring overshoot. */
function springUp(start: number): Track {
  return (time) => {
    const since = Math.max(time - start, 0);
    const height = 1 - Math.exp(-7 * since) * Math.cos(15 * since);
    const width = 1 - Math.exp(-9 * since) * Math.cos(8 * since);
    return [pictureScale * width, pictureScale * height, 100];
  };
}

/** The rocking egg pushes a neighbour aside, to the left or to the right, and lets it come back. */
function jostled({ x }: Piece['pivot'], side: -1 | 1): Track {
  return (time) => {
    const way = time < ARRIVAL ? 0 : side * rolledTo(turnAt(time));
    return [...onCanvas(x + side * Math.max(way - GAP, 0), GROUND), 0];
  };
}

const springs = [ARRIVAL - 0.1, ARRIVAL + 0.3, ARRIVAL + 0.42];

async function draw(pieces: Piece[]) {
  const browser = await launchBrowser();
  const page = await browser.newPage();
  const assets = [];
  for (const { name, shapes, pivot, width } of pieces) {
    const paths = shapes.map(({ d, fill = 'none', stroke = 'none', strokeWidth = 0 }) => {
      const paint = `fill="${fill}" stroke="${stroke}" stroke-width="${strokeWidth}"`;
      return `<path d="${d}" ${paint} stroke-linecap="round" stroke-linejoin="round"/>`;
    });
    const size = { width: Math.round(width * PICTURE_SIZE), height: 273 };
    await page.setViewportSize(size);
    await page.setContent(
      `<style>body{margin:0;color:#fff}svg{display:block}</style><svg width="${size.width}" height="273" viewBox="${pivot.x - width / 2} 0 ${width} 98.5">${paths.join('')}</svg>`,
    );
    const picture = await page.screenshot({ omitBackground: true });
    const p = `data:image/png;base64,${picture.toString('base64')}`;
    assets.push({ id: name, w: size.width, h: size.height, u: '', p, e: 1 });
  }
  await browser.close();
  return assets;
}

const eggMoves = {
  p: keyframes((time) => {
    const turn = turnAt(time);
    return [...onCanvas(rollingEgg.pivot.x + rolledTo(turn), GROUND - heightAt(turn)), 0];
  }, 0.4),
  r: keyframes((time) => [(turnAt(time) * 180) / Math.PI], 0.3),
};

const animation = {
  v: '4.8.0',
  fr: CANVAS.frameRate,
  ip: 0,
  op: CANVAS.frames,
  w: CANVAS.width,
  h: CANVAS.height,
  nm: 'splash',
  ddd: 0,
  assets: await draw([...letters, rollingEgg]),
  layers: [
    layer(rollingEgg, 0, 0, eggMoves),
    ...letters.map((piece, index) => {
      const start = springs[index] ?? 0;
      return layer(piece, index + 1, start, {
        s: keyframes(springUp(start), 0.4),
        ...(index < 2 && { p: keyframes(jostled(piece.pivot, index ? 1 : -1), 0.4) }),
      });
    }),
  ],
};
writeFileSync(OUTPUT, JSON.stringify(animation));
spawnSync('oxfmt', [OUTPUT]);
