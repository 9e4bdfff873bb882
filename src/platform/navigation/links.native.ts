import { Linking } from 'react-native';
import { lastRestart } from '../device/restartApp';
import { isOwnLink } from './ownLinks';

let earlyLink: string | undefined;
const startUpSubscription = Linking.addEventListener('url', ({ url }) => {
  earlyLink = url;
});

/** After a restart the phone still has the link that launched the app. */
let isLinkUsed = lastRestart.then((restart) => restart?.isLinkOpen);

/** The link that launched the app, or a later one that arrived during start-up. */
export async function getLaunchLink(): Promise<string | null> {
  startUpSubscription.remove();
  const [link, isUsed] = [earlyLink, isLinkUsed];
  // Android may start the app again in the same process, by another link.
  earlyLink = undefined;
  isLinkUsed = Promise.resolve(false);
  if (link) return link;
  return (await isUsed) ? null : ((await Linking.getInitialURL()) ?? null);
}

/** Calls `listener` for links that arrive while the app runs. Returns the unsubscribe function. */
export function subscribeToLinks(listener: (link: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

/**
 * `canOpenURL` knows only schemes that are declared in advance: on iOS it rejects for our own, and on
 * Android it finds no app for calls and e-mails.
 */
export async function canOpenLink(link: string): Promise<boolean> {
  return (
    isOwnLink(link) || /^(tel|mailto):/i.test(link) || Linking.canOpenURL(link).catch(() => false)
  );
}

/** The system routes the app's own links back to `subscribeToLinks`. */
export async function openLink(link: string): Promise<void> {
  await Linking.openURL(link);
}
