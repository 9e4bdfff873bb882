import { type IncomingMessage, type Server, request as httpRequest } from 'node:http';
import type { Duplex } from 'node:stream';
import type { Handler } from './createApp.ts';

/** Hands requests on to another local server, as when the app comes from its bundler. */
export function forwardTo(origin: string): Handler {
  return async (request) => {
    const { pathname, search } = new URL(request.url);
    const answer = await fetch(origin + pathname + search, {
      headers: { accept: request.headers.get('accept') ?? '*/*' },
    });
    const headers = new Headers(answer.headers);
    headers.delete('content-encoding');
    headers.delete('content-length');
    return new Response(answer.body, { status: answer.status, headers });
  };
}

/** The same for web sockets, over which the bundler sends each change. */
export function forwardSockets(server: Server, origin: string): void {
  server.on('upgrade', (incoming: IncomingMessage, client: Duplex) => {
    const onward = httpRequest(origin + (incoming.url ?? '/'), { headers: incoming.headers });
    onward.on('upgrade', (answer, bundler) => {
      const lines = Object.entries(answer.headers).map(
        ([name, value]) => `${name}: ${String(value)}`,
      );
      client.write(`HTTP/1.1 101 Switching Protocols\r\n${lines.join('\r\n')}\r\n\r\n`);
      client.pipe(bundler).pipe(client);
      client.on('error', () => bundler.destroy());
      bundler.on('error', () => client.destroy());
    });
    onward.on('error', () => client.destroy());
    onward.end();
  });
}
