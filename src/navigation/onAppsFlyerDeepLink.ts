import { SPLASH_DURATION } from '@/platform/constants';
import { DEFAULT_PREFIX } from '@/platform/navigation/ownLinks';
import type { DeepLinkResult } from '@/platform/services/attribution';
import { openCarriedUrl } from './openUrl';

/**
 * A link that was followed before the app was installed opens once the splash is over. All others
 * arrive as links do.
 */
export function onAppsFlyerDeepLink({ deepLinkStatus, isDeferred, data }: DeepLinkResult): void {
  const target = data?.deep_link_value;
  if (deepLinkStatus === 'NOT_FOUND' || !isDeferred || !target) return;
  setTimeout(() => void openCarriedUrl(DEFAULT_PREFIX + target), SPLASH_DURATION);
}
