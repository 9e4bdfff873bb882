import { createGraphqlHandler } from './graphql.ts';
import { serveFile } from './staticFiles.ts';
import type { World } from './world.ts';

export type Handler = (request: Request) => Response | Promise<Response>;

/**
 * One handler for everything the app talks to. Routes are tried in order and match the beginning
 * of the path.
 */
export function createApp(world: World): Handler {
  const graphql = createGraphqlHandler(world);
  const routes: [prefix: string, handler: Handler][] = [
    ['/hub-config/graphql', (request) => graphql.fetch(request)],
    ['/graphql', (request) => graphql.fetch(request)],
    ['/', serveFile],
  ];
  return async (request) => {
    const { pathname } = new URL(request.url);
    const route = routes.find(([prefix]) => pathname.startsWith(prefix));
    try {
      return route ? await route[1](request) : new Response('Not found', { status: 404 });
    } catch (error) {
      console.error(error);
      return new Response('The server could not answer that request', { status: 500 });
    }
  };
}
