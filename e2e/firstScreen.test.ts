import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Browser } from 'playwright-core';
import { launchBrowser } from '../scripts/browser.ts';
import { type RunningServer, listen } from '../server/listen.ts';

let server: RunningServer;
let browser: Browser;

beforeAll(async () => {
  [server, browser] = await Promise.all([listen(0), launchBrowser()]);
});
afterAll(async () => {
  await browser.close();
  server.close();
});

test('a newcomer opens the app and sees its first screen', async () => {
  const page = await browser.newPage({ viewport: { width: 375, height: 812 } });
  await page.goto(`${server.url}/app`);
  await expect.poll(() => page.textContent('body')).toContain('Tovu');
});
