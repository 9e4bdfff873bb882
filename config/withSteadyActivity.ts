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

const START = '    super.onCreate(null)\n';
const FORGET_LINK = `    // Android hands over the link of the first start again when it restores the activity, or when the
    // customer comes back from the recent apps.
    val isFromHistory = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent.data = null
`;

/** Keeps Android from starting the activity again without need, and from opening a link twice. */
const withSteadyActivity: ConfigPlugin = (config) => {
  const withChanges = withAndroidManifest(config, (android) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(android.modResults);
    const changes = [activity['android:configChanges'], ...IGNORED_CHANGES];
    activity['android:configChanges'] = changes.filter(Boolean).join('|');
    return android;
  });
  return withMainActivity(withChanges, (android) => {
    const { modResults } = android;
    modResults.contents = replaceOnce(modResults.contents, START, FORGET_LINK + START);
    return android;
  });
};

export default withSteadyActivity;
