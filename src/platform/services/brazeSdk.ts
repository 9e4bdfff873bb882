import type * as BrazeSdk from '@braze/react-native-sdk';
import { buildSettings } from '../buildSettings';
import { IS_IOS } from '../constants';

const { BRAZE_API_KEY_ANDROID, BRAZE_API_KEY_IOS, BRAZE_ENDPOINT } = buildSettings;
const apiKey = IS_IOS ? BRAZE_API_KEY_IOS : BRAZE_API_KEY_ANDROID;

let isInitialized = false;

/** For `.native` files: the SDK, initialized on first use; undefined in a build without its key. */
export function brazeSdk(): typeof BrazeSdk | undefined {
  if (!apiKey || !BRAZE_ENDPOINT) return undefined;
  // Its types describe named exports, but at run time they are members of the default export.
  const Braze: typeof BrazeSdk = require('@braze/react-native-sdk').default;
  if (!isInitialized) Braze.initialize(apiKey, BRAZE_ENDPOINT);
  isInitialized = true;
  return Braze;
}
