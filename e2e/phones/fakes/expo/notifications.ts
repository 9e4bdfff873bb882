import type { Device } from '../../runtime/Device.ts';

const UNUSED_MODULES = [
  'ExpoBackgroundNotificationTasksModule',
  'ExpoBadgeModule',
  'ExpoNotificationCategoriesModule',
  'ExpoNotificationChannelGroupManager',
  'ExpoNotificationChannelManager',
  'ExpoNotificationPresenter',
  'ExpoNotificationScheduler',
  'NotificationsServerRegistrationModule',
];

/** What the native side reports for a tap on a push with that payload. */
export function notificationResponse(device: Device, payload: object) {
  const trigger = {
    type: 'push',
    ...(device.isIos ? { payload } : { remoteMessage: { data: payload } }),
  };
  return { notification: { request: { content: {}, trigger } } };
}

/** Notifications are allowed, so that no prompt interrupts a journey. */
export default function fakeNotifications(device: Device): void {
  for (const name of UNUSED_MODULES) device.addExpoModule(name);
  const granted = Promise.resolve({ granted: true, canAskAgain: true });
  device.addExpoModule('ExpoNotificationPermissionsModule', {
    getPermissionsAsync: () => granted,
    requestPermissionsAsync: device.recorded('Notifications.requestPermissionsAsync', granted),
  });
  device.addExpoModule('ExpoPushTokenManager', { getDevicePushTokenAsync: async () => 'device' });
  device.addExpoModule('ExpoNotificationsHandlerModule');
  device.addExpoModule('ExpoNotificationsEmitter', {
    getLastNotificationResponse: () => null,
    clearLastNotificationResponse: () => {},
  });
}
