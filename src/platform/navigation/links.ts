import { buildSettings } from '../buildSettings';
import { DEFAULT_PREFIX, isOwnLink } from './ownLinks';

type LinkListener = (link: string) => void;

/** What a phone has other apps for. An address that runs a script is not among it. */
const OUTSIDE = /^(https?|mailto|tel):/i;

/**
 * The address below "/app" that opened the page, as the link that a phone would be given. It leaves
 * the address bar: a reload starts the app as a tap on its icon does.
 */
function takeLaunchLink(): string | null {
  const { pathname, search } = window.location;
  const [, path = ''] = /^\/app\/(.*)$/.exec(pathname) ?? [];
  const query = search.slice(1).split('&');
  const played = query.filter((pair) => pair.startsWith('os='));
  const parameters = query.filter((pair) => pair && !played.includes(pair));
  if (!path && parameters.length === 0) return null;
  window.history.replaceState(null, '', `/app/${played.length ? `?${played.join('&')}` : ''}`);
  return `${DEFAULT_PREFIX}${path}${parameters.length ? `?${parameters.join('&')}` : ''}`;
}

let launchLink: string | null | undefined;
let earlyLink: string | undefined;

/** The link that the app opens with: what launched it, or arrived since, while it was starting. */
export async function getLaunchLink(): Promise<string | null> {
  if (launchLink === undefined) launchLink = takeLaunchLink();
  return earlyLink ?? launchLink;
}

const listeners = new Set<LinkListener>();

/** Hears the links that arrive while the app runs; gives back the function that ends it. */
export function subscribeToLinks(listener: LinkListener): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** A web link on the app's own link domain, which a phone hands to the app. */
const isUniversalLink = (link: string) =>
  link.startsWith(`https://${buildSettings.APPSFLYER_DEEPLINK_HOST}/`);

export async function canOpenLink(link: string): Promise<boolean> {
  return isOwnLink(link) || OUTSIDE.test(link);
}

/** A link of the app comes back to it, as on a phone; any other opens beside it. */
export async function openLink(link: string): Promise<void> {
  if (!isOwnLink(link) && !isUniversalLink(link))
    window.open(link, '_blank', 'noopener,noreferrer');
  else if (listeners.size === 0) earlyLink = link;
  else for (const listener of listeners) listener(link);
}
