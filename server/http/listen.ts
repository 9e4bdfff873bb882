import { type ServerResponse, createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { createServerAdapter } from '@whatwg-node/server';
import { type World, createWorld } from '../world/world.ts';
import { createApp } from './createApp.ts';
import { forwardSockets, forwardTo } from './forward.ts';
import { isLoopback } from './guard.ts';
import { BrokenConnection } from './network.ts';

const KEEP_ALIVE_MS = 120_000;

export interface RunningServer {
  url: string;
  world: World;
  close: () => void;
}

interface ListenOptions {
  /** The bundler's origin. With it the app's files come from there, not from the last build. */
  bundler?: string;
  /** The origin at which a phone reaches this server. Unless it is local, all interfaces are open. */
  phoneOrigin?: string;
}

function breakConnection({ socket }: ServerResponse, { isMidResponse }: BrokenConnection): void {
  // The announced body never follows.
  const head = 'HTTP/1.1 200 OK\r\ncontent-type: application/json\r\ncontent-length: 1000\r\n\r\n';
  if (isMidResponse) socket?.end(head);
  else socket?.destroy();
}

/** Starts the server on a port; 0 takes any free one. */
export function listen(
  port: number,
  { bundler, phoneOrigin }: ListenOptions = {},
): Promise<RunningServer> {
  const world = createWorld();
  const app = createApp(world, { appFiles: bundler ? forwardTo(bundler) : undefined, phoneOrigin });
  const handle = createServerAdapter<{ res: ServerResponse }>(async (request, { res }) => {
    try {
      return await app(request);
    } catch (error) {
      if (!(error instanceof BrokenConnection)) throw error;
      breakConnection(res, error);
      // The adapter needs a response; the socket is closed, so it is never sent.
      return new Response();
    }
  });
  const server = createServer((request, response) => void handle(request, response));
  // At Node's 5 s, a busy server closes a connection that a client has just reused.
  server.keepAliveTimeout = KEEP_ALIVE_MS;
  if (bundler) forwardSockets(server, bundler, phoneOrigin);
  const host = phoneOrigin && !isLoopback(phoneOrigin) ? '0.0.0.0' : '127.0.0.1';
  return new Promise((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, host, () => {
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
