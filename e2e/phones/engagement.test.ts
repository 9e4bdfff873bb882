import { expect } from 'vitest';
import { notificationResponse } from './fakes/expo/notifications.ts';
import { test } from './journey.ts';
import type { Phone } from './Phone.ts';
import type { Device } from './runtime/Device.ts';
import { endSplash, findSplash, holdSplash } from './steps.ts';

const settings = {
  BRAZE_API_KEY_ANDROID: 'android',
  BRAZE_API_KEY_IOS: 'ios',
  BRAZE_ENDPOINT: 'braze.test',
};

const ORDERS = 'tovu://orders';
const ordersTab = { role: 'tab', name: 'Pedidos', selected: true };

function tapNotification(device: Device, ab_uri: string): void {
  const response = notificationResponse(device, { ab_uri });
  device.expoModules.ExpoNotificationsEmitter?.emit('onDidReceiveNotificationResponse', response);
}

test('a notification opens its link in a cold app and in a warm one', async ({ openShop }) => {
  const phone = await openShop({
    customer: 'Ana',
    prepare: (device) => {
      const launch = notificationResponse(device, { ab_uri: ORDERS });
      Object.assign(device.expoModules.ExpoNotificationsEmitter ?? {}, {
        getLastNotificationResponse: () => launch,
      });
    },
  });
  await phone.find(ordersTab);
  await phone.tap({ role: 'tab', name: 'Categorias' });
  await phone.waitUntilGone(ordersTab);
  tapNotification(phone.device, ORDERS);
  await phone.find(ordersTab);
  expect(phone.device.callsTo('Linking.openURL')).toHaveLength(2);
});

/** On Android the SDK reports a tap on its notification, and opens the link itself. */
function tapCampaign(phone: Phone, url: string): void {
  if (phone.device.isIos) return tapNotification(phone.device, url);
  phone.device.emit('pushNotificationEvent', { payload_type: 'push_opened', url });
  return phone.openLink(url);
}

test('a campaign tapped during the splash opens afterwards, and once', async ({ openShop, os }) => {
  const phone = await openShop({ customer: 'Ana', settings, prepare: holdSplash });
  const { device } = phone;
  await findSplash(phone);
  tapCampaign(phone, ORDERS);
  await endSplash(phone);

  await phone.find(ordersTab);
  await phone.tap({ role: 'tab', name: 'Categorias' });
  await phone.waitUntilGone(ordersTab);
  tapCampaign(phone, ORDERS);
  await phone.find(ordersTab);
  expect(device.callsTo('Linking.openURL')).toHaveLength(os === 'ios' ? 2 : 0);
  expect(device.callsTo('BrazeReactBridge.logCustomEvent').flat()).toContain(
    'Push Notification Clicked',
  );
  expect(device.callsTo('BrazeReactBridge.setPushNotificationSubscriptionType').flat()).toContain(
    'optedin',
  );
  expect(device.callsTo('BrazeReactBridge.registerPushToken')).toEqual(
    os === 'ios' ? [['device']] : [],
  );
});

test('an update is downloaded once its dialog is confirmed', async ({ openShop }) => {
  const phone = await openShop({
    prepare: (device) => {
      device.addExpoModule('ExpoUpdates', {
        isEnabled: true,
        checkForUpdateAsync: async () => ({ isAvailable: true, manifest: {} }),
        fetchUpdateAsync: device.recorded('fetchUpdate', Promise.resolve({ isNew: true })),
      });
      // Both system dialogs answer with their second button, "Install".
      device.addNativeModule('AlertManager', {
        alertWithArgs: (_alert: object, answer: (button: number) => void) => answer(1),
      });
      device.addNativeModule(
        'DialogManagerAndroid',
        {
          showAlert: (
            _alert: object,
            _onError: unknown,
            answer: (action: string, key: number) => void,
          ) => answer('buttonClicked', -1),
        },
        {
          buttonClicked: 'buttonClicked',
          buttonPositive: -1,
          buttonNegative: -2,
          buttonNeutral: -3,
        },
      );
    },
  });
  await phone.find({ role: 'tab' });
  await phone.until(() => expect(phone.device.callsTo('fetchUpdate')).toHaveLength(1));
});

test('the home asks for notifications, and the sheet raises the prompt', async ({
  openShop,
  os,
}) => {
  const phone = await openShop({
    storage: { numberOfColdStartsSincePushNotificationRequest: 0 },
    prepare: (device) => {
      Object.assign(device.expoModules.ExpoNotificationPermissionsModule ?? {}, {
        getPermissionsAsync: async () => ({ granted: false, canAskAgain: true }),
      });
    },
  });
  await phone.tap('Permitir notificações');
  await phone.waitUntilGone('Permitir notificações');
  const options =
    os === 'ios' ? { allowAlert: true, allowSound: true, allowBadge: false } : undefined;
  expect(phone.device.callsTo('Notifications.requestPermissionsAsync')).toEqual([[options]]);
});
