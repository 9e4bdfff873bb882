import type { Browser, Page } from 'playwright-core';
import { expect, test as base } from 'vitest';
import { launchBrowser } from '../scripts/build/browser.ts';
import { type RunningServer, listen } from '../server/http/listen.ts';
import { ordersWithLostChoices } from '../server/world/lostChoices.ts';
import { ordersChargedTwice } from '../server/world/orderLifecycle.ts';
import { type ShopOptions, openShop } from './shop.ts';

interface JourneyContext {
  server: RunningServer;
  browser: Browser;
  /** Console errors and warnings that the journey provokes on purpose; add their patterns. */
  expectedErrors: RegExp[];
  /** Whether the phone starts with notifications allowed, which keeps their reminders away. */
  allowsNotifications: boolean;
  /** A blank page of a phone's size. Any other console error, warning or exception fails the journey. */
  phone: Page;
  /** Opens the shop on `phone` with a hub, signed in or not. */
  openShop: (options?: ShopOptions) => Promise<void>;
}

/** Leaves a permission that the journey has set itself. */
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
      // As long as `expect.poll` waits.
      browser.on('context', (context) => context.setDefaultTimeout(60_000));
      await provide(browser);
      await browser.close();
    },
    { scope: 'file' },
  ],
  expectedErrors: async ({}, provide) => provide([]),
  allowsNotifications: true,
  phone: async ({ browser, server, expectedErrors, allowsNotifications }, provide) => {
    const page = await browser.newPage({ viewport: { width: 375, height: 812 } });
    if (allowsNotifications) await page.addInitScript(allowNotifications);
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(String(error)));
    page.on(
      'console',
      (line) => ['error', 'warning'].includes(line.type()) && errors.push(line.text()),
    );
    await provide(page);
    await page.close();
    expect(ordersChargedTwice(server.world)).toEqual([]);
    expect(ordersWithLostChoices(server.world)).toEqual([]);
    const isExpected = (error: string) => expectedErrors.some((pattern) => pattern.test(error));
    expect(errors.filter((error) => !isExpected(error))).toEqual([]);
  },
  openShop: ({ phone, server }, provide) => provide((options) => openShop(phone, server, options)),
});
