import type { Device } from '../../runtime/Device.ts';
import { SCREEN } from '../../runtime/ViewTree.ts';

const ANDROID = {
  constants: { Version: 36, Release: '16' },
  scriptURL: 'assets://index.android.bundle',
  modules: ['AccessibilityInfo', 'DeviceEventManager', 'NativeAnimatedModule', 'SoundManager'],
};
const IOS = {
  constants: { osVersion: '26.0', systemName: 'iOS', interfaceIdiom: 'phone' },
  scriptURL: 'file:///app/main.jsbundle',
  modules: ['AccessibilityManager', 'KeyboardObserver', 'NativeAnimatedTurboModule'],
};
const COMMON_MODULES = ['ImageLoader', 'Networking', 'WebSocketModule'];

/** What React Native knows about the phone. */
export default function fakeSystem(device: Device): void {
  const { constants, scriptURL, modules } = device.isIos ? IOS : ANDROID;
  const reactNativeVersion = { major: 0, minor: 88, patch: 2 };
  device.addNativeModule('PlatformConstants', {}, { ...constants, reactNativeVersion });
  device.addNativeModule('SourceCode', {}, { scriptURL });
  device.addNativeModule('DeviceInfo', {}, { Dimensions: { window: SCREEN, screen: SCREEN } });
  device.addNativeModule('StatusBarManager', {}, { HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 });
  device.addNativeModule('I18nManager', {}, { isRTL: false });
  device.addNativeModule('Appearance', { getColorScheme: () => 'light' });
  device.addNativeModule(
    'AppState',
    { getCurrentAppState: (done: (state: object) => void) => done({ app_state: 'active' }) },
    { initialAppState: 'active' },
  );
  for (const name of [...COMMON_MODULES, ...modules]) device.addNativeModule(name);
}
