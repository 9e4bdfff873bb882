import { buildSettings } from '../buildSettings';
import { DEFAULT_PREFIX, isOwnLink } from './ownLinks';

type LinkListener = (link: string) => void;

/** Schemes that other apps handle; "javascript:" is deliberately not one. */
const EXTERNAL_SCHEMES = /^(https?|mailto|tel):/i;

/**
 * Converts the URL below "/app" to a deep link and removes it from the address bar, so that a
 * reload is a normal launch.
 */
function takeLaunchLink(): string | null {
  const { pathname, search } = window.location;
  const [, path = ''] = /^\/app\/(.*)$/.exec(pathname) ?? [];
  const query = search.slice(1).split('&');
  const osParameters = query.filter((pair) => pair.startsWith('os='));
  const parameters = query.filter((pair) => pair && !osParameters.includes(pair));
  if (!path && parameters.length === 0) return null;
  window.history.replaceState(
    null,
    '',
    `/app/${osParameters.length ? `?${osParameters.join('&')}` : ''}`,
  );
  return `${DEFAULT_PREFIX}${path}${parameters.length ? `?${parameters.join('&')}` : ''}`;
}

let launchLink: string | null | undefined;
let earlyLink: string | undefined;

/** The link that launched the app, or a later one that arrived during start-up. */
export async function getLaunchLink(): Promise<string | null> {
  if (launchLink === undefined) launchLink = takeLaunchLink();
  return earlyLink ?? launchLink;
}

const listeners = new Set<LinkListener>();

/** Calls `listener` for links that arrive while the app runs. Returns the unsubscribe function. */
export function subscribeToLinks(listener: LinkListener): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** A web link on the app's own link domain, which a phone hands to the app. */
const isUniversalLink = (link: string) =>
  link.startsWith(`https://${buildSettings.APPSFLYER_DEEPLINK_HOST}/`);

export async function canOpenLink(link: string): Promise<boolean> {
  return isOwnLink(link) || EXTERNAL_SCHEMES.test(link);
}

/** The app's own links go to `subscribeToLinks`, as on a phone; others open in a new tab. */
export async function openLink(link: string): Promise<void> {
  if (!isOwnLink(link) && !isUniversalLink(link))
    window.open(link, '_blank', 'noopener,noreferrer');
  else if (listeners.size === 0) earlyLink = link;
  else for (const listener of listeners) listener(link);
}
