import { expect } from 'vitest';
import { test } from './journey.ts';

const settings = {
  MIXPANEL_TOKEN: 'token',
  APPSFLYER_KEY: 'key',
  BRAZE_API_KEY_ANDROID: 'android',
  BRAZE_API_KEY_IOS: 'ios',
  BRAZE_ENDPOINT: 'braze.test',
};

test('a build with keys starts the analytics SDKs and reports to them', async ({
  openShop,
  os,
}) => {
  const phone = await openShop({ customer: 'Ana', settings });
  const { device } = phone;
  const sentTo = (method: string) => device.callsTo(method).flat();
  await phone.tap({ role: 'tab', name: 'Categorias' });
  await phone.find({ role: 'tab', name: 'Categorias', selected: true });

  expect(sentTo('MixpanelReactNative.track')).toContain('Discovery Icon Clicked');
  expect(sentTo('FirebaseAnalytics.logEvent')).toContain('discovery_icon_clicked');
  expect(device.callsTo('BrazeReactBridge.initialize')).toEqual([[os, 'braze.test']]);
  const [userId] = sentTo('FirebaseAnalytics.setUserId');
  expect(sentTo('BrazeReactBridge.changeUser')).toContain(userId);
  expect(sentTo('MixpanelReactNative.identify')).toContain(userId);
  expect(sentTo('RNAppsFlyer.setCustomerUserId')).toContain(userId);
  expect(sentTo('RNAppsFlyer.initSdkWithPromise')).toMatchObject([{ devKey: 'key' }]);

  const data = { is_first_launch: true, af_status: 'Organic' };
  device.emit('onInstallConversionDataLoaded', JSON.stringify({ data }));
  await phone.until(() =>
    expect(sentTo('MixpanelReactNative.track')).toContain('First App Launch'),
  );
});
