import { Linking } from 'react-native';
import { isOwnLink } from './ownLinks';

let earlyLink: string | undefined;
const early = Linking.addEventListener('url', ({ url }) => {
  earlyLink = url;
});

/** The link that the app opens with: what launched it, or arrived since, while it was starting. */
export async function getLaunchLink(): Promise<string | null> {
  early.remove();
  const link = earlyLink;
  // Android may start the app again in the same process.
  earlyLink = undefined;
  return link ?? (await Linking.getInitialURL()) ?? null;
}

/** Hears the links that arrive while the app runs; gives back the function that ends it. */
export function subscribeToLinks(listener: (link: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

/**
 * An iPhone answers only for the schemes that the app names in advance, its own not among them, and
 * fails for any other.
 */
export async function canOpenLink(link: string): Promise<boolean> {
  return isOwnLink(link) || Linking.canOpenURL(link).catch(() => false);
}

/** A link of the app comes back to it by way of the phone. */
export async function openLink(link: string): Promise<void> {
  await Linking.openURL(link);
}
