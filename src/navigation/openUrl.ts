import { openInAppBrowser } from '@/platform/device/inAppBrowser';
import { canOpenLink, openLink } from '@/platform/navigation/links';
import { isOwnLink, isSafeLink } from '@/platform/navigation/ownLinks';
import { LOG } from '@/state/log/logger';

/**
 * Opens a link in this or another app; does nothing when no app can open it. Links come from the
 * server and from notifications, so a scheme that could run code or reach files is refused.
 */
export async function openUrl(link?: string | null): Promise<void> {
  if (!link) return;
  if (!isSafeLink(link)) LOG.warn('Ignored a link with an unsupported scheme');
  else if (await canOpenLink(link)) await openLink(link).catch(() => undefined);
}

/**
 * Opens a route's `initialUrl`. An outside link can set that param, so only the app's own links are
 * allowed.
 */
export async function openCarriedUrl(link?: string): Promise<void> {
  if (link && isOwnLink(link)) await openUrl(link);
}

/** Shows a web page over the app, or in the system's browser where that fails. */
export const openLinkInAppBrowser = (url: string): Promise<void> =>
  openInAppBrowser(url).catch(({ message }: Error) => {
    LOG.warn(`In app browser could not be opened fallbacking to browser warning:${message}`);
    return openUrl(url);
  });
