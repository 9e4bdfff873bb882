import type { Browser, Page } from 'playwright-core';
import { expect, test as base } from 'vitest';
import { launchBrowser } from '../scripts/build/browser.ts';
import { type RunningServer, listen } from '../server/http/listen.ts';
import { type ShopOptions, openShop } from './shop.ts';

interface JourneyContext {
  server: RunningServer;
  browser: Browser;
  /** Console errors that the journey provokes on purpose; add their patterns. */
  expectedErrors: RegExp[];
  /** A blank page of a phone's size. Any other console error or exception fails the journey. */
  phone: Page;
  /** Opens the shop on `phone` with a hub, signed in or not. */
  openShop: (options?: ShopOptions) => Promise<void>;
}

/** Keeps the notification reminders out of journeys that do not set the permission themselves. */
function allowNotifications() {
  if (location.pathname.startsWith('/app'))
    localStorage['phone.permission.notifications'] ??= '"granted"';
}

/** A test in a real browser; the journeys of one file share a server and its state. */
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
  expectedErrors: async ({}, provide) => provide([]),
  phone: async ({ browser, expectedErrors }, provide) => {
    const page = await browser.newPage({ viewport: { width: 375, height: 812 } });
    await page.addInitScript(allowNotifications);
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(String(error)));
    page.on('console', (line) => line.type() === 'error' && errors.push(line.text()));
    await provide(page);
    await page.close();
    const isExpected = (error: string) => expectedErrors.some((pattern) => pattern.test(error));
    expect(errors.filter((error) => !isExpected(error))).toEqual([]);
  },
  openShop: ({ phone, server }, provide) => provide((options) => openShop(phone, server, options)),
});
