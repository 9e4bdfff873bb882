import { createControlHandler } from '../control/createControlHandler.ts';
import { serveOutsidePage } from '../pages/outsidePages.ts';
import { createPictureHandler } from '../pictures/servePicture.ts';
import { API_PATHS } from '../resolvers/context.ts';
import { cardPublicKey } from '../world/cardCipher.ts';
import { catchUpOrders } from '../world/orderLifecycle.ts';
import type { World } from '../world/world.ts';
import { compressed } from './compression.ts';
import { createGraphqlHandler } from './graphql.ts';
import { guard } from './guard.ts';
import { serveMaps } from './maps.ts';
import { BrokenConnection, overNetwork } from './network.ts';
import { createSignInHandler } from './signIn.ts';
import { serveApp, servePanel } from './staticFiles.ts';
import { createToggleHandler } from './toggles.ts';

export type Handler = (request: Request) => Response | Promise<Response>;

interface AppOptions {
  /** Serves the app's own files; by default those of the last build. */
  appFiles?: Handler;
  /** The origin at which a phone reaches this server; its host is accepted besides localhost. */
  phoneOrigin?: string;
}

/**
 * One handler for everything the app talks to. The first route whose path is a prefix of the
 * request's responds; any other path is a file of the app. Rejects with `BrokenConnection` when
 * the network is off or a fault drops the connection.
 */
export function createApp(
  world: World,
  { appFiles = serveApp, phoneOrigin }: AppOptions = {},
): Handler {
  const upToDate =
    (handler: Handler): Handler =>
    (request) => {
      catchUpOrders(world);
      return handler(request);
    };
  /** A service that the phone reaches over its network. */
  const remote = (handler: Handler) => overNetwork(world, upToDate(handler));

  const yoga = createGraphqlHandler(world);
  const graphql = remote(async (request) => compressed(request, await yoga.fetch(request)));
  const routes: [path: string, handler: Handler][] = [
    ['/hub-config/graphql', graphql],
    [API_PATHS.BR, graphql],
    [API_PATHS.MX, graphql],
    ['/maps', remote(serveMaps)],
    ['/pages', remote((request) => serveOutsidePage(world, request))],
    ['/payments/public-key', remote(() => new Response(cardPublicKey()))],
    ['/pictures', remote(createPictureHandler(world))],
    ['/sign-in', remote(createSignInHandler(world))],
    ['/api/frontend', remote(createToggleHandler(world))],
    ['/control', upToDate(createControlHandler(world))],
    ['/panel', servePanel],
  ];
  return guard(async (request) => {
    const { pathname } = new URL(request.url);
    const [, handler] = routes.find(([path]) => `${pathname}/`.startsWith(`${path}/`)) ?? [];
    try {
      if (pathname === '/') return await servePanel(request);
      return await (handler ?? appFiles)(request);
    } catch (error) {
      if (error instanceof BrokenConnection) throw error;
      console.error(error);
      return new Response('The server could not answer that request', { status: 500 });
    }
  }, phoneOrigin);
}
