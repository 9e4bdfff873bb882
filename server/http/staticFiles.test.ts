// @vitest-environment node
import { expect, test } from 'vitest';
import { createWorld } from '../world/world.ts';
import { createApp } from './createApp.ts';

const app = createApp(createWorld());

test('a path cannot leave the folders that are served', async () => {
  for (const path of [
    '/panel/..%2f..%2fpackage.json',
    '/panel/..%2f123456..%2fhttp/signIn.ts',
    '/panel/fonts/..%2fpackage.json',
    '/..%2f..%2fpackage.json',
    '/panel/%2e%2e/graphql.ts',
  ]) {
    expect((await app(new Request(`http://localhost${path}`))).status).toBe(404);
  }
});
