import type { Toggle, Toggles } from '../http/toggles.ts';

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
