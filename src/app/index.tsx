import '@/platform/device/fixedFontSize';
// Metro loads named imports on first use, but these must catch taps and links during the splash.
import '@/platform/navigation/links';
import '@/platform/push/push';
import 'react-native-gesture-handler';
import { LogBox } from 'react-native';
import { appManifest } from '@/platform/appManifest';
import { registerApp } from '@/platform/registerApp';
import { App } from './App';
import withAppUpdates from './codePushOptions';

LogBox.ignoreAllLogs();
registerApp(appManifest.name, withAppUpdates(App));
