import appConfig from '../../app.config.ts';
import type { RunningServer } from '../../server/http/listen.ts';
import { exampleAddress, openSession } from '../../server/testing/customers.ts';
import { storageWithCart } from '../carts.ts';
import { type ShopOptions, WITHOUT_REMINDERS } from '../shop.ts';
import { Phone } from './Phone.ts';
import { Device, type DeviceOptions } from './runtime/Device.ts';

/** The app's own log warns of much that journeys provoke. Only the whole road fails on that. */
export const EXPECTED_LOG = /\| WARN \|/;

export interface PhoneOptions extends ShopOptions, Pick<DeviceOptions, 'settings' | 'bundle'> {
  /** Errors and warnings that do not fail the phone's actions. */
  expectedErrors?: RegExp[];
}

/** A phone on which `launch` starts the app; without options, as on the day it was installed. */
export function createPhone(server: RunningServer, options: PhoneOptions): Phone {
  const { os = 'android', city, customer, path, cart, storage, settings, bundle } = options;
  const stored = {
    ...(city && { appData: { deliveryAddress: exampleAddress(city) } }),
    ...WITHOUT_REMINDERS,
    ...(cart && storageWithCart(server.world, cart)),
    ...storage,
  };
  const session = customer ? openSession(server.world, customer) : undefined;
  const device = new Device({
    os,
    server,
    storage: new Map(Object.entries(stored).map(([key, value]) => [key, JSON.stringify(value)])),
    session: session && { token: session.token, phoneNumber: session.person.phoneNumber },
    launchLink: path && `tovu://${path}`,
    repeatsRequests:
      os === 'android' && !appConfig.plugins?.includes('./config/withSingleRequests.ts'),
    settings,
    bundle,
  });
  return new Phone(device, options.expectedErrors ?? [EXPECTED_LOG]);
}
