import { dismissBrowser, openBrowserAsync } from 'expo-web-browser';
import { IS_IOS } from '../constants';
import { subscribeToLinks } from '../navigation/links';
import type { InAppBrowserOptions } from './inAppBrowserTypes';

/** Shows a web page over the app until a link leads back. Rejects where there is no such browser. */
export async function openInAppBrowser(url: string, options?: InAppBrowserOptions): Promise<void> {
  // Android's tab gives way to the app by itself; on iOS it would keep covering it.
  const unsubscribe = IS_IOS ? subscribeToLinks(() => void dismissBrowser()) : undefined;
  await openBrowserAsync(url, options).finally(unsubscribe);
}
