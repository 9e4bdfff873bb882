import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withMainActivity,
} from 'expo/config-plugins';
import { replaceOnce } from './replaceOnce.ts';

/**
 * Changes of the phone that the app ignores, or adapts to by itself. After any other, Android starts
 * the activity again, and every screen loses what the customer has typed.
 */
const IGNORED_CHANGES = [
  'colorMode',
  'density',
  'fontScale',
  'fontWeightAdjustment',
  'layoutDirection',
  'locale',
  'navigation',
];

/**
 * Keeps the portrait orientation on tablets and unfolded phones, which Android otherwise ignores for an
 * app that targets API 36. For one that targets API 37, it ignores this property too.
 */
const PORTRAIT_ON_LARGE_DISPLAYS = {
  $: {
    'android:name': 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY',
    'android:value': 'true',
  },
};

const IMPORTS = 'import android.os.Build\n';
const START = '    super.onCreate(null)\n';
const FORGET_LINK = `    // Android hands over the link of the first start again when it restores the activity, or when the
    // customer comes back from the recent apps.
    val isFromHistory = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent.data = null
`;
const END = /\}\n*$/;
/** Adyen's plugin searches for these exact lines and adds its call. */
const KEEP_NEW_LINK = `
  override fun onNewIntent(intent: Intent) {
    super.onNewIntent(intent)
    // React Native drops a link that arrives before its script runs, as when Android had ended the app
    // in the background. The script then asks for the activity's, where AppsFlyer reads it too.
    setIntent(intent)
  }
}
`;

/**
 * Keeps Android from turning the activity on its side, from starting it again without need, and from
 * opening a link twice.
 */
const withSteadyActivity: ConfigPlugin = (config) => {
  const withChanges = withAndroidManifest(config, (android) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(android.modResults);
    const changes = [activity.$['android:configChanges'], ...IGNORED_CHANGES];
    activity.$['android:configChanges'] = changes.filter(Boolean).join('|');
    Object.assign(activity, { property: [PORTRAIT_ON_LARGE_DISPLAYS] });
    return android;
  });
  return withMainActivity(withChanges, (android) => {
    const { modResults } = android;
    const source = replaceOnce(
      modResults.contents,
      IMPORTS,
      `import android.content.Intent\n${IMPORTS}`,
    );
    modResults.contents = replaceOnce(source, START, FORGET_LINK + START).replace(
      END,
      KEEP_NEW_LINK,
    );
    return android;
  });
};

export default withSteadyActivity;
