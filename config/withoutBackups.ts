import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withDangerousMod,
} from 'expo/config-plugins';

const EXCLUDED = ['root', 'file', 'database', 'sharedpref', 'external']
  .map((domain) => `    <exclude domain="${domain}" path="."/>`)
  .join('\n');
const RULES = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
  <cloud-backup>
${EXCLUDED}
  </cloud-backup>
  <device-transfer>
${EXCLUDED}
  </device-transfer>
</data-extraction-rules>
`;

/**
 * Keeps what the app stores, such as addresses and its installation's identifier, on its phone.
 * `allowBackup` alone would still let Android 12 copy it to a new one.
 */
const withoutBackups: ConfigPlugin = (config) => {
  const withRules = withDangerousMod(config, [
    'android',
    (android) => {
      const folder = join(android.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, { recursive: true });
      writeFileSync(join(folder, 'data_extraction_rules.xml'), RULES);
      return android;
    },
  ]);
  return withAndroidManifest(withRules, (android) => {
    const { $: attributes } = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    Object.assign(attributes, {
      'android:allowBackup': 'false',
      'android:dataExtractionRules': '@xml/data_extraction_rules',
      // AppsFlyer's library brings rules of its own.
      'tools:replace': 'android:allowBackup,android:dataExtractionRules',
    });
    return android;
  });
};

export default withoutBackups;
