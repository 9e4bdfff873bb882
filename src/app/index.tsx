import '@/platform/device/fixedFontSize';
import 'react-native-gesture-handler';
import { LogBox } from 'react-native';
import { appManifest } from '@/platform/appManifest';
import { registerApp } from '@/platform/registerApp';
import { App } from './App';
import withAppUpdates from './codePushOptions';

LogBox.ignoreAllLogs();
registerApp(appManifest.name, withAppUpdates(App));
