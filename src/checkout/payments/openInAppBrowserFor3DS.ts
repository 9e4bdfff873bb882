import { openInAppBrowser } from '@/platform/device/inAppBrowser';
import { openLink } from '@/platform/navigation/links';
import { Colors } from '@/ui/theme';

/** Opens the bank's 3-D Secure page. Its result arrives as a link to the checkout screen. */
export async function openInAppBrowserFor3DS(url: string): Promise<void> {
  // The address comes from a response; any other scheme could run a script or open another app.
  if (!/^https?:\/\//i.test(url)) throw new Error('The 3-D Secure address is not a web page');
  await openInAppBrowser(url, {
    showTitle: false,
    toolbarColor: Colors.accentPrimary500,
    secondaryToolbarColor: Colors.supportSecondary700,
    enableBarCollapsing: true,
    enableDefaultShareMenuItem: false,
    showInRecents: true,
  }).catch(() => openLink(url));
}
