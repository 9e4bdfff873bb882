import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { createServerAdapter } from '@whatwg-node/server';
import { createApp } from './createApp.ts';
import { createWorld } from './world.ts';

export interface RunningServer {
  url: string;
  close: () => void;
}

/** Starts the outside world on a port; 0 takes any free one. */
export function listen(port: number): Promise<RunningServer> {
  const server = createServer(createServerAdapter(createApp(createWorld())));
  return new Promise((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', () => {
      const address = server.address() as AddressInfo;
      resolve({
        url: `http://localhost:${address.port}`,
        close: () => {
          server.closeAllConnections();
          server.close();
        },
      });
    });
  });
}
