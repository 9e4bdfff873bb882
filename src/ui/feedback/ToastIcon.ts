import type { IconName } from '../images/Icon';

export const ToastIcon = {
  notificationError: 'notification-error',
  attention: 'attention',
  successful: 'successful',
  notificationAttention: 'notification-attention',
  checkTovu: 'check-tovu',
  info: 'info',
  pushNotifications: 'push-notifications',
  check: 'check',
  clock: 'clock',
  clubTovuRect: 'club-tovu-rect',
  error: 'error',
  notificationNoConnection: 'notification-no-connection',
  notificationSevereWeather: 'notification-severe-weather',
  notificationHeavyTraffic: 'notification-heavy-traffic',
  notificationOrderSurge: 'notification-order-surge',
} as const satisfies Record<string, IconName>;
