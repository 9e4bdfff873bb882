/*
 * Connects the server to a running bundler: `forwardTo` fetches files from it, and
 * `forwardSockets` joins a client's web socket to one opened there. Sockets arrive as `upgrade`
 * events and so bypass the request handler, which is why the host and origin are checked here
 * again.
 */
import { type IncomingMessage, type Server, request as httpRequest } from 'node:http';
import type { Duplex } from 'node:stream';
import type { Handler } from './createApp.ts';
import { isTrusted } from './guard.ts';

/** Proxies requests to the bundler. */
export function forwardTo(origin: string): Handler {
  return async (request) => {
    const { pathname, search } = new URL(request.url);
    const response = await fetch(origin + pathname + search, {
      headers: { accept: request.headers.get('accept') ?? '*/*' },
    });
    const headers = new Headers(response.headers);
    // `fetch` has already decompressed the body, so the bundler's encoding and length no longer
    // describe it.
    headers.delete('content-encoding');
    headers.delete('content-length');
    return new Response(response.body, { status: response.status, headers });
  };
}

/** Proxies web sockets, which the bundler uses for fast refresh. */
export function forwardSockets(server: Server, origin: string, phoneOrigin?: string): void {
  server.on('upgrade', (incoming: IncomingMessage, client: Duplex) => {
    const { url: path, headers } = incoming;
    client.on('error', () => client.destroy());
    if (!path?.startsWith('/') || !isTrusted(headers.host ?? '', headers.origin, phoneOrigin)) {
      client.end('HTTP/1.1 403 Forbidden\r\nconnection: close\r\n\r\n');
      return;
    }
    // Passed as an option: appended to `origin`, a path could change the host.
    const upstream = httpRequest(origin, { path, headers });
    upstream.on('upgrade', (response, bundler) => {
      const lines = Object.entries(response.headers).map(
        ([name, value]) => `${name}: ${String(value)}`,
      );
      // After an upgrade the client is a bare socket, so the response head is written by hand, and
      // before any piped data.
      client.write(`HTTP/1.1 101 Switching Protocols\r\n${lines.join('\r\n')}\r\n\r\n`);
      client.pipe(bundler).pipe(client);
      client.on('error', () => bundler.destroy());
      bundler.on('error', () => client.destroy());
    });
    // An ordinary response means that the bundler declined the upgrade.
    upstream.on('response', (refusal) => {
      refusal.destroy();
      client.destroy();
    });
    upstream.on('error', () => client.destroy());
    upstream.end();
  });
}
