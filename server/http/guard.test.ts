// @vitest-environment node
import { once } from 'node:events';
import { type Server, createServer } from 'node:http';
import { type AddressInfo, connect } from 'node:net';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { createWorld } from '../world/world.ts';
import { createApp } from './createApp.ts';
import { type RunningServer, listen } from './listen.ts';

/**
 * Shared by all tests in this file and started once, so a test that relies on a value in the world
 * sets it first.
 */
let server: RunningServer;
let bundler: Server;
/** The paths of the upgrade requests that reached the bundler. */
const upgrades: string[] = [];

beforeAll(async () => {
  // Plays the bundler: it notes the path of each upgrade request and accepts it, then closes the
  // socket.
  bundler = createServer().on('upgrade', ({ url = '' }, socket) => {
    upgrades.push(url);
    socket.end(
      'HTTP/1.1 101 Switching Protocols\r\nconnection: upgrade\r\nupgrade: websocket\r\n\r\n',
    );
  });
  // The bundler must be listening first, because its free port is known only then and `listen`
  // needs the full origin.
  await once(bundler.listen(0, '127.0.0.1'), 'listening');
  const { port } = bundler.address() as AddressInfo;
  server = await listen(0, { bundler: `http://127.0.0.1:${port}` });
});
afterAll(() => {
  server.close();
  bundler.close();
});

/** Over a raw socket, because `fetch` would correct the target and the `Host` header. */
async function statusOf(requestLine: string, headers: object = {}, body = ''): Promise<number> {
  const socket = connect(Number(new URL(server.url).port), '127.0.0.1');
  // The given headers come last, so a case can replace the default host. The length counts
  // characters, which equals bytes only while bodies are plain ASCII.
  const all = { host: 'localhost:4000', 'content-length': body.length, ...headers };
  const lines = Object.entries(all).map(([name, value]) => `${name}: ${value}\r\n`);
  socket.write(`${requestLine} HTTP/1.1\r\n${lines.join('')}\r\n${body}`);
  // The first chunk is enough, as it begins with the status line: `HTTP/1.1 403 Forbidden` splits
  // at the spaces into 403 as its second part.
  const [head] = await once(socket, 'data');
  socket.destroy();
  return Number(String(head).split(' ')[1]);
}

test.each([
  ['GET /control', {}, 200],
  ['GET /control', { origin: 'http://localhost:4000' }, 200],
  ['GET /control', { host: '10.0.2.2:4000' }, 200],
  ['GET /control', { host: 'evil.test:4000' }, 403],
  ['GET /control', { host: 'localhost.evil.test' }, 403],
  ['GET /control', { host: 'evil.test', 'x-forwarded-host': 'localhost' }, 403],
  ['POST /control/reset', { origin: 'https://evil.test' }, 403],
  ['POST /control/reset', { origin: 'http://localhost:5000' }, 403],
  ['POST /sign-in/send-code', { origin: 'null' }, 403],
  ['POST /graphql', { origin: 'https://evil.test' }, 403],
  ['OPTIONS /control/reset', {}, 405],
  ['HEAD /control/reset', {}, 405],
  ['GET /control/reset', {}, 405],
  ['GET /panel/%E0%A4%A', {}, 400],
])('%s with %o gets %d and changes nothing', async (requestLine, headers, status) => {
  // Set before the request and read after it, so a request that altered the flag despite its
  // status would fail the test.
  server.world.acceptsPayments = false;
  expect(await statusOf(requestLine, headers)).toBe(status);
  expect(server.world.acceptsPayments).toBe(false);
});

test('a body over 1 MB is refused', async () => {
  // 1,100,000 spaces are as many bytes, just above the limit of 1,048,576.
  expect(await statusOf('POST /graphql', {}, ' '.repeat(1_100_000))).toBe(413);
});

test('GraphQL sends no CORS headers and serves no explorer', async () => {
  // The server's own origin gets past the guard, so the answer comes from GraphQL; accepting HTML
  // is how a browser would ask for an explorer.
  const headers = { origin: server.url, accept: 'text/html' };
  const response = await fetch(`${server.url}/graphql`, { headers });
  expect(response.headers.get('access-control-allow-origin')).toBeNull();
  expect(await response.text()).not.toContain('<script');
});

test('the host of the phone’s origin setting is accepted, and no other on its network', async () => {
  const app = createApp(createWorld(), { phoneOrigin: 'http://192.168.1.20:4000' });
  const statusAt = async (host: string) =>
    (await app(new Request(`http://${host}:4000/api/frontend`))).status;
  expect([await statusAt('192.168.1.20'), await statusAt('192.168.1.21')]).toEqual([200, 403]);
});

test('only a trusted upgrade request for a path is forwarded to the bundler', async () => {
  const upgrade = (target: string, headers = {}) =>
    statusOf(`GET ${target}`, { connection: 'upgrade', upgrade: 'websocket', ...headers });
  const { port } = bundler.address() as AddressInfo;
  // A full URL as the target does not begin with a slash, so it is refused.
  expect(await upgrade('http://x/')).toBe(403);
  // Joined to the bundler's origin as text, this target would turn the part before `@` into user
  // information.
  expect(await upgrade(`*@127.0.0.1:${port}/x`)).toBe(403);
  expect(await upgrade('/hot', { origin: 'https://evil.test' })).toBe(403);
  expect(await upgrade('/hot')).toBe(101);
  // One entry proves that the three refused requests never reached the bundler, since one of them
  // also asked for `/hot`.
  expect(upgrades).toEqual(['/hot']);
});
