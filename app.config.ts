import { relative } from 'node:path';
import type { ExpoConfig } from 'expo/config';
import { readBuildNumber, readCertificatePath, readSettings } from './config/readSettings.ts';
import { appManifest } from './src/platform/appManifest.ts';

const settings = readSettings();

/** The host of the app's universal links (iOS) and verified app links (Android). */
const linkHost = settings.APPSFLYER_DEEPLINK_HOST;

const buildNumber = readBuildNumber();
const { TOVU_UPDATES_URL, TOVU_FIREBASE_SENDER_ID } = process.env;

/**
 * Off without an address. With one, the phone installs only bundles that the certificate verifies;
 * without a certificate, it would run any that the address serves.
 */
const updates: ExpoConfig['updates'] = TOVU_UPDATES_URL
  ? {
      url: TOVU_UPDATES_URL,
      checkAutomatically: 'NEVER',
      // Expo joins it to the project's folder, even when it is absolute.
      codeSigningCertificate: relative('', readCertificatePath('TOVU_UPDATES_CERTIFICATE')),
      codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
    }
  : { enabled: false };

const BRAND_BLUE = '#1759FF';

/** On Android Braze receives every push first, and hands those of other senders to Expo. */
const brazePush = TOVU_FIREBASE_SENDER_ID && {
  enableFirebaseCloudMessaging: true,
  // Without it, a tap opens neither the app nor the link.
  androidHandlePushDeepLinksAutomatically: true,
  // Made by the plugin of `expo-notifications`.
  androidNotificationSmallIcon: '@drawable/notification_icon',
  androidNotificationAccentColor: BRAND_BLUE,
  firebaseCloudMessagingSenderId: TOVU_FIREBASE_SENDER_ID,
  androidFirebaseMessagingFallbackServiceEnabled: true,
  androidFirebaseMessagingFallbackServiceClasspath:
    'expo.modules.notifications.service.ExpoFirebaseMessagingService',
};

/** Release builds drop and rename classes, but AppsFlyer finds these by name. */
const KEPT_CLASSES = ['com.appsflyer', 'com.android.installreferrer', 'kotlin.jvm.internal']
  .map((name) => `-keep class ${name}.** { *; }`)
  .join('\n');

/**
 * By language, what iOS adds to its prompts. The app never asks for photos, but packages in it could,
 * and the App Store refuses an app without a text for that.
 */
const locales = {
  'pt-BR': {
    ios: {
      NSLocationWhenInUseUsageDescription:
        'Usamos sua localização para encontrar o endereço de entrega.',
      NSPhotoLibraryUsageDescription: 'Só mostramos uma foto sua quando você a escolhe.',
      NSUserTrackingUsageDescription: 'Com sua permissão, mostramos ofertas que combinam com você.',
    },
  },
  es: {
    ios: {
      NSLocationWhenInUseUsageDescription:
        'Usamos tu ubicación para encontrar la dirección de entrega.',
      NSPhotoLibraryUsageDescription: 'Solo mostramos una foto tuya cuando tú la eliges.',
      NSUserTrackingUsageDescription: 'Con tu permiso, te mostramos ofertas que van contigo.',
    },
  },
  en: {
    ios: {
      NSLocationWhenInUseUsageDescription: 'We use your location to find your delivery address.',
      NSPhotoLibraryUsageDescription: 'We show a photo of yours only when you choose it.',
      NSUserTrackingUsageDescription: 'With your permission, we show you offers that suit you.',
    },
  },
};

const config: ExpoConfig = {
  name: 'Tovu',
  slug: 'tovu',
  version: '1.0.0',
  runtimeVersion: { policy: 'appVersion' },
  updates,
  scheme: settings.APP_SCHEME ?? 'tovu',
  platforms: ['android', 'ios', 'web'],
  orientation: 'portrait',
  icon: './src/assets/images/appIcon.png',
  experiments: { reactCompiler: true },
  locales,
  android: {
    package: 'app.tovu',
    versionCode: Number(buildNumber),
    // Asked for by Expo's template, for development.
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.WRITE_EXTERNAL_STORAGE',
    ],
    intentFilters: linkHost
      ? [
          {
            action: 'VIEW',
            autoVerify: true,
            data: [{ scheme: 'https', host: linkHost }],
            category: ['BROWSABLE', 'DEFAULT'],
          },
        ]
      : [],
    adaptiveIcon: {
      foregroundImage: './src/assets/images/appIconForeground.png',
      backgroundColor: BRAND_BLUE,
    },
    googleServicesFile: process.env.GOOGLE_SERVICES_ANDROID || './config/google-services.json',
  },
  ios: {
    bundleIdentifier: 'app.tovu',
    buildNumber,
    infoPlist: {
      // The language of the system's own texts in the app, such as "Paste".
      CFBundleLocalizations: Object.keys(locales),
      // For phones in any other language.
      ...locales.en.ios,
    },
    appleTeamId: process.env.TOVU_APPLE_TEAM,
    associatedDomains: linkHost ? [`applinks:${linkHost}`] : [],
    googleServicesFile: process.env.GOOGLE_SERVICES_IOS || './config/GoogleService-Info.plist',
  },
  web: {
    output: 'single',
    bundler: 'metro',
    lang: 'pt',
    favicon: './src/assets/images/favicon.png',
  },
  plugins: [
    // Firebase's Swift packages cannot be linked as static frameworks; its pods can.
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    '@react-native-firebase/auth',
    '@react-native-firebase/crashlytics',
    '@react-native-firebase/analytics',
    ['react-native-appsflyer', {}],
    ['@braze/expo-plugin', { ...brazePush }],
    [
      'expo-notifications',
      {
        icon: './src/assets/images/notificationIcon.png',
        color: BRAND_BLUE,
        // Without it, Firebase can't verify the app by a silent push, and sign-in opens a robot check.
        enableBackgroundRemoteNotifications: true,
      },
    ],
    'expo-font',
    [
      'expo-splash-screen',
      {
        // Matches the first frame of the animated splash.
        backgroundColor: BRAND_BLUE,
        // Without an image, iOS ignores `backgroundColor` and stays white.
        ios: { image: './src/assets/images/clear.png' },
      },
    ],
    'expo-tracking-transparency',
    [
      'expo-location',
      {
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
      },
    ],
    [
      'react-native-maps',
      {
        // Without a key the plugin leaves Google's map out, and the map screen would crash.
        androidGoogleMapsApiKey: process.env.GOOGLE_MAPS_KEY_ANDROID || 'placeholder',
        iosGoogleMapsApiKey: process.env.GOOGLE_MAPS_KEY_IOS || 'placeholder',
      },
    ],
    [
      'expo-build-properties',
      {
        // Firebase's iOS pods must be linked as static frameworks.
        ios: { useFrameworks: 'static' },
        android: { extraProguardRules: KEPT_CLASSES },
      },
    ],
    ['@adyen/react-native', { merchantIdentifier: settings.APPLE_PAY_MERCHANT_IDS?.split(',') }],
    'expo-web-browser',
    './config/withoutBackups.ts',
    './config/withReleaseSigning.ts',
    './config/withBuildMemory.ts',
    './config/withBuildConfig.ts',
    './config/withSteadyActivity.ts',
    './config/withSingleRequests.ts',
    ['./config/withNativeStartUp.ts', { componentName: appManifest.name }],
  ],
};

export default config;
