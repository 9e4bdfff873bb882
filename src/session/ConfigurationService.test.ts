import type { ApolloClient } from '@apollo/client';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { setupStore } from '@/app/store';
import type { ToggleClient } from '@/platform/services/toggleClient';
import * as toggles from '@/platform/services/toggleClient';
import { defaultFeatureFlags } from '@/state/flags/defaultFeatureFlags';
import { LOG } from '@/state/log/logger';
import { ConfigurationService } from './ConfigurationService';

type Payload = { type: string; value: string };

const SAO_PAULO = { lat: '-23.55', lng: '-46.63' };
const THRESHOLD = 'tovu-app.location-matching-address-threshold';

/** A hub configuration response, `__typename` included. */
const hubResponse = (hubConfiguration: object) => ({
  data: { hubByCoordinates: { __typename: 'Hub', hubConfiguration } },
});

function start({ variants = {} as Record<string, Payload> } = {}) {
  const context: { userId?: string; properties?: object } = {};
  const client = {
    start: vi.fn<() => Promise<void>>().mockResolvedValue(),
    stop: vi.fn<() => void>(),
    getContext: () => context,
    setContextField: async (name: string, value: string) =>
      Object.assign(context, { [name]: value }),
    updateContext: async (given: object) => Object.assign(context, given),
    isEnabled: (name: string) => name in variants,
    getVariant: (name: string) => ({ payload: variants[name] }),
  };
  vi.spyOn(toggles, 'createToggleClient').mockReturnValue(client as unknown as ToggleClient);
  const query = vi.fn<() => Promise<object>>().mockResolvedValue(hubResponse({}));
  const config = new ConfigurationService();
  config.setClient({ query } as unknown as ApolloClient);
  const store = setupStore();
  const flags = () => store.getState().session.featureFlags;
  return { config, context, client, query, flags, variants };
}

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

describe('set-up', () => {
  test('hub settings override the defaults, and toggles override both', async () => {
    const variants = {
      [THRESHOLD]: { type: 'string', value: 'near' },
      'tovu-app.user-notification-center': { type: 'json', value: '{"pt":{"text":"Avisos"}}' },
    };
    const { config, context, query, flags } = start({ variants });
    query.mockResolvedValue(
      hubResponse({
        __typename: 'HubConfiguration',
        tovuPlusV1: true,
        deliveryMode: 'SCHEDULED_ONLY',
        movReferralCode: 0,
        showBundles: null,
        tipPercentageOptions: [5, 10],
        locationMatchingAddressThreshold: 900,
      }),
    );
    await config.setup('', 'hub-1', SAO_PAULO);

    expect(context.userId).toBe('');
    expect(flags()).toEqual({
      ...defaultFeatureFlags,
      tovuPlusV1: { isEnabled: true },
      deliveryMode: { isEnabled: true, metadata: { deliveryMode: 'SCHEDULED_ONLY' } },
      movReferralCode: { isEnabled: false, metadata: { movReferralCode: 0 } },
      locationMatchingAddressThreshold: { isEnabled: true, metadata: { value: 'near' } },
      userPaymentMethods: { isEnabled: false },
      userNotificationCenter: { isEnabled: true, metadata: { pt: { text: 'Avisos' } } },
      checkoutPixSuggestion: { isEnabled: false },
      checkoutGetSlotsUnavailable: { isEnabled: false },
      checkoutPaymentMethodNewBadge: { isEnabled: false },
      checkoutPaymentMethodOrder: { isEnabled: false },
    });
  });

  test('survives an invalid JSON payload, a failed hub request and a proxy that never responds', async () => {
    const warn = vi.spyOn(LOG, 'warn');
    const { config, client, query, flags } = start({
      variants: { [THRESHOLD]: { type: 'json', value: '{near' } },
    });
    query.mockRejectedValue(new Error('no network'));
    client.start.mockReturnValue(new Promise(() => {}));

    const setup = config.setup('ana', 'hub-1', SAO_PAULO);
    await vi.advanceTimersByTimeAsync(5000);
    await setup;
    await config.setUser('ana');
    expect(flags()).toMatchObject({ tipsEnabled: { isEnabled: true } });
    expect(flags().locationMatchingAddressThreshold).toEqual({ isEnabled: true });
    expect(warn).toHaveBeenCalledTimes(1);
  });

  test('sends no hub request without coordinates', async () => {
    const { config, query, flags } = start();
    await config.setup('', undefined);
    expect(query).not.toHaveBeenCalled();
    expect(flags()).toMatchObject({ tovuPlusV1: { isEnabled: false } });
  });
});

describe('after set-up', () => {
  test('a return to the foreground refreshes when the last merge is over 720 s ago', async () => {
    const { config, query, flags } = start();
    await config.refresh();
    query.mockResolvedValue(hubResponse({ tovuPlusV1: true, showWebApp: true }));
    await config.setup('', 'hub-1', SAO_PAULO);

    vi.advanceTimersByTime(720_000);
    await config.refresh();
    expect(query).toHaveBeenCalledTimes(1);

    vi.advanceTimersByTime(1);
    query.mockRejectedValueOnce(new Error('no network'));
    await expect(config.refresh()).rejects.toThrow('no network');
    query.mockResolvedValue(hubResponse({ tovuPlusV1: null, showWebApp: false }));
    await config.refresh();
    expect(flags()).toMatchObject({
      tovuPlusV1: { isEnabled: true },
      showWebApp: { isEnabled: false },
    });
  });

  test('the delivery context reaches both sources, and keeps the user', async () => {
    const { config, context, query } = start();
    await config.setup('ana', 'hub-1', SAO_PAULO);
    const recife = { lat: '-8.05', lng: '-34.9' };
    await config.setAttributes('1.0.0', 'android', 'Recife', 'Brasil', 'hub-2', recife);
    expect(query).toHaveBeenLastCalledWith(expect.objectContaining({ variables: recife }));
    expect(context).toEqual({
      userId: 'ana',
      properties: {
        appVersion: '1.0.0',
        'tovu-app.operating-system': 'android',
        'tovu-app.user-city': 'Recife',
        'tovu-app.user-country': 'Brasil',
        'tovu-app.delivery-hub-id': 'hub-2',
        'tovu-app.delivery-address-coordinates-lat': '-8.05',
        'tovu-app.delivery-address-coordinates-lng': '-34.9',
      },
    });
    await config.clearUser();
    expect(context.userId).toBe('null');
  });
});

test.each(['before', 'during'])('a delivery context reported %s set-up is kept', async (moment) => {
  const { config, client, context, query } = start();
  const storageRead = Promise.withResolvers<typeof context>();
  client.setContextField = () => storageRead.promise as never;
  const recife = { lat: '-8.05', lng: '-34.9' };
  const report = () =>
    config.setAttributes('1.0.0', 'android', 'Recife', 'Brasil', 'hub-2', recife);

  if (moment === 'before') await report();
  const setup = config.setup('ana', 'hub-1', SAO_PAULO);
  if (moment === 'during') await report();
  storageRead.resolve(context);
  await setup;
  expect(context.properties).toMatchObject({ 'tovu-app.user-city': 'Recife' });
  expect(query).toHaveBeenLastCalledWith(expect.objectContaining({ variables: recife }));
});

test('a late response for the previous address does not replace the settings', async () => {
  const { config, query, flags } = start();
  const late = Promise.withResolvers<object>();
  query.mockReturnValueOnce(late.promise).mockResolvedValue(hubResponse({ tovuPlusV1: true }));
  const setup = config.setup('ana', 'hub-1', SAO_PAULO);
  await config.setAttributes('1.0.0', 'android', 'Recife', 'Brasil', 'hub-2', {
    lat: '-8',
    lng: '-34',
  });
  late.resolve(hubResponse({ tovuPlusV1: false }));
  await setup;
  expect(flags().tovuPlusV1).toEqual({ isEnabled: true });
});
