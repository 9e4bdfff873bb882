import type { ShareContent, ShareOptions } from 'react-native';
import { recordCall } from '../browser/recorder';
import { showSystemDialog } from '../browser/system/systemDialog';
import { getSystemLabels } from '../browser/system/systemLabels';
import { IS_ANDROID } from '../constants';
import { copyToClipboard } from './clipboard';
import type { ShareResult } from './shareResult';

/** Opens the system's share sheet. */
export async function share(content: ShareContent, options?: ShareOptions): Promise<ShareResult> {
  recordCall('share', 'share', content, options);
  const labels = getSystemLabels();
  const text = [content.message, content.url].filter(Boolean).join('\n');
  const target = await showSystemDialog({
    layout: 'sheet',
    title: options?.dialogTitle || content.title || labels.share,
    message: text,
    buttons: [
      { label: labels.messages, result: 'messages' },
      { label: labels.mail, result: 'mail' },
      { label: labels.copy, result: 'copy' },
      { label: labels.cancel, result: null, style: 'cancel' },
    ],
    dismissal: { result: null },
  });
  if (target === 'copy') await copyToClipboard(text);
  if (IS_ANDROID) return { action: 'sharedAction', activityType: null };
  return target ? { action: 'sharedAction', activityType: target } : { action: 'dismissedAction' };
}
