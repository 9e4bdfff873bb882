// @vitest-environment node
import sharp from 'sharp';
import { expect, test, vi } from 'vitest';
import { createAsk } from '../testing/ask.ts';
import { createWorld } from '../world/world.ts';
import { drawPackshot } from './packshots.ts';
import { createPictureCache } from './pictureCache.ts';
import { drawScene } from './scenes.ts';
import { createPictureHandler } from './servePicture.ts';

const world = createWorld();
const handler = createPictureHandler(world);
/**
 * Calls the handler directly, without a server. The host only makes the URL absolute.
 */
const get = async (path: string) => handler(new Request(`http://localhost/pictures/${path}`));
const [sku] = world.products.keys();
const smallBanner = world.scenes.entries().find(([, { format }]) => format === 'small')?.[0];

// The expected sizes follow from the handler's rules: a banner of 346 × 137 doubles to 692 × 274
// when no size is asked for, 90000 is capped at 1200, and a single side keeps the aspect ratio.
test.each([
  [`products/${sku}.webp?format=webp&width=339&height=339`, 339, 339],
  [`products/${sku}-served.webp?height=100`, 100, 100],
  [`products/${sku}.webp?width=90000`, 1200, 1200],
  ['categories/fruit.webp', 400, 400],
  [`scenes/${smallBanner}/public`, 692, 274],
  ['flags/br.webp?width=120&height=120', 120, 84],
])('%s is a WebP of %d × %d', async (path, width, height) => {
  const response = await get(path);
  expect(response.headers.get('content-type')).toBe('image/webp');
  const metadata = await sharp(await response.bytes()).metadata();
  expect(metadata).toMatchObject({ format: 'webp', width, height });
});

// Sizes are checked before the picture is looked up, hence 400 for a flag. As a kind,
// `constructor` is a property that plain objects inherit, so it must not be taken for an entry of
// the handler's table.
test.each([
  ['flags/br.webp?width=0', 400],
  ['flags/br.webp?height=wide', 400],
  ['flags/constructor.svg', 404],
  ['constructor/br.webp', 404],
  ['products/0.webp', 404],
])('%s responds with %d', async (path, status) => {
  expect((await get(path)).status).toBe(status);
});

test('the cache evicts the least recently used picture when it is full', async () => {
  const cached = createPictureCache(20);
  const render = vi.fn<(key: string) => Promise<Uint8Array<ArrayBuffer>>>(() =>
    Promise.resolve(new Uint8Array(10)),
  );
  // Two pictures of 10 bytes fit. Asking for `a` again makes `b` the oldest, so `c` evicts `b`;
  // the last `b` is then rendered a second time. Awaiting each call keeps this order.
  for (const key of 'abacab') await cached(key, () => render(key));
  expect(render.mock.calls.join('')).toBe('abcb');
});

test('every product, category and campaign can be drawn', () => {
  // Keeps one product for each pair of shape and emoji, which spares drawing near duplicates.
  const looks = new Map(
    world.products.values().map((item) => [`${item.picture.shape} ${item.picture.emoji}`, item]),
  );
  const scenes = [...world.categories.BR.map(({ picture }) => picture), ...world.scenes.values()];
  // A missing value or failed sum does not throw in a template string; it ends up in the markup as
  // one of these words.
  const isBroken = (svg: string) => /undefined|NaN/.test(svg);
  // Comparing the filtered list with an empty one makes a failure show the broken items.
  expect([...looks.values()].filter((product) => isBroken(drawPackshot(product)))).toEqual([]);
  expect(scenes.filter((scene) => isBroken(drawScene(scene)))).toEqual([]);
});

test.each(['hub-br-sao-paulo', 'hub-mx-ciudad-de-mexico'])(
  'in %s, neighbours among the first six products of a category look different',
  async (hubId) => {
    const { data } = await createAsk(world)(`{
      availableCategories(hubId: "${hubId}") {
        categories { subCategories { products { cmsProduct { sku } } } }
      }
    }`);
    for (const { subCategories } of data.availableCategories.categories) {
      const listed: { cmsProduct: { sku: string } }[] = subCategories[0].products.slice(0, 6);
      const products = listed.flatMap(({ cmsProduct }) => world.products.get(cmsProduct.sku) ?? []);
      const pictures = products.map(drawPackshot);
      // The first product has no predecessor: `pictures[-1]` is undefined and never equals a
      // string.
      const repeated = products.filter((_, index) => pictures[index] === pictures[index - 1]);
      expect(repeated.map(({ title }) => title)).toEqual([]);
    }
  },
);
