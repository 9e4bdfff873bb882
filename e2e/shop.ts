import type { FrameLocator, Page } from 'playwright-core';
import type { RunningServer } from '../server/http/listen.ts';
import { openSession, storedAddress } from '../server/testing/customers.ts';
import { storageWithCart } from './carts.ts';
import { saveAddress } from './steps.ts';

export interface ShopOptions {
  /** The name of an example address. */
  city?: string;
  /** The first name of a seeded customer; a guest when absent. */
  customer?: string;
  os?: 'android' | 'ios';
  /** A link to open, such as "cart". */
  path?: string;
  /** What is in a São Paulo cart; see `cartOf`. */
  cart?: Record<string, number>;
  /** Further entries of the phone's storage. */
  storage?: Record<string, unknown>;
}

/** Home's reminders open when their count is a multiple of 3, which a fraction never becomes. */
export const WITHOUT_REMINDERS = {
  numberOfColdStartsSinceTovuPlusNotification: 0.5,
  numberOfColdStartsSincePushNotificationRequest: 0.5,
};

/** Starts the app as someone who has chosen an address before, and waits for the first screen. */
export async function openShop(
  page: Page,
  server: RunningServer,
  { city = 'São Paulo', customer, os = 'android', path = '', cart, storage }: ShopOptions = {},
): Promise<void> {
  const session = customer ? openSession(server.world, customer) : undefined;
  const deliveryAddress = storedAddress(city, session?.person);
  // The phone is at the address and has the permission, so that no prompt or notice interrupts.
  const location = {
    'phone.permission.location': 'granted',
    'phone.position': { latitude: deliveryAddress.lat, longitude: deliveryAddress.lng },
  };
  const entries = Object.entries({
    appData: { deliveryAddress },
    ...location,
    ...WITHOUT_REMINDERS,
    ...(cart && storageWithCart(server.world, cart)),
    ...storage,
  }).map(([key, value]) => [key, JSON.stringify(value)] as const);
  if (session) entries.push(['signIn.token', session.token]);

  // Any page of the app's origin can write its storage.
  await page.goto(`${server.url}/panel/icon.svg`);
  await page.evaluate(
    (stored) => stored.forEach(([key, text]) => localStorage.setItem(key, text)),
    entries,
  );
  await page.goto(`${server.url}/app/${path}?os=${os}`);
  await page.locator('[role=tablist]').first().waitFor({ state: 'attached' });
}

/** Sends a command to the server, as the control panel does. */
export async function control(server: RunningServer, command: string, input: object = {}) {
  const response = await fetch(`${server.url}/control/${command}`, {
    method: 'POST',
    // A slow command such as "reset" can outlast the keep-alive, which would fail the next one.
    headers: { 'content-type': 'application/json', connection: 'close' },
    body: JSON.stringify(input),
  });
  if (!response.ok) throw new Error(`${command}: ${await response.text()}`);
}

/** Takes a newcomer from the first screen into the shop, by the address search. */
export async function enterAddress(page: Page): Promise<void> {
  // Otherwise the home screen's location prompt would open in the middle of the journey.
  await page.evaluate(() => localStorage.setItem('phone.permission.location', '"granted"'));
  await saveAddress(page);
}

/** Opens the staff menu from the home screen, by a long press on the logo. */
export async function openStaffMenu(app: Page | FrameLocator): Promise<void> {
  const logo = app.getByTestId('wemu-logo').first();
  const { mouse } = logo.page();
  await logo.hover();
  // Held until the menu shows: on a busy machine a timed release can overtake the app's timer.
  await mouse.down();
  await app.getByRole('button', { name: 'Playground' }).waitFor();
  await mouse.up();
}
