import type { Browser, Page } from 'playwright-core';
import { test as base } from 'vitest';
import { launchBrowser } from '../scripts/browser.ts';
import { type RunningServer, listen } from '../server/listen.ts';

interface JourneyContext {
  server: RunningServer;
  browser: Browser;
  /** A page of a phone's size, on which nothing is open yet. */
  phone: Page;
}

/** A test in a real browser; the journeys of one file share a world. */
export const test = base.extend<JourneyContext>({
  server: [
    async ({}, provide) => {
      const server = await listen(0);
      await provide(server);
      server.close();
    },
    { scope: 'file' },
  ],
  browser: [
    async ({}, provide) => {
      const browser = await launchBrowser();
      await provide(browser);
      await browser.close();
    },
    { scope: 'file' },
  ],
  phone: async ({ browser }, provide) => {
    const page = await browser.newPage({ viewport: { width: 375, height: 812 } });
    await provide(page);
    await page.close();
  },
});
