import { recordCall } from '../browser/recorder';
import { showSystemDialog } from '../browser/system/systemDialog';
import { getSystemLabels } from '../browser/system/systemLabels';
import { subscribeToLinks } from '../navigation/links';
import type { InAppBrowserOptions } from './inAppBrowserTypes';

/** Shows a web page over the app until a link leads back. */
export async function openInAppBrowser(url: string, options?: InAppBrowserOptions): Promise<void> {
  const { host } = new URL(url);
  recordCall('inAppBrowser', 'open', url, options);
  const closing = new AbortController();
  const unsubscribe = subscribeToLinks(() => closing.abort());
  await showSystemDialog({
    layout: 'page',
    title: host,
    content: Object.assign(document.createElement('iframe'), { src: url, title: host }),
    buttons: [{ label: getSystemLabels().close, result: undefined }],
    dismissal: { result: undefined },
    signal: closing.signal,
  });
  unsubscribe();
}
