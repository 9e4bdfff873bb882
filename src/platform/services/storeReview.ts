import { recordCall } from '../browser/recorder';
import { showSystemDialog } from '../browser/system/systemDialog';
import { getSystemLabels } from '../browser/system/systemLabels';

/** Opens the system's prompt to rate the app in its store; resolves to whether it could. */
export function requestStoreReview(): Promise<boolean> {
  recordCall('storeReview', 'requestReview');
  const { reviewPrompt, notNow, rate } = getSystemLabels();
  // As on a phone, the app does not learn whether the customer rated it.
  return showSystemDialog({
    layout: 'alert',
    title: reviewPrompt,
    message: '★ ★ ★ ★ ★',
    buttons: [
      { label: notNow, style: 'cancel', result: true },
      { label: rate, result: true },
    ],
    dismissal: { result: true },
  });
}
