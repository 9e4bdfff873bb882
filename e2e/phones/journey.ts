import { setTimeout as sleep } from 'node:timers/promises';
import { test as base, inject } from 'vitest';
import { type RunningServer, listen } from '../../server/http/listen.ts';
import { exampleAddress, openSession } from '../../server/testing/customers.ts';
import { type ShopOptions, WITHOUT_REMINDERS } from '../shop.ts';
import { Phone } from './Phone.ts';
import { Device, type DeviceOptions } from './runtime/Device.ts';
import { type Fake, installFakes, launch } from './runtime/launch.ts';

declare module 'vitest' {
  interface ProvidedContext {
    os: DeviceOptions['os'];
  }
}

interface AppOptions extends Omit<ShopOptions, 'os'>, Pick<DeviceOptions, 'settings'> {
  /** Replaces or adds fakes for this journey, before the app starts. */
  prepare?: Fake;
}

interface JourneyContext {
  os: DeviceOptions['os'];
  server: RunningServer;
  /** Errors and warnings that the journey provokes on purpose; add their patterns. */
  expectedErrors: RegExp[];
  /** Launches the app; without options, as on the day it was installed. */
  openApp: (options?: AppOptions) => Promise<Phone>;
  /** Launches the app with a stored address, in São Paulo unless `city` is given. */
  openShop: (options?: AppOptions) => Promise<Phone>;
}

/** Lets the animations and effects of a journey's last step run, and fail if they will. */
const SETTLE_MS = 300;

/** The app's own log warns of much that journeys provoke; only the whole road fails on it. */
const LOGGED_WARNING = /\| WARN \|/;

function deviceOptions(server: RunningServer, options: AppOptions): DeviceOptions {
  const { city, customer, path, storage, settings } = options;
  const stored = {
    ...(city && { appData: { deliveryAddress: exampleAddress(city) } }),
    ...WITHOUT_REMINDERS,
    ...storage,
  };
  const session = customer ? openSession(server.world, customer) : undefined;
  return {
    os: inject('os'),
    server,
    storage: new Map(Object.entries(stored).map(([key, value]) => [key, JSON.stringify(value)])),
    session: session && { token: session.token, phoneNumber: session.person.phoneNumber },
    launchLink: path && `tovu://${path}`,
    settings,
  };
}

/** A journey that runs once on each phone's release bundle, against a server of its own. */
export const test = base.extend<JourneyContext>({
  os: async ({}, provide) => provide(inject('os')),
  server: async ({}, provide) => {
    const server = await listen(0);
    await provide(server);
    server.close();
  },
  expectedErrors: async ({}, provide) => provide([LOGGED_WARNING]),
  openApp: async ({ server, expectedErrors }, provide) => {
    const phones: Phone[] = [];
    await provide(async (options = {}) => {
      const device = new Device(deviceOptions(server, options));
      const phone = new Phone(device, expectedErrors);
      phones.push(phone);
      await installFakes(device);
      options.prepare?.(device);
      launch(device);
      return phone;
    });
    await sleep(SETTLE_MS);
    for (const phone of phones) phone.device.timers.stop();
    for (const phone of phones) phone.assertNoProblems();
  },
  openShop: ({ openApp }, provide) =>
    provide((options) => openApp({ city: 'São Paulo', ...options })),
});
