/*
 * Seeds the feature toggles as a map from name to state and answers requests with that map as
 * JSON. The handler keeps a reference to the world and reads its toggles on each request, so a
 * change made in the map shows in the next answer.
 */
import type { Handler } from './createApp.ts';
import type { World } from './world.ts';

export interface Toggle {
  enabled: boolean;
  /** What the variant carries, handed over as JSON. */
  payload?: unknown;
}

/** By the name under which the toggle proxy knows them. */
export type Toggles = Map<string, Toggle>;

/**
 * Builds a new map on each call, so that changing the toggles of one map leaves another as it was
 * seeded.
 */
export function seedToggles(): Toggles {
  return new Map<string, Toggle>([
    [
      'tovu-app.location-matching-address-threshold',
      { enabled: true, payload: { locationMatchingAddressThreshold: 500 } },
    ],
    ['tovu-app.user-payment-methods', { enabled: true }],
    [
      'tovu-app.user-notification-center',
      {
        enabled: true,
        payload: {
          pt: { text: 'Notificações' },
          es: { text: 'Notificaciones' },
          en: { text: 'Notifications' },
        },
      },
    ],
    ['tovu-app.checkout-pix-suggestion', { enabled: true }],
    ['tovu-app.checkout-get-slots-unavailable', { enabled: false }],
    [
      'tovu-app.checkout-payment-method-new-badge',
      { enabled: true, payload: { new_payment_methods: ['CTP'] } },
    ],
    [
      'tovu-app.checkout-payment-method-order',
      {
        enabled: true,
        payload: { payment_methods_order: ['PIX', 'card', 'googlepay', 'applepay', 'CTP'] },
      },
    ],
  ]);
}

/** Answers as a toggle proxy does: with the enabled toggles only, whoever asks. */
export function createToggleHandler(world: World): Handler {
  return () => {
    // A disabled toggle is left out, not sent as false, which is why `enabled` can be a constant
    // below. Of the seeds, `tovu-app.checkout-get-slots-unavailable` is therefore missing from the
    // answer until it is enabled.
    const toggles = [...world.toggles].filter(([, { enabled }]) => enabled);
    return Response.json({
      toggles: toggles.map(([name, { payload }]) => ({
        name,
        enabled: true,
        impressionData: false,
        variant:
          payload === undefined
            ? { name: 'disabled', enabled: false }
            : {
                name: 'settings',
                enabled: true,
                payload: { type: 'json', value: JSON.stringify(payload) },
              },
      })),
    });
  };
}
