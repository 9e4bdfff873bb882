import { test as base, inject } from 'vitest';
import type { RunningServer } from '../../server/http/listen.ts';
import { EXPECTED_LOG, type PhoneOptions, createPhone } from './createPhone.ts';
import type { Phone } from './Phone.ts';
import { sleep } from './runtime/clock.ts';
import type { DeviceOptions } from './runtime/Device.ts';
import { type Fake, launch } from './runtime/launch.ts';
import { startServer } from './runtime/network.ts';

declare module 'vitest' {
  interface ProvidedContext {
    os: DeviceOptions['os'];
  }
}

interface AppOptions extends Omit<PhoneOptions, 'os' | 'expectedErrors'> {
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

/** A journey that runs once on each phone's release bundle, against a server of its own. */
export const test = base.extend<JourneyContext>({
  os: async ({}, provide) => provide(inject('os')),
  server: async ({}, provide) => {
    const server = await startServer();
    await provide(server);
    server.close();
  },
  expectedErrors: async ({}, provide) => provide([EXPECTED_LOG]),
  openApp: async ({ os, server, expectedErrors }, provide) => {
    const phones: Phone[] = [];
    await provide(async ({ prepare, ...options } = {}) => {
      const phone = createPhone(server, { ...options, os, expectedErrors });
      phones.push(phone);
      await launch(phone.device, prepare);
      return phone;
    });
    await sleep(SETTLE_MS);
    for (const phone of phones) phone.device.timers.stop();
    for (const phone of phones) phone.assertNoProblems();
  },
  openShop: ({ openApp }, provide) =>
    provide((options) => openApp({ city: 'São Paulo', ...options })),
});
