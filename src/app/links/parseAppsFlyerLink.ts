import { buildSettings } from '@/platform/buildSettings';
import { DEFAULT_PREFIX } from '@/platform/navigation/ownLinks';

/** The query parameters of a link, still percent-encoded. */
export function getQueryParams(link: string): Partial<Record<string, string>> {
  const pairs = link.matchAll(/[?&]([^=#&]+)=([^&#]*)/g);
  return Object.fromEntries(Array.from(pairs, ([, name, value]) => [name, value]));
}

/** Unwraps the app link in an attribution link's `deep_link_value`; other links pass unchanged. */
export function parseAppsFlyerLink(link: string): string {
  const { APPSFLYER_DEEPLINK_HOST } = buildSettings;
  if (!APPSFLYER_DEEPLINK_HOST || !link.includes(APPSFLYER_DEEPLINK_HOST)) return link;
  const { deep_link_value: target } = getQueryParams(link);
  try {
    return target ? DEFAULT_PREFIX + decodeURIComponent(target) : link;
  } catch {
    return link;
  }
}
