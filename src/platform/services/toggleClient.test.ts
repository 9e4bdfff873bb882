import { expect, onTestFinished, test, vi } from 'vitest';
import { connectServer } from '@/testing/connectServer';
import { createToggleClient } from './toggleClient';

const brokenBody = () => new ReadableStream({ pull: (stream) => stream.error(new Error('reset')) });

test.each<[string, () => Promise<Response>]>([
  ['cancelled or reset', () => Promise.reject(new Error('fetch failed: canceled'))],
  ['answered with an error of the server', async () => new Response('', { status: 502 })],
  ['cut off in its body', async () => new Response(brokenBody())],
])('a request that is %s keeps the toggles and logs no error', async (_name, respond) => {
  const error = vi.spyOn(console, 'error');
  const { world, interceptAll } = connectServer();
  world.toggles.set('sample', { enabled: true });
  const url = 'https://localhost:3000/api/frontend';
  const client = createToggleClient({ url, clientKey: '', refreshInterval: 15, appName: 'tovu' });
  onTestFinished(() => client.stop());
  await client.start();

  const undo = interceptAll(respond);
  world.toggles.set('sample', { enabled: false });
  await client.setContextField('userId', 'ana');
  expect(client.isEnabled('sample')).toBe(true);
  expect(error).not.toHaveBeenCalled();

  undo();
  await client.setContextField('userId', 'bruno');
  expect(client.isEnabled('sample')).toBe(false);
});
