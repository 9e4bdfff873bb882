import { Share, type ShareContent, type ShareOptions } from 'react-native';
import type { ShareResult } from './shareResult';

export async function share(content: ShareContent, options?: ShareOptions): Promise<ShareResult> {
  const { action, activityType } = await Share.share(content, options);
  return action === Share.dismissedAction
    ? { action: 'dismissedAction' }
    : { action: 'sharedAction', activityType: activityType ?? null };
}
