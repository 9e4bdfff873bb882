import { once } from 'es-toolkit/function';
import type { Handler } from '../http/createApp.ts';
import type { World } from '../world/world.ts';
import { picture } from './draw.ts';
import { drawFlag } from './flags.ts';
import { drawBack, drawPackshot, drawServed } from './packshots.ts';
import { createPictureCache } from './pictureCache.ts';
import { drawScene } from './scenes.ts';

const MAX_SIDE_PX = 1200;
const MAX_CACHE_BYTES = 32 * 1024 * 1024;
/** Without a requested size, a picture is rendered for a screen of this pixel ratio. */
const DEFAULT_PIXEL_RATIO = 2;
const SVG_DPI = 72;
/** Fresh for a day, and shown for a year while the browser fetches it anew. */
const CACHE_CONTROL = 'public, max-age=86400, stale-while-revalidate=31536000';

type Draw = (world: World, name: string) => string | undefined;

const drawProduct: Draw = ({ products }, name) => {
  const [sku = '', view] = name.split('-');
  const product = products.get(sku);
  if (!product) return undefined;
  if (view === 'served') return drawServed(product);
  return view === 'back' ? drawBack(product) : drawPackshot(product);
};

const drawCategory: Draw = ({ categories }, name) => {
  const category = Object.values(categories)
    .flat()
    .find(({ id }) => id === name);
  return category && drawScene(category.picture);
};

const drawByKind: Record<string, Draw> = {
  products: drawProduct,
  categories: drawCategory,
  flags: (_world, name) => drawFlag(name),
  scenes: ({ scenes }, name) => {
    const scene = scenes.get(name);
    return scene && drawScene(scene);
  },
};

/** Loaded on first use: most tests that start a server request no picture. */
const loadSharp = once(async () => {
  const { default: sharp } = await import('sharp');
  // Each SVG filter allocates canvases. Once glibc has freed one large block, it reuses smaller ones
  // instead of returning them to the system, which makes a banner render about ten times as fast.
  await sharp(Buffer.from(picture(2000, 2000, '', '')))
    .raw()
    .toBuffer();
  return sharp;
});

/** Fits the picture inside the given size, keeping its aspect ratio. */
async function renderWebp(svg: string, width?: number, height?: number) {
  const sharp = await loadSharp();
  const image = sharp(Buffer.from(svg), { density: SVG_DPI * DEFAULT_PIXEL_RATIO });
  if (width || height) image.resize(width ?? MAX_SIDE_PX, height ?? MAX_SIDE_PX, { fit: 'inside' });
  return new Uint8Array(
    await image.webp({ quality: 86, effort: 2, smartSubsample: true }).toBuffer(),
  );
}

/**
 * Serves "/pictures/KIND/NAME.webp", with optional `width` and `height` in pixels. Further path
 * segments are ignored: the app appends "/public" to the URL of a campaign's picture.
 */
export function createPictureHandler(world: World): Handler {
  const cached = createPictureCache(MAX_CACHE_BYTES);
  return async (request) => {
    const { pathname, searchParams } = new URL(request.url);
    const sides = [searchParams.get('width'), searchParams.get('height')];
    if (sides.some((side) => side !== null && !/^[1-9]\d*$/.test(side))) {
      return new Response('Width and height must be positive whole numbers', { status: 400 });
    }
    const [width, height] = sides.map((side) =>
      side ? Math.min(Number(side), MAX_SIDE_PX) : undefined,
    );
    const [, , kind = '', file = ''] = pathname.split('/');
    const name = file.replace(/\.webp$/, '');
    const svg = Object.hasOwn(drawByKind, kind) ? drawByKind[kind]?.(world, name) : undefined;
    if (!svg) return new Response('Not found', { status: 404 });
    const webp = await cached([kind, name, width, height].join('/'), () =>
      renderWebp(svg, width, height),
    );
    return new Response(webp, {
      headers: { 'content-type': 'image/webp', 'cache-control': CACHE_CONTROL },
    });
  };
}
