import { SPLASH_DURATION } from '@/platform/constants';
import { whenNavigationIsReady } from '@/platform/navigation/navigationRef';
import { DEFAULT_PREFIX } from '@/platform/navigation/ownLinks';
import type { DeepLinkResult } from '@/platform/services/attribution';
import { openCarriedUrl } from './openUrl';

/**
 * Opens a deferred link (followed before the install) after the splash. Other links arrive through
 * `useLinking`.
 */
export function onAppsFlyerDeepLink({ deepLinkStatus, isDeferred, data }: DeepLinkResult): void {
  const target = data?.deep_link_value;
  if (deepLinkStatus === 'NOT_FOUND' || !isDeferred || !target) return;
  // A slow start or the tracking prompt prolongs the splash, and until its end nobody hears a link.
  const open = () => whenNavigationIsReady().then(() => openCarriedUrl(DEFAULT_PREFIX + target));
  setTimeout(() => void open(), SPLASH_DURATION);
}
