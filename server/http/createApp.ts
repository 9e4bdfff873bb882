import { serveOutsidePage } from '../pages/outsidePages.ts';
import { createPictureHandler } from '../pictures/servePicture.ts';
import { catchUpOrders } from '../world/orderLifecycle.ts';
import type { World } from '../world/world.ts';
import { createControlHandler } from './control.ts';
import { createGraphqlHandler } from './graphql.ts';
import { createSignInHandler } from './signIn.ts';
import { serveApp, servePanel } from './staticFiles.ts';
import { createToggleHandler } from './toggles.ts';

export type Handler = (request: Request) => Response | Promise<Response>;

function isReadable(address: string): boolean {
  try {
    decodeURIComponent(new URL(address).pathname);
    return true;
  } catch {
    return false;
  }
}

/**
 * One handler for everything the app talks to. The first route whose path begins the request's
 * answers; what no route takes is a file of the app.
 */
export function createApp(world: World, appFiles: Handler = serveApp): Handler {
  const graphql = createGraphqlHandler(world);
  /** What a phone reaches only while it is online. */
  const overNetwork =
    (handler: Handler): Handler =>
    (request) =>
      world.isOnline ? handler(request) : new Response('The phone is offline', { status: 503 });
  const routes: [path: string, handler: Handler][] = [
    ['/hub-config/graphql', overNetwork((request) => graphql.fetch(request))],
    ['/graphql', overNetwork((request) => graphql.fetch(request))],
    ['/pages', serveOutsidePage],
    ['/pictures', createPictureHandler(world)],
    ['/sign-in', overNetwork(createSignInHandler(world))],
    ['/api/frontend', overNetwork(createToggleHandler(world))],
    ['/control', createControlHandler(world)],
    ['/panel', servePanel],
  ];
  return async (request) => {
    if (!isReadable(request.url))
      return new Response('Nobody can read that address', { status: 400 });
    const { pathname } = new URL(request.url);
    const [, handler] = routes.find(([path]) => `${pathname}/`.startsWith(`${path}/`)) ?? [];
    try {
      catchUpOrders(world);
      if (pathname === '/') return await servePanel(request);
      return await (handler ?? appFiles)(request);
    } catch (error) {
      console.error(error);
      return new Response('The server could not answer that request', { status: 500 });
    }
  };
}
