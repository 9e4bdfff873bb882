import { spawnSync } from 'node:child_process';
import { cpSync, existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { expoEnvironment } from './build/expoEnvironment.ts';

const RESOURCES = 'android/app/src/main/res';

/** What each file must contain for the app to build, and to behave as its users expect. */
const REQUIRED: Record<string, string[]> = {
  'ios/Podfile': ['$RNFirebaseDisableSPM = true'],
  'ios/Tovu/Info.plist': [
    'We use your location',
    'We show a photo',
    'we show you offers',
    '<string>remote-notification</string>',
  ],
  'ios/Tovu/Tovu.entitlements': ['<key>aps-environment</key>'],
  'ios/Tovu/Supporting/pt-BR.lproj/InfoPlist.strings': [
    'Usamos sua',
    'mostramos uma foto',
    'mostramos ofertas',
  ],
  'ios/Tovu/Supporting/es.lproj/InfoPlist.strings': [
    'Usamos tu',
    'mostramos una foto',
    'te mostramos ofertas',
  ],
  'ios/Tovu/Supporting/en.lproj/InfoPlist.strings': [
    'We use your location',
    'We show a photo',
    'we show you offers',
  ],
  [`${RESOURCES}/values/braze.xml`]: [
    '"com_braze_handle_push_deep_links_automatically">true<',
    '"com_braze_push_small_notification_icon">@drawable/notification_icon<',
  ],
  [`${RESOURCES}/drawable-xxhdpi/notification_icon.png`]: ['PNG'],
  [`${RESOURCES}/xml/data_extraction_rules.xml`]: ['<device-transfer>'],
  'android/app/src/main/AndroidManifest.xml': [
    'notifications.default_notification_icon" android:resource="@drawable/notification_icon"',
    'android:allowBackup="false"',
    '|density|fontScale|',
    'PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY" android:value="true"',
    'android:dataExtractionRules="@xml/data_extraction_rules"',
    'SYSTEM_ALERT_WINDOW" tools:node="remove"',
    'READ_EXTERNAL_STORAGE" tools:node="remove"',
    'WRITE_EXTERNAL_STORAGE" tools:node="remove"',
  ],
  'android/app/src/main/java/app/tovu/MainActivity.kt': [
    'AdyenCheckout.handleIntent(intent)\n    // React Native drops a link',
  ],
  'android/app/src/main/java/app/tovu/MainApplication.kt': [
    'addInterceptor { chain -> sendOnce(chain) }',
  ],
  'android/gradle.properties': ['org.gradle.jvmargs=-Xmx4g'],
  'android/build.gradle': ['library.android.buildFeatures.buildConfig = true'],
  'android/app/proguard-rules.pro': ['-keep class com.appsflyer.** { *; }\n-keep class '],
  'android/app/build.gradle': ["System.getenv('TOVU_KEYSTORE') ? signingConfigs.release"],
};

/** Settings that are paths, which lead from this folder and not from the temporary one. */
const PATHS = ['GOOGLE_SERVICES_ANDROID', 'GOOGLE_SERVICES_IOS', 'TOVU_UPDATES_CERTIFICATE'];
const paths = PATHS.flatMap((name) => {
  const path = process.env[name];
  return path ? [[name, resolve(path)]] : [];
});

/**
 * Writes both native projects into a temporary folder and fails when an SDK's plugin skipped its
 * work: such a plugin only warns, and the app would ship without the service.
 */
const folder = mkdtempSync(join(tmpdir(), 'tovu-native-'));
for (const part of ['package.json', 'app.config.ts', 'tsconfig.json', 'config', 'src']) {
  cpSync(part, join(folder, part), { recursive: true });
}
symlinkSync(resolve('node_modules'), join(folder, 'node_modules'));

const { status, stdout, stderr } = spawnSync('expo', ['prebuild', '--no-install'], {
  cwd: folder,
  encoding: 'utf8',
  // Braze gets its part of the project only with a sender.
  env: { TOVU_FIREBASE_SENDER_ID: '0', ...expoEnvironment, ...Object.fromEntries(paths) },
});
const output = stdout + stderr;
console.log(output);

const problems = Object.entries(REQUIRED).flatMap(([file, texts]) => {
  const path = join(folder, file);
  const content = existsSync(path) ? readFileSync(path, 'latin1') : '';
  return texts.filter((text) => !content.includes(text)).map((text) => `${file} lacks ${text}`);
});
if (/skipping|failed|unable to|manually/i.test(output)) {
  problems.push('An integration was skipped; the output above says which.');
}
rmSync(folder, { recursive: true });

for (const problem of problems) console.error(problem);
process.exitCode = status === 0 && !problems.length ? 0 : 1;
