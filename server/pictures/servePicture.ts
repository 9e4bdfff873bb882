import type { Handler } from '../http/createApp.ts';
import type { World } from '../world/world.ts';
import { drawFlag } from './flags.ts';
import { drawBack, drawPackshot, drawServed } from './packshots.ts';
import { drawScene } from './scenes.ts';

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

const drawings: Record<string, Draw> = {
  products: drawProduct,
  categories: drawCategory,
  flags: (_world, name) => drawFlag(name),
  scenes: ({ scenes }, name) => {
    const scene = scenes.get(name);
    return scene && drawScene(scene);
  },
};

/**
 * Draws "/pictures/KIND/NAME.svg". The app also asks for "/public" below the address of a campaign's
 * picture, and for formats and sizes; a drawing fits every size.
 */
export function createPictureHandler(world: World): Handler {
  return (request) => {
    const [, , kind = '', file = ''] = new URL(request.url).pathname.split('/');
    const draw = Object.hasOwn(drawings, kind) ? drawings[kind] : undefined;
    const svg = draw?.(world, file.replace(/\.svg$/, ''));
    if (!svg) return new Response('Not found', { status: 404 });
    return new Response(svg, {
      headers: { 'content-type': 'image/svg+xml', 'cache-control': 'public, max-age=3600' },
    });
  };
}
