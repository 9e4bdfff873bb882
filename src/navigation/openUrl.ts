import { canOpenLink, openLink } from '@/platform/navigation/links';
import { isOwnLink } from '@/platform/navigation/ownLinks';

/** Opens a link with whatever the phone has for it, the app itself included; else does nothing. */
export async function openUrl(link?: string | null): Promise<void> {
  if (link && (await canOpenLink(link))) await openLink(link).catch(() => undefined);
}

/**
 * Follows the link that a route brought along. Any link from outside can set it, so it has to lead
 * back into the app.
 */
export async function openCarriedUrl(link?: string): Promise<void> {
  if (link && isOwnLink(link)) await openUrl(link);
}
