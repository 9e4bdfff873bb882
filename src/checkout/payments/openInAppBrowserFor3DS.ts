import { openInAppBrowser } from '@/platform/device/inAppBrowser';
import { openLink } from '@/platform/navigation/links';
import { Colors } from '@/ui/theme';

/** Opens the bank's 3-D Secure page. Its result arrives as a link to the checkout screen. */
export const openInAppBrowserFor3DS = (url: string): Promise<void> =>
  openInAppBrowser(url, {
    showTitle: false,
    toolbarColor: Colors.accentPrimary500,
    secondaryToolbarColor: Colors.supportSecondary700,
    enableBarCollapsing: true,
    enableDefaultShareMenuItem: false,
    showInRecents: true,
  }).catch(() => openLink(url));
