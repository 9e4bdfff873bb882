import { canOpenLink, openLink } from '@/platform/navigation/links';
import { isOwnLink } from '@/platform/navigation/ownLinks';

/** Opens a link in this or another app; does nothing when no app can open it. */
export async function openUrl(link?: string | null): Promise<void> {
  if (link && (await canOpenLink(link))) await openLink(link).catch(() => undefined);
}

/**
 * Opens a route's `initialUrl`. An outside link can set that param, so only the app's own links are
 * allowed.
 */
export async function openCarriedUrl(link?: string): Promise<void> {
  if (link && isOwnLink(link)) await openUrl(link);
}
