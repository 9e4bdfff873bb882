import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { createServerAdapter } from '@whatwg-node/server';
import { type World, createWorld } from '../world/world.ts';
import { createApp } from './createApp.ts';
import { forwardSockets, forwardTo } from './forward.ts';
import { serveApp } from './staticFiles.ts';

export interface RunningServer {
  url: string;
  world: World;
  close: () => void;
}

/**
 * Starts the outside world on a port; 0 takes any free one. The app's own files come from the last
 * build or, with `bundler`, from the bundler at that address.
 */
export function listen(port: number, bundler?: string): Promise<RunningServer> {
  const world = createWorld();
  const app = createApp(world, bundler ? forwardTo(bundler) : serveApp);
  const handle = createServerAdapter(app);
  const server = createServer((request, response) => void handle(request, response));
  if (bundler) forwardSockets(server, bundler);
  return new Promise((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', () => {
      const address = server.address() as AddressInfo;
      resolve({
        url: `http://localhost:${address.port}`,
        world,
        close: () => {
          server.closeAllConnections();
          server.close();
        },
      });
    });
  });
}
