import { applicationId } from 'expo-application';
import { buildSettings } from '../buildSettings';
import { IS_IOS } from '../constants';

const certificate = buildSettings.ANDROID_CERTIFICATE.replaceAll(':', '');

function readIdentity(): Record<string, string> {
  if (!applicationId) return {};
  if (IS_IOS) return { 'x-ios-bundle-identifier': applicationId };
  return certificate ? { 'x-android-package': applicationId, 'x-android-cert': certificate } : {};
}

/** What lets a key for places be restricted to this app. */
export const appIdentity = readIdentity();
