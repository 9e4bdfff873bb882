// @vitest-environment node
import { brotliDecompressSync, gunzipSync } from 'node:zlib';
import { expect, test } from 'vitest';
import { createWorld } from '../world/world.ts';
import { createApp } from './createApp.ts';

/**
 * Called as a function, without a port or an HTTP client, so nothing decompresses a response
 * before the test sees it.
 */
const app = createApp(createWorld());

const ask = (query: string, headers: Record<string, string> = {}) =>
  app(
    new Request('http://localhost/graphql', {
      method: 'POST',
      headers: { 'content-type': 'application/json', ...headers },
      body: JSON.stringify({ query }),
    }),
  );

// Both far exceed the limit of 1000 tokens: 3000 aliases of three tokens plus two braces make
// 9002, and 20,000 levels of three make 60,000. Parsing stops at the limit, before the nesting
// gets deep.
test.each([
  [
    '3,000 aliases',
    `{ ${Array.from({ length: 3000 }, (_, at) => `a${at}: __typename`).join(' ')} }`,
  ],
  ['20,000 levels', '{ a '.repeat(20_000) + '}'.repeat(20_000)],
])('refuses a query with %s at once', async (_case, query) => {
  const { errors } = await (await ask(query)).json();
  expect(errors).toMatchObject([{ message: expect.stringContaining('tokens') }]);
});

// Brotli wins when both are accepted; without compression the header is absent, hence null.
test.each([
  ['br, gzip', 'br', brotliDecompressSync],
  ['gzip', 'gzip', gunzipSync],
  ['identity', null, (body: Uint8Array) => body],
])('a client that accepts %s gets the encoding %s', async (accepted, encoding, decode) => {
  const slots = '{ slots(hubId: "hub-br-sao-paulo") { id begin_date end_date } }';
  const response = await ask(slots, { 'accept-encoding': accepted });
  expect(response.headers.get('content-encoding')).toBe(encoding);
  const { data } = JSON.parse(Buffer.from(decode(await response.bytes())).toString());
  expect(data.slots.length).toBeGreaterThan(10);
});
