import { createGraphqlHandler } from './graphql.ts';
import { createSignInHandler } from './signIn.ts';
import { serveApp, servePanel } from './staticFiles.ts';
import { createToggleHandler } from './toggles.ts';
import type { World } from './world.ts';

export type Handler = (request: Request) => Response | Promise<Response>;

/**
 * One handler for everything the app talks to. The first route whose path begins the request's
 * answers; what no route takes is a file of the app.
 */
export function createApp(world: World, appFiles: Handler = serveApp): Handler {
  const graphql = createGraphqlHandler(world);
  const routes: [path: string, handler: Handler][] = [
    ['/hub-config/graphql', (request) => graphql.fetch(request)],
    ['/graphql', (request) => graphql.fetch(request)],
    ['/sign-in', createSignInHandler(world)],
    ['/api/frontend', createToggleHandler(world)],
    ['/panel', servePanel],
  ];
  return async (request) => {
    const { pathname } = new URL(request.url);
    const [, handler] = routes.find(([path]) => `${pathname}/`.startsWith(`${path}/`)) ?? [];
    try {
      if (pathname === '/') return await servePanel(request);
      return await (handler ?? appFiles)(request);
    } catch (error) {
      console.error(error);
      return new Response('The server could not answer that request', { status: 500 });
    }
  };
}
